import { phone } from './phone'

export async function copyText(text: string): Promise<boolean> {
  phone.copied = text
  return true
}
