import { storage } from '@/platform/storage'

/** What the team views leave about people for the next page. */
const ABOUT_PEOPLE = ['attendance-list', 'attendance-details', 'teamemployeeInfo', 'sign-info', 'team-travel-details']

/** Whoever signs in next finds nothing of the session. */
export const forgetSession = () => storage.remove('token', 'pushUnRead', ...ABOUT_PEOPLE)
