import type { Addresses } from '../addresses'
import { dayIn } from '../clock'
import { cindora } from './parks/cindora'
import { marivel } from './parks/marivel'

/** An event venue is open from its first day to its last, by its own wall clock. */
const open = (timeZone: string, firstDay: number, lastDay: number) => ({
  start_date: `${dayIn(timeZone, firstDay)}T00:00:00`,
  end_date: `${dayIn(timeZone, lastDay)}T23:59:59`,
})

const park = { show_plan_mode: true, show_events_in_overflow: true, show_multi_select: true, enable_vev_ededu: false }
const event = { ...park, show_multi_select: false }

export const config = ({ platform }: Addresses) => ({
  app_config: {
    enable_login: true,
    enable_account_deletion: true,
    enable_account_editing: true,
    floating_tab_bar: true,
    entitlement_expiry_grace_period: 10,
  },
  venues: [
    { venueId: 'ZANO_CR', ...park },
    { venueId: 'ZANO_CR_SD', ...event, ...open(cindora.timeZone, -1, 28) },
    { venueId: 'ZANO_MV', ...park },
    { venueId: 'ZANO_MV_WL', ...event, ...open(marivel.timeZone, 60, 90) },
    { venueId: 'ZANO_AQ', ...park },
    { venueId: 'ZANO_OB', ...park },
    { venueId: 'ZANO_KRB', ...park },
  ].map((venue) => ({ ...venue, trail_map_url: `${platform}/media/maps/${venue.venueId}.pdf` })),
})
