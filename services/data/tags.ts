import { accounts } from './accounts'

/** A value without a venue counts for the customer as a whole. */
export type Tag = { tagKey: string; tagValue: string; venueId?: string; lastUpdate: string }

const mara = accounts[0]!.id
const lastUpdate = '2026-05-20T08:15:00Z'

/** What guests have answered before, by their id. */
export const preparedTags: Record<string, Tag[]> = {
  [mara]: [
    { tagKey: 'birthday', tagValue: '04-23', lastUpdate },
    { tagKey: 'company', tagValue: 'family', lastUpdate },
    { tagKey: 'thrill', tagValue: 'calm', venueId: 'ZANO_CR', lastUpdate },
    // may write the snow report there
    { tagKey: 'SnowreportAdministrator', tagValue: 'true', venueId: 'ZANO_CR', lastUpdate },
  ],
}
