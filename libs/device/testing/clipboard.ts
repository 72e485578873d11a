import { phone } from './phone'

export async function copyText(text: string): Promise<boolean> {
  phone.clipboard = text
  return true
}
