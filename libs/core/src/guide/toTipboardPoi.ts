import type { PoiRecord } from '@core/points/poiRecord'
import type { TandriAttraction } from '@core/queue/tandriResources'
import { isTandriCurrentStatusExtension } from '@core/queue/tandriStatusExtension'
import type { TipboardImage, TipboardPoi, TipboardTandriState } from '@guide'

type Attraction = TandriAttraction['data']

const isText = (value: unknown): value is string => typeof value === 'string' && value !== ''

// a seed may leave out lists
const imagesOf = (images?: TipboardImage[]) => images?.map(({ src, type, crop }) => ({ src, type, crop }))

/** What the virtual queue calls the place. */
export const exportTandriAttractionId = ({ extensions }: PoiRecord) => extensions?.find(isTandriCurrentStatusExtension)?.value.externalKey

const withoutQueue = (poi: PoiRecord): TipboardPoi => ({
  id: poi.id ?? '',
  name: poi.name,
  title: poi.title,
  label: poi.title ?? poi.name,
  description: poi.description,
  state: poi.state,
  type: (poi.type?.id ?? poi.type?.label)?.toString(),
  location: poi.location && { lat: poi.location.lat, lon: poi.location.lon },
  images: imagesOf(poi.images),
  displayCategories: poi.displayCategories?.flatMap(({ id, label, displayOrder, images }) =>
    isText(id) ? { id, label, displayOrder, images: imagesOf(images) } : [],
  ),
  attributes: poi.attributes?.map(({ id, name, type, label, value, images }) => ({
    id: id?.toString(),
    name,
    type,
    label,
    value,
    images: imagesOf(images),
  })),
  extensions: poi.extensions?.map(({ id, value }) => ({ id, value: value && typeof value === 'object' ? value : undefined })),
  // a button that leads nowhere would be dead
  callsToAction: poi.callsToAction?.flatMap(({ label, link, appNav, type }) => {
    const url = link || appNav
    return url ? { label, url, kind: isText(type) ? type : undefined } : []
  }),
})

const stateOf = ({ id, attraction_state, product_state }: Attraction): TipboardTandriState => ({
  attractionId: id,
  attractionState: attraction_state,
  productState: product_state,
})

const isSame = (one?: TipboardTandriState, other?: TipboardTandriState) =>
  one?.attractionId === other?.attractionId && one?.attractionState === other?.attractionState && one?.productState === other?.productState

/** The queue answers every minute or so: a place of which it says nothing new stays the same object, and its row is not drawn again. */
const made = new WeakMap<PoiRecord, TipboardPoi>()

/** For the attractions of the venue's virtual queue: makes a stored place one of the guide. */
export function toTipboardPoi(attractions: Attraction[]) {
  // of two with the same id the first counts
  const byId = new Map([...attractions].reverse().map((attraction) => [attraction.id, attraction]))

  return (poi: PoiRecord): TipboardPoi => {
    const attraction = byId.get(exportTandriAttractionId(poi) ?? '')
    const tandri = attraction && stateOf(attraction)
    const last = made.get(poi)
    if (last && isSame(last.tandri, tandri)) return last
    const next = { ...(last ?? withoutQueue(poi)), tandri }
    made.set(poi, next)
    return next
  }
}
