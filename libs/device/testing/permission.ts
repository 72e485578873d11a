import type { DevicePermission, Permission } from '../src/permission'
import { phone } from './phone'

export type { DevicePermission, Permission }

export const checkPermission = async (of: DevicePermission): Promise<Permission> => phone.permissions[of]

/** Without an entry in `phone.answers`, the guest dismisses the prompt, so the permission stays "askable". */
export async function askPermission(of: DevicePermission): Promise<Permission> {
  const answer = phone.answers[of]
  if (phone.permissions[of] === 'askable' && answer) {
    phone.permissions[of] = answer
    delete phone.answers[of]
  }
  return phone.permissions[of]
}
