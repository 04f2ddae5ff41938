/*
 * Checks that a form and a side find their page whatever their case, that an unknown pair finds
 * none, and that the route table names no page that is absent from the app's `routes`.
 */
import { expect, it } from 'vitest'
import { routes } from '@/app/routes'
import { FormRouteTable, getFormRoute } from './formRoutes'

it.each([
  ['LEAVE', 'approve', '/pages/leaveApprove/leaveApprove'],
  ['INCOMEEN', 'Apply', '/pages/incumbencyDetail/incumbencyDetail'],
  ['appAdminscheduling', 'Apply', '/pages/adminschedulingApply/adminschedulingApply'],
  ['adminscheduling', 'Apply', '/pages/adminschedulingApply/index'],
  ['period', 'Apply', undefined],
  ['', 'Apply', undefined],
])('finds the page of "%s", %s', (formKey, side, route) => {
  expect(getFormRoute(formKey, side)).toBe(route)
})

it('leads only to pages that exist', () => {
  expect(FormRouteTable.filter(({ route }) => !(route in routes))).toEqual([])
})
