import { flag, having, list, type Members, number, type Reader, record, text } from './readers'
import type {
  TandriAction,
  TandriActionOption,
  TandriActionResult,
  TandriAttraction,
  TandriCollection,
  TandriEntitlement,
  TandriReservation,
  TandriResource,
  TandriRoot,
} from './tandriResources'

/** What a venue's queue has, by the names in the slice. */
export type Resources = {
  root: TandriRoot
  reservations: TandriCollection<TandriReservation>
  entitlements: TandriCollection<TandriEntitlement>
  attractions: TandriCollection<TandriAttraction>
  reservation: TandriReservation
  attraction: TandriAttraction
}

// the service knows a choice by its `data`, whatever that is
const choice = { data: (value: unknown) => value as string, text, descriptions: list(text) }
const choices = record<TandriActionOption>({ item: record({ enum: list(record(choice)) }) })
const count = { minimum: number, min: number, maximum: number, max: number, default: number, title: text }

const action = record<TandriAction>({
  key: text,
  type: text,
  stage: text,
  href: text,
  method: text,
  disabled: flag,
  title: text,
  text,
  label: text,
  description: text,
  submit: text,
  cancel: text,
  data: record({}),
  tags: list(record({ name: text })),
  options: record({ properties: record({ entitlements: choices, replace_reservations: choices, guest_count: record(count) }) }),
})

const common = { expires_at: text, expires_in_secs: number, time: text, actions: list(action) }

const resource = <Data extends object>(data: Reader<Data>): Reader<TandriResource<Data>> =>
  having(
    'data',
    record<TandriResource<object>>({
      ...common,
      data,
      links: record<Record<string, string>>({ barcode: text, attraction_thumb: text }),
      client_data: record({ state_text: text }),
    }) as Reader<TandriResource<Data>>,
  )

const collection = <Item extends object>(item: Reader<Item>) =>
  having('items', record<TandriCollection<object>>({ ...common, items: list(item) }) as Reader<TandriCollection<Item>>)

const withId = <Data extends { id: string }>(members: Members<Data>) => resource(having('id', record<Data>(members)))

const pictures = list(record({ href: text }))
const images = record({ tandri_banner: pictures, thumbnail: pictures })

const attraction = withId<TandriAttraction['data']>({
  id: text,
  name: text,
  wait_time_mins: number,
  attraction_state: text,
  product_state: text,
  images,
})

const reservation = withId<TandriReservation['data']>({
  id: text,
  state: text,
  attraction: text,
  attraction_name: text,
  attraction_id: text,
  supplier: text,
  item_type: text,
  type: text,
  ready_at: text,
  next_state_at: text,
  expires_at: text,
  guest_count: number,
  show_barcode: flag,
  images,
})

const entitlement = withId<TandriEntitlement['data']>({
  id: text,
  name: text,
  product_name: text,
  description: text,
  product_id: text,
  type_name: text,
  thumb_image: text,
  state: text,
  display_state: record({ name: text, group: text }),
  starts_at: text,
  valid_from: text,
  expires_at: text,
  valid_until: text,
})

const root = resource(
  record<TandriRoot['data']>({
    active: flag,
    available: flag,
    state: text,
    session_source: text,
    guest_count: number,
    available_from: text,
    available_until: text,
  }),
)

/** What the screens can rely on, of what the service has answered or an earlier build has stored. */
export const readTandri: { [Name in keyof Resources]: Reader<Resources[Name]> } = {
  root,
  reservations: collection(reservation),
  entitlements: collection(entitlement),
  attractions: collection(attraction),
  reservation,
  attraction,
}

export const readActionResult = record<TandriActionResult>({
  invalidated_resources: (paths) => list(text)([paths].flat()),
  action,
  link: text,
})
