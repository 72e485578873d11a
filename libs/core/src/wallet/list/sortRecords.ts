import type { WalletRecord } from '../walletRecord'

export type SortDirection = 'newest' | 'oldest'

const timeOf = (text: string | undefined, missing: number) => {
  const time = Date.parse(text ?? '')
  return Number.isNaN(time) ? missing : time
}

// returns 0 for equal values, because the difference of two infinite ones is NaN
const compare = (one: number, other: number) => (one === other ? 0 : one - other)

/** Sorts by purchase time. Records without one count as the oldest. */
export const sortByOrderDate = (records: WalletRecord[], direction: SortDirection): WalletRecord[] => {
  const sign = direction === 'newest' ? -1 : 1
  return [...records].sort((one, other) => sign * compare(timeOf(one.orderDateTime, 0), timeOf(other.orderDateTime, 0)))
}

const startOf = ({ validity }: WalletRecord) => timeOf(validity?.dateSpan?.start, Number.POSITIVE_INFINITY)

/** Sorts by the start of validity, earliest first. Records without one come last. */
export const sortByValidFrom = (records: WalletRecord[]): WalletRecord[] =>
  [...records].sort((one, other) => compare(startOf(one), startOf(other)))
