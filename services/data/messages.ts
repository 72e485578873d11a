/*
 * Holds the messages and coupons for guests. Each call builds the whole set of messages from short
 * drafts, which state times as hours before or after now, and turns them into records with
 * absolute timestamps, image URLs and a campaign id. The result covers all venues and still
 * contains expired messages, so choosing among them is left to the caller. Message links of type
 * `offer` refer to coupons by id.
 */
import type { BaseUrls } from '../baseUrls'
import { appLinks } from '../settings'

const hourMs = 3_600_000

type Message = {
  id: string
  /** the app shows only the newest message of a campaign; defaults to the id of the message */
  campaign?: string
  venueId: string
  subject: string
  body: string
  /**
   * Path below `/media/`. Without one, `images` is undefined, which JSON leaves out.
   */
  picture?: string
  /** messages of type 9 also appear on the home screen; the default is 1 */
  type?: number
  /**
   * Age in hours, counted back from now: 50 gives a publication time fifty hours ago.
   */
  hoursOld: number
  /**
   * Counted from now, not from publication, and negative once the message has expired: `cr-over`,
   * with 30 and -5, came out 30 hours ago and ran out five hours ago, after 25 hours. Without a
   * value, the message gets no expiry time.
   */
  hoursLeft?: number
  /**
   * Sent unchanged. The `target` of an offer must be the id of an entry in `coupons`, so change
   * both together.
   */
  links?: object[]
}

/** Creates all messages with times relative to now, so that some are always new and one is always about to expire. */
export function messages({ platform }: BaseUrls) {
  const pages = `${platform}/pages`
  const drafts: Message[] = [
    {
      id: 'cr-refill',
      venueId: 'ZANO_CR',
      subject: 'A free refill for you',
      body: 'Show the code at Hill Kitchen and your second drink is on us.',
      picture: 'places/cindora/kitchen.jpg',
      type: 9,
      hoursOld: 2,
      hoursLeft: 20,
      links: [
        { type: 'offer', target: 'c-refill' },
        { type: 'url', label: 'Find Hill Kitchen', appNav: `${pages}/kitchen?venueId=ZANO_CR` },
      ],
    },
    {
      id: 'cr-lamps',
      venueId: 'ZANO_CR',
      subject: 'Tonight: Lamps on the hill',
      body: 'The lamps go on at eight. Come ten minutes early for a seat near the wheel.',
      picture: 'places/cindora/gate.jpg',
      hoursOld: 1,
      hoursLeft: 3,
      links: [
        { type: 'url', label: 'What is on tonight', appNav: `${pages}/summer?venueId=ZANO_CR` },
        { type: 'url', label: 'How to get a seat', appNav: `${pages}/seats?venueId=ZANO_CR` },
      ],
    },
    {
      id: 'cr-wheel',
      venueId: 'ZANO_CR',
      subject: 'The Big Wheel is back',
      body: 'Fresh paint, new lights and the same long view over the hills.',
      picture: 'places/cindora/wheel.jpg',
      hoursOld: 50,
    },
    {
      id: 'cr-over',
      venueId: 'ZANO_CR',
      subject: 'Early entry this morning',
      body: 'Gates open at eight for you.',
      hoursOld: 30,
      hoursLeft: -5,
    },
    {
      id: 'sd-bakery',
      venueId: 'ZANO_CR_SD',
      subject: 'Midnight Bakery',
      body: 'The ovens are hot until one. Follow the lanterns.',
      picture: 'places/shadrel/lanterns.jpg',
      type: 9,
      hoursOld: 4,
    },
    {
      id: 'mv-rain',
      venueId: 'ZANO_MV',
      subject: 'Rain or shine, you are in',
      body: 'Indoor shows run every 20 minutes today, and ponchos are free at Guest Services.',
      picture: 'places/marivel/balloon.jpg',
      type: 9,
      hoursOld: 3,
      links: [{ type: 'offer', target: 'c-poncho' }],
    },
    {
      id: 'mv-balloon',
      venueId: 'ZANO_MV',
      subject: 'Balloon morning on Saturday',
      body: 'Gates open at seven for passholders. Breakfast is served on the meadow.',
      picture: 'places/marivel/gate.jpg',
      hoursOld: 28,
    },
    {
      id: 'mv-balloon-first',
      campaign: 'mv-balloon',
      venueId: 'ZANO_MV',
      subject: 'Balloon morning is coming',
      body: 'Save the date: Saturday at seven.',
      hoursOld: 100,
    },
    {
      id: 'aq-slide',
      venueId: 'ZANO_AQ',
      subject: 'Ribbon Run is warm again',
      body: 'The water is at 27 degrees, and the last raft leaves at six.',
      picture: 'places/aquenza/slide.jpg',
      hoursOld: 6,
    },
    {
      id: 'aq-gift',
      venueId: 'ZANO_AQ',
      subject: 'Mara has two tickets for you',
      body: 'They are good in every park for a month. Add them, and they wait in your wallet.',
      picture: 'places/aquenza/gate.jpg',
      hoursOld: 2,
      links: [
        { type: 'url', label: 'Add the tickets', appNav: `${appLinks}/venue/ZANO_AQ/claim?id=A10234&email=mara@example.org` },
        { type: 'url', label: 'Open your wallet', appNav: `${appLinks}/venue/ZANO_AQ/tickets` },
      ],
    },
    {
      id: 'krb-boats',
      venueId: 'ZANO_KRB',
      subject: 'Write your wish',
      body: 'Lantern boats are free at the boathouse until dusk.',
      picture: 'places/korrabin/boat.jpg',
      type: 9,
      hoursOld: 5,
    },
    {
      id: 'all-welcome',
      venueId: 'ZANO_ZAL',
      subject: 'One app, all parks',
      body: 'Tickets, waits and maps of all our parks are in your pocket now.',
      picture: 'app/hero.jpg',
      hoursOld: 90,
      links: [{ type: 'url', label: 'See what is new', appNav: `${pages}/summer` }],
    },
  ]
  // Converts an offset in hours to an ISO timestamp in UTC; negative offsets lie in the past. At
  // 12:00, `at(-2)` gives 10:00 and `at(20)` gives 08:00 on the next day.
  const at = (hoursFromNow: number) => new Date(Date.now() + hoursFromNow * hourMs).toISOString()

  // Fields that only serve to compute others are taken out here, and the rest pass through in
  // `note`. The campaign falls back to the message's own id, so `mv-balloon` and
  // `mv-balloon-first` both get `x-mv-balloon`, and the former, 28 hours old against 100, is the
  // newer one. `hoursLeft` is compared with undefined because a zero must still give an expiry
  // time.
  return drafts.map(({ picture, type = 1, hoursOld, hoursLeft, campaign, ...note }) => ({
    ...note,
    msgId: note.id,
    experienceId: `x-${campaign ?? note.id}`,
    type,
    images: picture && [{ src: `${platform}/media/${picture}`, width: 1200, height: 675 }],
    publishTimestamp: at(-hoursOld),
    ...(hoursLeft !== undefined && { expireTimestamp: at(hoursLeft) }),
  }))
}

const onePerGuest = 'One for each guest on the day of the visit. Not for sale, not for later.'

/** Available in every venue. */
export const coupons = [
  { id: 'c-refill', title: 'Free refill', finePrint: onePerGuest, barcode: { label: 'Refill', format: 'QR', data: 'REFILL-2291' } },
  { id: 'c-poncho', title: 'Free poncho', finePrint: onePerGuest, barcode: { label: 'Poncho', format: 'CODE128', data: 'PONCHO-7310' } },
]
