import type { ContentRecord } from '@clients/content'
import { code, listOf, recordOf, textOrNumber } from '@core/state/store/decoders'
import { recordsIn } from '@core/state/store/isRecord'
import { attributes, callToAction, categories, images } from './contentKinds'

type Sent = ContentRecord<'PointOfInterestDto'>

/** Besides what the client's tables name. */
type PoiAttribute = ContentRecord<'AttributeResponseDto'> & {
  valueLabel?: string
  displayOrder?: number
  uiVisible?: boolean
  icons?: unknown
}

type Lists = {
  attributes: PoiAttribute[]
  callsToAction: NonNullable<Sent['callsToAction']>
  displayCategories: NonNullable<Sent['displayCategories']>
  extensions: NonNullable<Sent['extensions']>
  externalIds: NonNullable<Sent['externalIds']>
  groups: unknown[]
  images: NonNullable<Sent['images']>
  missingTranslations: unknown[]
}

/** A place of a venue as it is stored. One that the build brings along may lack lists. */
export type PoiRecord = Partial<Lists> & { id?: string } & Omit<Sent, keyof Lists | 'id' | 'createdDate' | 'lastChanged'>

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

/** As they are read, also from storage and from what the build brings along. */
export const readPlaces = listOf(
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

/** From the reply to the request for a venue's points. One that holds no list has none. */
export function formatPoiData(reply: unknown): PoiRecord[] {
  const { content } = (reply ?? {}) as { content?: unknown }
  return readPlaces(recordsIn(content as object[]).map(asRecord)) ?? []
}
