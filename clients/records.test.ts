/*
 * Checks the converters that the clients build from their record tables: what reading and writing
 * do with nulls, malformed lists, unlisted keys, variants, `__proto__` and dates. The tests call
 * the `FromJSON` and `ToJSON` members directly, so no request is sent. Reading and writing are
 * tested apart because they treat null differently.
 */
import { clock } from '@testing/clock'
import { CommerceServiceApi } from './commerce'
import { UserCouponApi } from './coupon'
import { type EntitlementRecord, EntitlementServiceV3Api } from './entitlement'
import { UserMessageServiceApi } from './message'
import { TagServiceApi } from './tag'

const { EntitlementBaseFromJSON, EntitlementBaseToJSON, EntitlementFromJSON, UnifiedProductFromJSON } = EntitlementServiceV3Api

test('drops members that are null when reading, except required ones', () => {
  const coupon = UserCouponApi.CouponDTOFromJSON({ status: null, title: null, barcode: null, mainImage: null })
  // Entries show which keys exist, whereas `toEqual` on the object would also accept a key whose
  // value is undefined. `status` stays null because its row carries the `!` mark.
  expect(Object.entries(coupon)).toEqual([['status', null]])
  expect(CommerceServiceApi.ImageResourceFromJSON({ resolution: null, src: 'a' })).toStrictEqual({ src: 'a' })
  expect(UserCouponApi.CouponDTOFromJSON(null)).toBeNull()
  expect(UserCouponApi.instanceOfCouponDTO(coupon)).toBe(false)
  // A required list cannot stay null the way `status` does above, so reading throws.
  expect(() => UserCouponApi.ServiceExceptionEntityFromJSON({ errors: null, status: 1 })).toThrow('expected ErrorDetail[], not null')
})

test('treats a malformed list as missing, and throws if the list is required', () => {
  const message = { images: { src: 'a' }, body: 'b' }
  expect(UserMessageServiceApi.MessageDTOFromJSON(message)).toEqual({ body: 'b' })
  expect(TagServiceApi.UserTagDefinitionValuesDTOFromJSON({ missingTranslations: 'en' })).toEqual({})
  expect(() => UserCouponApi.ServiceExceptionEntityFromJSON({ errors: 'all', status: 1 })).toThrow('expected ErrorDetail[], not all')
})

test('writes members that are null, except lists, maps, sets and dates', () => {
  // The four nulls divide: `subType` and `pushLink` are written as null, while `images` and
  // `expireTimestamp` are left out.
  const message = { body: 'b', subType: null, pushLink: null, images: null, expireTimestamp: null }
  expect(UserMessageServiceApi.MessageDTOToJSON(message as never)).toEqual({ body: 'b', subType: null, pushLink: null })
  expect(UserMessageServiceApi.DispatchMessagesDTOToJSON({ tokenReplacements: null })).toEqual({})
  expect(TagServiceApi.UserTagDefinitionValuesDTOToJSON({ missingTranslations: null })).toEqual({})
})

test('reads only listed keys: a text or a list in place of a record becomes an empty record', () => {
  const { DispatchMessagesDTOFromJSON } = UserMessageServiceApi
  // `boolean` is read as `_boolean` and the unlisted `other` is dropped. `b` and `c` hold no
  // listed key and become empty, but the null in `d` stays, since it is a map entry and not a
  // member.
  const tokenReplacements = { a: { boolean: true, other: 1 }, b: 'text', c: [1], d: null }
  expect(DispatchMessagesDTOFromJSON({ tokenReplacements })).toEqual({
    tokenReplacements: { a: { _boolean: true }, b: {}, c: {}, d: null },
  })
})

describe('entitlements', () => {
  // The null `promoCode` and the extra `vendor.more` tell the two ways of reading apart:
  // `EntitlementBaseFromJSON` drops both, `EntitlementFromJSON` keeps both.
  const ticket = { entitlementType: 'Ticket', id: '7', promoCode: null, displayClass: { color: 'red' }, vendor: { vendorId: 1, more: 2 } }

  test('are read as the record that `entitlementType` names', () => {
    const read = EntitlementBaseFromJSON(ticket)
    expect(read).toEqual({ entitlementType: 'Ticket', id: '7', displayClass: { color: 'red' }, vendor: { vendorId: 1 } })
    // `toEqual` treats an undefined member as absent, so the missing key needs its own check.
    expect(read).not.toHaveProperty('promoCode')
    expect(EntitlementFromJSON(ticket)).toEqual(ticket)
    expect(EntitlementBaseFromJSON({ ...ticket, entitlementType: 'UserRef' })).toEqual({ entitlementType: 'UserRef', id: '7' })
  })

  test('are written as the record that `entitlementType` names, and rejected if there is none', () => {
    const read = EntitlementBaseFromJSON({ ...ticket, usages: [] })
    expect(EntitlementBaseToJSON({ ...read, usages: null, validity: null })).toEqual({ ...EntitlementBaseFromJSON(ticket), validity: null })
    // The lookup is case-sensitive: `ticket` does not find the variant `Ticket`.
    const unknownRecord = { entitlementType: 'ticket' } as unknown as EntitlementRecord<'EntitlementBase'>
    expect(() => EntitlementBaseToJSON(unknownRecord)).toThrow("No variant of EntitlementBase exists with 'entitlementType=ticket'")
  })
})

test('records and maps keep their prototype when the JSON has the key "__proto__"', () => {
  // This has to be JSON text: `JSON.parse` creates an ordinary own key named `__proto__`, whereas
  // the same key in an object literal would set the prototype.
  const sent = '{"id":"7","taxes":[],"fees":[],"__proto__":{"isActive":true}}'
  const product = UnifiedProductFromJSON(JSON.parse(sent))
  expect(Object.getPrototypeOf(product)).toBe(Object.prototype)
  expect(product.isActive).toBeUndefined()
  const map = UserMessageServiceApi.mapValues(JSON.parse(sent), (value) => value)
  expect(Object.getPrototypeOf(map)).toBe(Object.prototype)
})

// Denver is behind UTC and Tokyo ahead of it, so a conversion through local time would move a date
// across midnight in one of them.
test.each(['America/Denver', 'Asia/Tokyo'])('reads and writes the same dates and times when the phone is in the time zone %s', (zone) => {
  clock.setTimeZone(zone)
  const { PlaceClosureInfoFromJSON, PlaceClosureInfoToJSON } = CommerceServiceApi
  const opening = PlaceClosureInfoFromJSON({ openDate: '2026-07-04' })
  expect(opening.openDate).toEqual(new Date(Date.UTC(2026, 6, 4)))
  expect(PlaceClosureInfoToJSON(opening)).toEqual({ openDate: '2026-07-04' })
  // 23:30 at -06:00 is 05:30 UTC on 5 July, and the UTC day is written although it is still 4 July
  // in Denver.
  expect(PlaceClosureInfoToJSON({ openDate: new Date('2026-07-04T23:30:00-06:00') })).toEqual({ openDate: '2026-07-05' })

  const { TagValueDTOFromJSON, TagValueDTOToJSON } = TagServiceApi
  const value = TagValueDTOFromJSON({ tagKey: 'k', tagExpiration: '2026-07-04T17:00:00+02:00' })
  // The offset is not kept: 17:00 at +02:00 is written as the same instant, 15:00 UTC.
  expect(TagValueDTOToJSON(value)).toEqual({ tagKey: 'k', tagExpiration: '2026-07-04T15:00:00.000Z' })
  expect(() => TagValueDTOToJSON(TagValueDTOFromJSON({ tagKey: 'k', tagExpiration: 'soon' }))).toThrow(RangeError)
})
