import type { CouponRecord } from '@clients/coupon'
import { type Decoder, listOf, recordOf, required, textOrNumber } from '@core/state/store/decoders'

/** The type of a message. Those of type `Home` also appear on the home screen. */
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
  /** the venue that has this coupon; others may not have it */
  venueId?: string
}

/** A link of type "offer" has a coupon id as its `target`. Any other link is a button with its `label`. It opens `appNav`, a URL. */
export type MessageLink = { type?: string; target?: string; label?: string; appNav?: string }

/** Times are ISO 8601 strings. An empty string means that there is none. */
export type MessageData = {
  id: string
  /** another id that pushes may use for the message */
  msgId?: string
  /** id of the campaign that the message belongs to */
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
  /** ids of earlier messages of the same campaign */
  replacedIds?: string[]
}

/** All ids that a push may use for the message. A push for an earlier message of the campaign may still be in the tray. */
export const idsOf = ({ id, msgId, replacedIds = [] }: Pick<MessageData, 'id' | 'msgId' | 'replacedIds'>): string[] =>
  [id, ...(msgId ? [msgId] : []), ...replacedIds].map(String)

const isoTime = (time: unknown) => {
  const ms = typeof time === 'string' || typeof time === 'number' || time instanceof Date ? new Date(time).getTime() : Number.NaN
  // an invalid time is kept as it is, so that the message is not shown
  return Number.isNaN(ms) ? (time as string) || undefined : new Date(ms).toISOString()
}

export const readCoupon = recordOf<MessageCoupon>({ barcode: recordOf({}, 'data') }, 'id', 'finePrint')

/** Validates a message. Returns undefined without an id. */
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

/** Validates a message from the platform, whose times may also be numbers or dates. */
export const convertToMessageData: Decoder<MessageData> = (received) => {
  const { publishTimestamp, expireTimestamp, ...others } = (received ?? {}) as MessageData
  return readMessage({ ...others, publishTimestamp: isoTime(publishTimestamp), expireTimestamp: isoTime(expireTimestamp) })
}

export const isOffer = ({ type }: MessageLink) => type === 'offer'

/** Keeps messages that have *not* expired. Those without an expiry time never expire, those with an invalid one always have. */
export const fExpiredMessages = ({ expireTimestamp }: MessageData) => !expireTimestamp || Date.parse(expireTimestamp) > Date.now()

/** Newest first, messages without a time last. Messages with an invalid time are dropped. */
export function sortMessagesByPublishTimestamp(messages: MessageData[]): MessageData[] {
  const timeOf = ({ publishTimestamp = '' }: MessageData) => Date.parse(publishTimestamp)
  const dated = messages.filter((message) => !Number.isNaN(timeOf(message))).sort((one, other) => timeOf(other) - timeOf(one))
  return [...dated, ...messages.filter(({ publishTimestamp }) => !publishTimestamp)]
}

/** Keeps only the newest message of each campaign, and every message without a campaign. */
export function removeDuplicateMessages(messages: MessageData[]): MessageData[] {
  // messages without a date count as the oldest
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
