/*
 * Holds the wording of the company car, with the Chinese text first and the English one second.
 * Labels and headings come first, followed by the faults, whose keys are the strings that the
 * check of carProcess returns.
 */
import type { Text } from '../language'

/**
 * A fault's key cannot be derived from that of its label: the departure is labelled by
 * estimated-departure-time but reported as start-date-empty. Renaming a fault therefore means
 * changing the process too. The text on the return asks for a later time because an equal one is
 * refused as well.
 */
export const texts: Record<string, Text> = {
  'apply-car_car-apply': ['用车申请', 'Company car'],
  'apply-car_car-application-details': ['用车申请详情', 'Car request'],
  'apply-car_vehicle-approval-details': ['用车审批详情', 'Car request'],

  'apply-car_group': ['用车部门', 'Team'],
  'apply-car_applicant-phone-number': ['申请人电话', 'Applicant phone'],
  'apply-car_destination': ['目的地', 'Destination'],
  'apply-car_departure': ['出发地', 'Starting point'],
  'apply-car_estimated-departure-time': ['预计出发时间', 'Departure'],
  'apply-car_estimated-return-time': ['预计返回时间', 'Return'],
  'apply-car_process-is-waiting': ['司机是否等候', 'Driver waits'],
  'apply-car_waiting-time': ['等候时长', 'Waiting time'],
  'apply-car_number-passengers': ['乘车人数', 'Passengers'],
  'apply-car_name-passengers': ['乘车人', 'Names'],
  'apply-car_phone-passengers': ['乘车人电话', 'Passenger phone'],
  'apply-car_reason-application': ['用车事由', 'Reason'],
  'apply-car_add-needs-remarks': ['如有其他需求，请在此说明', 'Anything else we should know?'],

  'apply-car_group-empty': ['请填写用车部门', 'Please enter your team.'],
  'apply-car_applicant-phone-number-empty': ['请填写申请人电话', 'Please enter your phone number.'],
  'apply-car_destination-empty': ['请填写目的地', 'Please enter the destination.'],
  'apply-car_departure-empty': ['请填写出发地', 'Please enter the starting point.'],
  'apply-car_start-date-empty': ['请选择出发时间', 'Please choose the departure.'],
  'apply-car_end-date-empty': ['请选择返回时间', 'Please choose the return.'],
  'apply-car_phone-passengers-empty': ['请填写乘车人电话', 'Please enter a passenger\'s phone number.'],
  'apply-car_start-later-end': ['返回时间必须晚于出发时间', 'The return must be later than the departure.'],
  'apply-car_number-passengers-least-one': ['乘车人数至少为 1 人', 'There must be at least one passenger.'],
}
