/** "Set" as the server means it. */
export const isSet = (flag: unknown) => Boolean(flag) && flag !== '0'
