/*
 * Defines the rows of a menu once and derives two lists from them: the labels, which are the same
 * everywhere, and the link targets, which depend on the venue. The row id connects the two.
 */
import type { BaseUrls } from '../baseUrls'
import { appLinks } from '../settings'

type Row = { id: string; label: string; leadsTo?: (venueId: string, pages: string) => string }

const heading = (label: string): Row => ({ id: 'separator', label })
/**
 * For ZANO_CR, the name "lost" gives the id `info_lost` and the target
 * `/pages/lost?venueId=ZANO_CR`, so the name must be a key of `pageTexts`.
 */
const page = (name: string, label: string): Row => ({
  id: `info_${name}`,
  label,
  leadsTo: (venueId, pages) => `${pages}/${name}?venueId=${venueId}`,
})

const rows: Row[] = [
  heading('Before you come'),
  page('journey', 'Getting here'),
  page('prices', 'Tickets and prices'),
  page('access', 'Step-free ways'),
  heading('In the park'),
  page('lost', 'Lockers and lost things'),
  page('aid', 'First aid'),
  page('babies', 'Feeding and changing'),
  { id: 'info_water', label: 'Water fountains', leadsTo: (venueId) => `${appLinks}/venue/${venueId}/map` },
  heading('Help'),
  { id: 'info_call', label: 'Call Guest Services', leadsTo: () => 'tel:+15550100' },
  page('privacy', 'Privacy'),
  { id: 'info_about', label: 'About the app' },
]

/** The rows of the Info tab. Their links are in the venue's details. */
export const infoRows = () => rows.map(({ id, label }) => ({ id, label }))

/**
 * Leaves out rows without a target, such as the headings, which all share one id.
 */
export const infoDetails = (venueId: string, { platform }: BaseUrls) =>
  rows.flatMap(({ id, leadsTo }) => (leadsTo ? [{ id, description: leadsTo(venueId, `${platform}/pages`) }] : []))
