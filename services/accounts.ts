import { randomUUID } from 'node:crypto'
import { accounts as prepared } from './data/accounts'

type Account = { id: string; email: string }

const accounts: Account[] = [...prepared]

export const accountWithId = (id: string) => accounts.find((account) => account.id === id)

/** The account of an address; a new address opens a new one. */
export function accountFor(email: string) {
  const known = accounts.find((account) => account.email === email)
  if (known) return known
  const opened = { id: randomUUID(), email }
  accounts.push(opened)
  return opened
}
