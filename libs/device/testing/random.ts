import { phone } from './phone'

/** Returns ascending ids. */
export function uuid(): string {
  phone.ids += 1
  return `00000000-0000-4000-8000-${String(phone.ids).padStart(12, '0')}`
}
