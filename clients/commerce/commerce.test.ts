/*
 * Tests the commerce client at two levels. The first tests pass plain JSON to `FromJSON`
 * converters and compare which members survive. The others call API methods against a local server
 * and compare both the returned value and the request that arrived.
 */
import { localServer } from '@testing/localServer'
import { CommerceServiceApi as Commerce } from '.'

const snack = { id: 7, currency: 'EUR', price: 4.5, modifierGroups: [{ id: 1, modifiers: [{ id: 2, price: 1 }] }] }
/**
 * `currency` and both `price` members are gone, also the one nested in the modifier.
 */
const unpricedSnack = { id: 7, modifierGroups: [{ id: 1, modifiers: [{ id: 2 }] }] }

test('a menu has prices only if it belongs to a place', () => {
  expect(Commerce.MenuResponseFromJSON({ products: [snack] })).toEqual({ products: [snack] })
  expect(Commerce.CanonicalMenuResponseFromJSON({ products: [snack] })).toEqual({ products: [unpricedSnack] })
})

test('an order in the order history has the name of its place', () => {
  const json = { orderId: 1, created: '2026-05-01T10:00:00+02:00', placeName: 'Grill' }
  const order = { orderId: 1, created: new Date('2026-05-01T08:00:00Z') }
  expect(Commerce.OrderResponseFromJSON(json)).toEqual(order)
  expect(Commerce.OrderHistoryResponseFromJSON(json)).toEqual({ ...order, placeName: 'Grill' })
})

describe('a request', () => {
  // The answer holds `id` alone with status 201: `UpsellResponse` drops the `id` and becomes `{}`,
  // while the fee rows, which list 201, give null.
  const server = localServer(() => Response.json({ id: 'made' }, { status: 201 }))
  let configuration: InstanceType<typeof Commerce.Configuration>
  beforeAll(() => {
    configuration = new Commerce.Configuration({ basePath: server.origin })
  })

  const menu = { xCustomerID: 'zoo', placeId: 'p/1', menuId: 'm' }

  // The table is built before `beforeAll` runs, so the calls sit in functions that read
  // `configuration` later. Spreading `note` avoids TypeScript's excess property check.
  test.each([
    [
      'for upsells sends the bundle id in path and query',
      () => new Commerce.UpsellApi(configuration).getUpsellForBundleUsingGET({ ...menu, bundleId: 7 }),
      'GET /upsells/places/p%2F1/bundles/7?bundleId=7',
      {},
    ],
    [
      'that creates a fee sends only the members of its record, and returns null on 201',
      () => new Commerce.FeesApi(configuration).createFeeUsingPOST({ ...menu, request: { type: 'FIXED', ...{ note: 'new' } } }),
      'POST /admin/fees {"type":"FIXED"}',
      null,
    ],
    [
      'that updates a fee sends all given members',
      () => new Commerce.FeesApi(configuration).updateFeeUsingPUT({ ...menu, feeId: 3, request: { type: 'FIXED', note: 'new' } }),
      'PUT /admin/fees/3 {"type":"FIXED","note":"new"}',
      null,
    ],
    [
      'that creates a bundle group returns it, also on 201',
      () => new Commerce.BundleGroupsApi(configuration).createBundleGroupUsingPOST({ ...menu, bundleGroup: { min: 1 } }),
      'POST /admin/places/p%2F1/menus/m/bundleGroups {"min":1}',
      { id: 'made' },
    ],
  ])('%s', async (_, send, request, result) => {
    expect(await send()).toEqual(result)
    // Comparing the whole list also fails on a second or left-over request. `trim` removes the
    // space that an empty body leaves.
    expect(server.requests.map(({ method, url, bytes }) => `${method} ${url} ${bytes}`.trim())).toEqual([request])
  })
})
