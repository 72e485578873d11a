import { type MapPlace, venueId } from './platformData'

type Status = { operationalStatus?: string; waitTime?: number }

const statusTexts: Record<string, string> = { HOLD: 'On hold', DELAYED: 'Delayed', TEMPORARILY_CLOSED: 'Closed for now', CLOSED: 'Closed' }

/** The app has no guide for these venues, so their cards have no "Details" link. */
const venuesWithoutGuide = ['ZANO_KRB']

/** The waiting time in minutes, or the reason why there is none. */
export function waitOf({ extensions = [] }: MapPlace): { minutes?: number; text?: string } {
  const status = extensions.find(({ id }) => id === 'internalLegacyCurrentStatus')?.value as Status | undefined
  const text = statusTexts[status?.operationalStatus ?? '']
  return text ? { text } : { minutes: status?.waitTime }
}

function element<Name extends keyof HTMLElementTagNameMap>(name: Name, fields: Partial<HTMLElementTagNameMap[Name]>, ...inside: Node[]) {
  const created = Object.assign(document.createElement(name), fields)
  created.append(...inside)
  return created
}

/** The card of a place. To show the route, the app clicks the element with the class "directions-media". */
export function placeCard(place: MapPlace, walk: () => void): HTMLElement {
  const { minutes, text } = waitOf(place)
  const wait = text ?? (minutes === 0 ? 'Now' : minutes && `${minutes} min`)
  const look = text ? 'none' : (minutes ?? 0) > 45 ? 'long' : ''
  const details = `https://${process.env.APPLINK_HOST}/venue/${venueId}/tipboard/ride_list?poiId=${encodeURIComponent(place.id)}`
  return element(
    'article',
    {},
    element(
      'header',
      {},
      element('h1', { textContent: place.name }),
      ...(wait ? [element('span', { className: `wait ${look}`, textContent: wait })] : []),
    ),
    element(
      'footer',
      {},
      ...(venuesWithoutGuide.includes(venueId) ? [] : [element('a', { textContent: 'Details', href: details })]),
      element('button', { textContent: 'Walk there', className: 'directions-media', onclick: walk }),
    ),
  )
}
