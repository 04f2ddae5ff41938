/** The side from which a task is seen. */
export type Side = 'Apply' | 'Approve'

/** The page that shows a task, by its form and the side. */
export const FormRouteTable: { formKey: string, type: Side, route: string }[] = [
  { formKey: 'Leave', type: 'Apply', route: '/pages/leaveApply/leaveApply' },
  { formKey: 'Leave', type: 'Approve', route: '/pages/leaveApprove/leaveApprove' },
  { formKey: 'OT', type: 'Apply', route: '/pages/overtimeApply/overtimeApply' },
  { formKey: 'OT', type: 'Approve', route: '/pages/overtimeApprove/overtimeApprove' },
  { formKey: 'INCUMBENCY', type: 'Apply', route: '/pages/incumbencyDetail/incumbencyDetail' },
  { formKey: 'INCUMBENCY', type: 'Approve', route: '/pages/incumbencyApproveDetail/incumbencyApproveDetail' },
  { formKey: 'INCOME', type: 'Apply', route: '/pages/incumbencyDetail/incumbencyDetail' },
  { formKey: 'INCOME', type: 'Approve', route: '/pages/incumbencyApproveDetail/incumbencyApproveDetail' },
  { formKey: 'INCUMBENCYEN', type: 'Apply', route: '/pages/incumbencyDetail/incumbencyDetail' },
  { formKey: 'INCUMBENCYEN', type: 'Approve', route: '/pages/incumbencyApproveDetail/incumbencyApproveDetail' },
  { formKey: 'INCOMEEN', type: 'Apply', route: '/pages/incumbencyDetail/incumbencyDetail' },
  { formKey: 'INCOMEEN', type: 'Approve', route: '/pages/incumbencyApproveDetail/incumbencyApproveDetail' },
  { formKey: 'LEAVING', type: 'Apply', route: '/pages/incumbencyDetail/incumbencyDetail' },
  { formKey: 'LEAVING', type: 'Approve', route: '/pages/incumbencyApproveDetail/incumbencyApproveDetail' },
  { formKey: 'period', type: 'Approve', route: '/pages/regular/regular' },
  { formKey: 'CRA', type: 'Apply', route: '/pages/punchCard/cardLook' },
  { formKey: 'CRA', type: 'Approve', route: '/pages/punchCard/approveLook' },
  { formKey: 'business', type: 'Approve', route: '/pages/businessTripApprove/businessTripApprove' },
  { formKey: 'business', type: 'Apply', route: '/pages/businessTripApply/businessTripApply' },
  { formKey: 'reimb', type: 'Apply', route: '/pages/reimbApply/reimbApply' },
  { formKey: 'reimb', type: 'Approve', route: '/pages/reimbApprove/reimbApprove' },
  { formKey: 'trainingout', type: 'Approve', route: '/pages/outTrainingApprove/index' },
  { formKey: 'trainingout', type: 'Apply', route: '/pages/outTrainingApply/index' },
  { formKey: 'subsidy', type: 'Apply', route: '/pages/subsidyApply/subsidyApply' },
  { formKey: 'subsidy', type: 'Approve', route: '/pages/subsidyApprove/subsidyApprove' },
  { formKey: 'seal', type: 'Apply', route: '/pages/seal/sealLook' },
  { formKey: 'seal', type: 'Approve', route: '/pages/seal/approveLook' },
  { formKey: 'pubrls', type: 'Apply', route: '/pages/officialTravelApply/index' },
  { formKey: 'pubrls', type: 'Approve', route: '/pages/officialTravelApprove/index' },
  { formKey: 'dormitory', type: 'Apply', route: '/pages/dormitoryApply/dormitoryApply' },
  { formKey: 'dormitory', type: 'Approve', route: '/pages/dormitoryApprove/dormitoryApprove' },
  { formKey: 'car', type: 'Apply', route: '/pages/carApply/carApply' },
  { formKey: 'car', type: 'Approve', route: '/pages/carApprove/carApprove' },
  { formKey: 'adminscheduling', type: 'Apply', route: '/pages/adminschedulingApply/index' },
  { formKey: 'adminscheduling', type: 'Approve', route: '/pages/adminschedulingApprove/index' },
  { formKey: 'appAdminscheduling', type: 'Apply', route: '/pages/adminschedulingApply/adminschedulingApply' },
  { formKey: 'appAdminscheduling', type: 'Approve', route: '/pages/adminschedulingApprove/adminschedulingApprove' },
  { formKey: 'clOtBatch', type: 'Apply', route: '/pages/clotbatchApply/clotbatchApply' },
  { formKey: 'clOtBatch', type: 'Approve', route: '/pages/clotbatchApprove/clotbatchApprove' },
  { formKey: 'epersonal', type: 'Apply', route: '/pages/epersonalApply/epersonalApply' },
  { formKey: 'epersonal', type: 'Approve', route: '/pages/epersonalApprove/epersonalApprove' },
]

/**
 * Finds the page by form and side together, because a form may have a page for one side only:
 * "period" has a row for Approve, so "period" with "Apply" gives undefined. An empty form key
 * matches no row and gives undefined as well. `openTask` relies on this and stays on the present
 * page when there is no route. The side is a plain string here, so that one in another case, such
 * as "approve", can be passed too.
 */
export function getFormRoute(formKey: string, type: string): string | undefined {
  // Both halves are lowered, since the case of a form key may differ from the table's: "LEAVE" and
  // "approve" become "leave approve", just as the row "Leave", "Approve" does. `toLowerCase`
  // doesn't depend on the language of the device, so "I" becomes "i" everywhere. `taskKey` lowers
  // its parts in the same way.
  const wanted = `${formKey} ${type}`.toLowerCase()
  // The whole text has to be equal, not just its beginning or end: "adminscheduling apply" must
  // not find the row of "appAdminscheduling", which leads to another page. The first match wins,
  // so a second row with the same form and side, even in another case, would never be reached.
  // Several forms may share one route, as INCOME and LEAVING do.
  return FormRouteTable.find(row => `${row.formKey} ${row.type}`.toLowerCase() === wanted)?.route
}
