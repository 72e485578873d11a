import { openExternal } from '@device/external'

/** With the system. Call it inside the press, or a browser blocks it. */
export async function openAddress(address: string, failure: string) {
  if (!(await openExternal(address))) console.warn(failure, address)
}
