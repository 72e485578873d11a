import type { CouponRecord } from '@clients/coupon'
import { type Decoder, listOf, recordOf, required, textOrNumber } from '@core/state/store/decoders'

/** What a message is about. Those for the home screen stand there as cards too. */
export const MessageType = {
  Unspecified: 0,
  Generic: 1,
  Alert: 2,
  Reward: 3,
  Coupon: 4,
  Product: 5,
  Recommendation: 6,
  Reminder: 7,
  SmartRecommendation: 8,
  Home: 9,
} as const

export type MessageCoupon = Pick<CouponRecord<'CouponDTO'>, 'id' | 'barcode' | 'finePrint'> & {
  /** where it was found: another venue may not know it */
  venueId?: string
}

/** A link of type "offer" names a coupon in its `target`; any other is shown with its `label` and leads to `appNav`. */
export type MessageLink = { type?: string; target?: string; label?: string; appNav?: string }

/** Times are ISO texts; an empty one counts as none. */
export type MessageData = {
  id: string
  /** another id, by which a push may name it */
  msgId?: string
  /** the campaign it belongs to */
  experienceId?: string
  venueId?: string
  type?: number
  subject?: string
  body?: string
  images?: { src?: string }[]
  links?: MessageLink[]
  publishTimestamp?: string
  expireTimestamp?: string
  coupon?: MessageCoupon
  /** ids of what the same campaign sent before */
  replacedIds?: string[]
}

/** All by which a push may name it: one for an earlier message of the campaign may still lie in the tray. */
export const idsOf = ({ id, msgId, replacedIds = [] }: Pick<MessageData, 'id' | 'msgId' | 'replacedIds'>): string[] =>
  [id, ...(msgId ? [msgId] : []), ...replacedIds].map(String)

const isoTime = (time: unknown) => {
  const ms = typeof time === 'string' || typeof time === 'number' || time instanceof Date ? new Date(time).getTime() : Number.NaN
  // what is no time is kept as it came: such a message is not shown
  return Number.isNaN(ms) ? (time as string) || undefined : new Date(ms).toISOString()
}

export const readCoupon = recordOf<MessageCoupon>({ barcode: recordOf({}, 'data') }, 'id', 'finePrint')

/** What has no id is no message. */
export const readMessage = recordOf<MessageData>(
  {
    id: required(textOrNumber as Decoder<string>),
    replacedIds: listOf(textOrNumber as Decoder<string>),
    images: listOf(recordOf({}, 'src')),
    links: listOf(recordOf({}, 'type', 'target', 'label', 'appNav')),
    coupon: readCoupon,
  },
  'subject',
  'body',
  'publishTimestamp',
  'expireTimestamp',
)

export const convertToMessageData: Decoder<MessageData> = (received) => {
  const { publishTimestamp, expireTimestamp, ...others } = (received ?? {}) as MessageData
  return readMessage({ ...others, publishTimestamp: isoTime(publishTimestamp), expireTimestamp: isoTime(expireTimestamp) })
}

export const isOffer = ({ type }: MessageLink) => type === 'offer'

/** Keeps those that have *not* expired. A message without an end never does, and one whose end is not a time always has. */
export const fExpiredMessages = ({ expireTimestamp }: MessageData) => !expireTimestamp || Date.parse(expireTimestamp) > Date.now()

/** The newest first, those without a time last. One whose time cannot be read is left out. */
export function sortMessagesByPublishTimestamp(messages: MessageData[]): MessageData[] {
  const timeOf = ({ publishTimestamp = '' }: MessageData) => Date.parse(publishTimestamp)
  const dated = messages.filter((message) => !Number.isNaN(timeOf(message))).sort((one, other) => timeOf(other) - timeOf(one))
  return [...dated, ...messages.filter(({ publishTimestamp }) => !publishTimestamp)]
}

/** A campaign may send again what it sent before: the newest counts. A message of no campaign stands for itself. */
export function removeDuplicateMessages(messages: MessageData[]): MessageData[] {
  // any dated one is newer than one without a date
  const timeOf = ({ publishTimestamp = '' }: MessageData) => Date.parse(publishTimestamp) || 0
  const newest = new Map<string, MessageData>()
  for (const message of messages) {
    const campaign = message.experienceId ? `campaign ${message.experienceId}` : message.id
    const known = newest.get(campaign)
    const [kept, replaced] = known && timeOf(message) <= timeOf(known) ? [known, message] : [message, known]
    newest.set(campaign, replaced ? { ...kept, replacedIds: [...(kept.replacedIds ?? []), ...idsOf(replaced)] } : kept)
  }
  return [...newest.values()]
}
