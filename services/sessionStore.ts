const spareTime = 5 * 60 * 1000

type Entry = { grantId?: string; usedUpAt?: number }

/**
 * What the identity service has handed out, in memory. A sign-in is not remembered for the browser
 * ("Session"): the next one shows the page again, as it does on phones, where pages have no cookies.
 */
export function sessionStore() {
  const entries = new Map<string, Entry>()

  return (kind: string) => {
    const key = (id: string) => `${kind}:${id}`

    return {
      async upsert(id: string, entry: Entry) {
        if (kind !== 'Session') entries.set(key(id), entry)
      },
      async find(id: string) {
        const entry = entries.get(key(id))
        return entry && { ...entry, consumed: entry.usedUpAt !== undefined && entry.usedUpAt <= Date.now() }
      },
      async findByUid() {},
      // the reply with the next refresh token can get lost, so the one before it works a while longer
      async consume(id: string) {
        const entry = entries.get(key(id))
        if (entry) entry.usedUpAt ??= Date.now() + (kind === 'RefreshToken' ? spareTime : 0)
      },
      async destroy(id: string) {
        entries.delete(key(id))
      },
      async revokeByGrantId(grantId: string) {
        for (const [id, entry] of entries) if (id.startsWith(`${kind}:`) && entry.grantId === grantId) entries.delete(id)
      },
    }
  }
}
