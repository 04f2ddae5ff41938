/** The people to inform, where the server lists them, as employee numbers joined by ",". */
export const peopleIn = ({ otCcList }: { otCcList?: { employeeNo: string }[] | null }) =>
  (otCcList ?? []).map(({ employeeNo }) => employeeNo).join(',')
