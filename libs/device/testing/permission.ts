import type { DevicePermission, Permission } from '../src/permission'
import { phone } from './phone'

export type { DevicePermission, Permission }

export const checkPermission = async (kind: DevicePermission): Promise<Permission> => phone.permissions[kind]

/** Without an entry in `phone.answers`, the guest dismisses the prompt, so the permission stays "askable". */
export async function askPermission(kind: DevicePermission): Promise<Permission> {
  const answer = phone.answers[kind]
  if (phone.permissions[kind] === 'askable' && answer) {
    phone.permissions[kind] = answer
    delete phone.answers[kind]
  }
  return phone.permissions[kind]
}
