import { accounts } from './accounts'

/** A tag without a venue applies to all venues. */
export type Tag = { tagKey: string; tagValue: string; venueId?: string; lastUpdate: string }

const mara = accounts[0]!.id
const lastUpdate = '2026-05-20T08:15:00Z'

/** Existing tags by guest id. */
export const preparedTags: Record<string, Tag[]> = {
  [mara]: [
    { tagKey: 'birthday', tagValue: '04-23', lastUpdate },
    { tagKey: 'company', tagValue: 'family', lastUpdate },
    { tagKey: 'thrill', tagValue: 'calm', venueId: 'ZANO_CR', lastUpdate },
    // allows this guest to write the park's snow report
    { tagKey: 'SnowreportAdministrator', tagValue: 'true', venueId: 'ZANO_CR', lastUpdate },
  ],
}
