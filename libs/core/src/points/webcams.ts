import { recordOf } from '@core/state/store/decoders'
import type { PoiRecord } from './poiRecord'

const webcamOf = ({ extensions }: PoiRecord) => extensions?.find(({ id }) => id === 'webcamExtension')

const urls = recordOf<{ url?: string; thumbnailUrl?: string }>({}, 'url', 'thumbnailUrl')

export type WebcamEntry = ReturnType<typeof getWebcamsFromPois>[number]

/** The title and URLs of each webcam, for the home screen. */
export const getWebcamsFromPois = (pois: PoiRecord[]) =>
  pois.filter(webcamOf).map((poi) => ({
    id: poi.id ?? '',
    title: poi.title ?? '',
    description: poi.description,
    /** the stream and the still image */
    webcamUrls: urls(webcamOf(poi)?.value),
  }))

/** Some points have their coordinates in `center`. */
function coordinatesOf({ location }: PoiRecord) {
  if (!location) return undefined
  const { center, lat, lon, lng } = location as typeof location & { lng?: number; center?: { lat?: number; lon?: number; lng?: number } }
  return { lat: center?.lat ?? lat, lng: center?.lon ?? center?.lng ?? lng ?? lon }
}

export type WebcamPoi = ReturnType<typeof getWebcamPoisFromPois>[number]

/** The points that have a webcam, with the details that the list of webcams shows. */
export const getWebcamPoisFromPois = (pois: PoiRecord[]) =>
  pois.filter(webcamOf).map((poi) => ({
    id: poi.id ?? '',
    name: poi.title ?? poi.name ?? '',
    label: poi.title ?? poi.name ?? '',
    description: poi.description,
    details: poi.extensions?.map(({ id, value }) => ({ id, value })),
    tags: (poi.attributes ?? []).map((attribute) => ({
      label: attribute.label ?? attribute.name,
      value: attribute.value,
      valueLabel: attribute.valueLabel,
      displayOrder: attribute.displayOrder?.toString(),
      uiVisible: attribute.uiVisible !== false,
      icons: attribute.icons,
    })),
    location: coordinatesOf(poi),
  }))
