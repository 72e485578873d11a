import type { PoiRecord } from '@core/points/poiRecord'
import type { TandriAttraction } from '@core/queue/tandriResources'
import { isTandriCurrentStatusExtension } from '@core/queue/tandriStatusExtension'
import type { TipboardImage, TipboardPoi, TipboardTandriState } from '@guide'

type Attraction = TandriAttraction['data']

const isText = (value: unknown): value is string => typeof value === 'string' && value !== ''

// lists may be missing in the seed
const imagesOf = (images?: TipboardImage[]) => images?.map(({ src, type, crop }) => ({ src, type, crop }))

/** The id of the point's attraction in the virtual queue. */
export const exportTandriAttractionId = ({ extensions }: PoiRecord) => extensions?.find(isTandriCurrentStatusExtension)?.value.externalKey

const convertPoi = (poi: PoiRecord): TipboardPoi => ({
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
  // drop buttons without a link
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

/** Converted points. The virtual queue updates regularly: unchanged points stay the same object, so their rows do not re-render. */
const convertedPois = new WeakMap<PoiRecord, TipboardPoi>()

/** Returns a function that converts a point for the guide, with its state in the virtual queue. */
export function toTipboardPoi(attractions: Attraction[]) {
  // reversed, so that the first of several attractions with the same id is used
  const byId = new Map([...attractions].reverse().map((attraction) => [attraction.id, attraction]))

  return (poi: PoiRecord): TipboardPoi => {
    const attraction = byId.get(exportTandriAttractionId(poi) ?? '')
    const tandri = attraction && stateOf(attraction)
    const previous = convertedPois.get(poi)
    if (previous && isSame(previous.tandri, tandri)) return previous
    const converted = { ...(previous ?? convertPoi(poi)), tandri }
    convertedPois.set(poi, converted)
    return converted
  }
}
