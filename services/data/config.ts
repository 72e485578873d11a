/*
 * Builds the app's configuration: switches for the whole app, and a record for each venue with its
 * features and map link.
 */
import type { BaseUrls } from '../baseUrls'
import { seasonOf } from './seasons'

const park = { show_plan_mode: true, show_events_in_overflow: true, show_multi_select: true, enable_vev_ededu: false }
const event = { ...park, show_multi_select: false }

/**
 * Event venues also get the fields of `seasonOf`, spread last so that they win over the defaults.
 * The map link follows from the id: ZANO_AQ gives `/media/maps/ZANO_AQ.pdf`.
 */
export const config = ({ platform }: BaseUrls) => ({
  app_config: {
    enable_login: true,
    enable_account_deletion: true,
    enable_account_editing: true,
    floating_tab_bar: true,
    entitlement_expiry_grace_period: 10,
  },
  venues: [
    { venueId: 'ZANO_CR', ...park },
    { venueId: 'ZANO_CR_SD', ...event, ...seasonOf('ZANO_CR_SD') },
    { venueId: 'ZANO_MV', ...park },
    { venueId: 'ZANO_MV_WL', ...event, ...seasonOf('ZANO_MV_WL') },
    { venueId: 'ZANO_AQ', ...park },
    { venueId: 'ZANO_OB', ...park },
    { venueId: 'ZANO_KRB', ...park },
  ].map((venue) => ({ ...venue, trail_map_url: `${platform}/media/maps/${venue.venueId}.pdf` })),
})
