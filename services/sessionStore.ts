const refreshTokenGraceMs = 5 * 60 * 1000

/** `usedUpAt` is the time from which a token that was exchanged is rejected. */
type Entry = { grantId?: string; usedUpAt?: number }

/**
 * Keeps the tokens and grants of oidc-provider in memory. Browser sessions ("Session") are not stored: each sign-in shows the page again,
 * as it does on phones, where the sign-in page has no cookies.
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
      // the response with the new refresh token can get lost, so the previous one stays valid for a while
      async consume(id: string) {
        const entry = entries.get(key(id))
        if (entry) entry.usedUpAt ??= Date.now() + (kind === 'RefreshToken' ? refreshTokenGraceMs : 0)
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
