import { phone } from '@device/phone'
import { setReporters } from '@device/reports'
import { clock } from '@testing/clock'
import { logged } from '@testing/logged'
import { getOrCreateUniqueId, logFirebaseEvent, report } from './analytics'

test('events logged at the same time on the first start share one persistent device ID', async () => {
  const values = { screen_name: 'Home' }
  await Promise.all([
    logFirebaseEvent('screen_view', true, values),
    logFirebaseEvent('login_success', true),
    logFirebaseEvent('plain', false),
  ])
  const unique_device_id = phone.stored.get('unique_device_id')
  expect(unique_device_id).toBeTruthy()
  expect(phone.reports).toHaveLength(3)
  expect(phone.reports).toEqual(
    expect.arrayContaining([
      { event: 'screen_view', values: { screen_name: 'Home', unique_device_id } },
      { event: 'login_success', values: { unique_device_id } },
      { event: 'plain', values: {} },
    ]),
  )
  expect(await getOrCreateUniqueId()).toBe(unique_device_id)
})

test('logs events without the device ID when storage fails', async () => {
  phone.failStorage('write')
  await logFirebaseEvent('menu_close', true, { close_method: true })
  expect(phone.reports).toEqual([{ event: 'menu_close', values: { close_method: true } }])
  expect(logged('error')).toEqual([expect.stringMatching(/^Error getting or creating unique ID: .*Error/)])
})

test('report() sends its time as text, and ignores failures', async () => {
  report('menu_close', { close_method: true }, Date.UTC(2025, 5, 1))
  await clock.pass(0)
  const values = { close_method: true, timestamp: '1748736000000', unique_device_id: expect.any(String) }
  expect(phone.reports).toEqual([{ event: 'menu_close', values }])

  const log = jest.fn().mockRejectedValue(new Error('offline'))
  setReporters({ analytics: { log } })
  report('menu_close')
  await clock.pass(0)
  expect(log).toHaveBeenCalled()
})
