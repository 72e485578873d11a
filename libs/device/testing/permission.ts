import type { Facility, Permission } from '../src/permission'
import { phone } from './phone'

export type { Facility, Permission }

export const checkPermission = async (of: Facility): Promise<Permission> => phone.permissions[of]

/** Without an answer the question is closed and may be asked again. */
export async function askPermission(of: Facility): Promise<Permission> {
  const answer = phone.answers[of]
  if (phone.permissions[of] === 'askable' && answer) {
    phone.permissions[of] = answer
    delete phone.answers[of]
  }
  return phone.permissions[of]
}
