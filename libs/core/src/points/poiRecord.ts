import type { ContentRecord } from '@clients/content'
import { code, listOf, recordOf, textOrNumber } from '@core/state/store/decoders'
import { recordsIn } from '@core/state/store/isRecord'
import { attributes, callToAction, categories, images } from './contentDecoders'

type PoiDto = ContentRecord<'PointOfInterestDto'>

/** With members that the tables of the typed client lack. */
type PoiAttribute = ContentRecord<'AttributeResponseDto'> & {
  valueLabel?: string
  displayOrder?: number
  uiVisible?: boolean
  icons?: unknown
}

type Lists = {
  attributes: PoiAttribute[]
  callsToAction: NonNullable<PoiDto['callsToAction']>
  displayCategories: NonNullable<PoiDto['displayCategories']>
  extensions: NonNullable<PoiDto['extensions']>
  externalIds: NonNullable<PoiDto['externalIds']>
  groups: unknown[]
  images: NonNullable<PoiDto['images']>
  missingTranslations: unknown[]
}

/** A stored point of a venue. Points from the seed may lack lists. */
export type PoiRecord = Partial<Lists> & { id?: string } & Omit<PoiDto, keyof Lists | 'id' | 'createdDate' | 'lastChanged'>

const asRecord = (poi: { [Field in keyof PoiRecord]?: PoiRecord[Field] | null }): PoiRecord => ({
  attributes: poi.attributes ?? [],
  callToAction: poi.callToAction ?? undefined,
  callsToAction: poi.callsToAction ?? [],
  description: poi.description ?? undefined,
  displayCategories: poi.displayCategories ?? [],
  extensions: poi.extensions ?? [],
  externalIds: poi.externalIds ?? [],
  groups: poi.groups ?? [],
  id: poi.id ?? undefined,
  images: poi.images ?? [],
  landmark: poi.landmark ?? undefined,
  location: poi.location ?? undefined,
  missingTranslations: poi.missingTranslations ?? [],
  name: poi.name ?? undefined,
  owner: poi.owner ?? undefined,
  state: poi.state ?? undefined,
  title: poi.title ?? undefined,
  type: poi.type ?? undefined,
})

/** Validates points from replies, from storage and from the seed. */
export const readPois = listOf(
  recordOf<PoiRecord>(
    {
      id: code,
      type: recordOf({ id: textOrNumber }, 'label'),
      location: recordOf({}),
      callsToAction: listOf(callToAction),
      displayCategories: categories,
      extensions: listOf(recordOf({}, 'id')),
      attributes,
      images,
    },
    'name',
    'title',
    'description',
  ),
)

/** Reads the points from a reply. Returns none if the reply contains no list. */
export function formatPoiData(reply: unknown): PoiRecord[] {
  const { content } = (reply ?? {}) as { content?: unknown }
  return readPois(recordsIn(content as object[]).map(asRecord)) ?? []
}
