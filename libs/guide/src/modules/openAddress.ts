import { openOutside } from '@device/outside'

/** With the system. Call it inside the press, or a browser blocks it. */
export async function openAddress(address: string, failure: string) {
  if (!(await openOutside(address))) console.warn(failure, address)
}
