import { phone } from './phone'

export async function getItem(key: string): Promise<string | null> {
  if (phone.failingStorage === 'read') throw new Error(`Cannot read "${key}"`)
  return phone.stored.get(key) ?? null
}

export async function setItem(key: string, value: string): Promise<void> {
  if (phone.failingStorage === 'write') throw new Error(`Cannot write "${key}"`)
  phone.stored.set(key, value)
}

export async function removeItem(key: string): Promise<void> {
  if (phone.failingStorage === 'write') throw new Error(`Cannot remove "${key}"`)
  phone.stored.delete(key)
}
