import {
  activatedTandriEntitlementIds,
  liveTandriOneshotReservations,
  tandriEntitlementToWalletRecord,
  tandriOneshotToWalletRecord,
  tandriSessionToWalletRecord,
} from './tandriRows'

test('converts a pass of the virtual queue to a wallet record', () => {
  const shown = { name: 'Active', group: 'active' }
  expect(
    tandriEntitlementToWalletRecord({
      id: 'p',
      product_name: 'Day pass',
      state: 'redeemed',
      display_state: shown,
      valid_from: '2026-07-04',
    }),
  ).toMatchObject({
    id: 'p',
    entitlementType: 'Entitlement',
    status: 'ACTIVE',
    displayName: 'Day pass',
    displayClass: { name: 'Day pass', source: 'tandri', displayExternally: true },
    validity: { dateSpan: { start: '2026-07-04' } },
  })
  expect(tandriEntitlementToWalletRecord({ id: 'p' })).not.toHaveProperty('validity')
})

test('creates a wallet record only for an active session', () => {
  expect(tandriSessionToWalletRecord({ active: false })).toBeUndefined()
  expect(tandriSessionToWalletRecord({ active: true, guest_count: 3 })).toMatchObject({ status: 'ACTIVE', quantity: 3 })
})

const oneshot = (id: string, fields: object = {}) => ({ data: { id, item_type: 'oneshot', type: 'addon', state: 'ready', ...fields } })

test('lists single rides that are waiting or ready, earliest first', () => {
  const reservations = [
    oneshot('without a time'),
    oneshot('late', { ready_at: '2026-07-04T10:30:00Z' }),
    oneshot('on hold', { state: 'on_hold' }),
    oneshot('unknown state', { state: 'READY' }),
    oneshot('regular reservation', { item_type: undefined }),
    oneshot('early', { ready_at: '2026-07-04T10:00:00Z', state: 'waiting' }),
  ]
  expect(liveTandriOneshotReservations(reservations).map(({ data }) => data.id)).toEqual(['early', 'late', 'without a time'])
})

test('converts a single ride to a wallet record', () => {
  const row = tandriOneshotToWalletRecord({ ...oneshot('r', { attraction_name: 'Wheel' }), client_data: { state_text: '' } })
  expect(row).toMatchObject({ id: 'tandri-oneshot-r', displayName: 'Wheel', tandriOneshot: { reservationId: 'r', stateText: undefined } })
})

test('a pass is activated if it has a group, and this is not "inactive"', () => {
  const pass = (id: string, group?: string) => ({ data: { id, display_state: { group } } })
  const passes = [pass('a', 'inactive'), pass('b', 'unavailable'), pass('c'), pass('', 'active')]
  expect([...activatedTandriEntitlementIds(passes)]).toEqual(['b'])
})
