import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { getItem, giveUpUnread, removeItem, setItem } from './secureEntry'

const key = 'persist:auth'

test('an entry of an earlier build moves out of plain storage when it is first read', async () => {
  phone.stored.set(key, 'old')
  expect(await getItem(key)).toBe('old')
  expect([phone.stored.has(key), phone.secrets.get(key)]).toEqual([false, 'old'])

  // the move was cut short, and the session has gone on since
  phone.stored.set(key, 'older')
  expect(await getItem(key)).toBe('old')
  expect(phone.stored.has(key)).toBe(false)
  await removeItem(key)
  expect(await getItem(key)).toBeNull()
})

test('a start on a phone that was not unlocked yet waits for that', async () => {
  phone.secrets.set(key, 'session')
  phone.turn('background')
  phone.failStorage('read')
  const read = jest.fn()
  const reading = getItem(key).then(read)
  await clock.pass(0)
  phone.turn('inactive')
  await clock.pass(0)
  expect(read).not.toHaveBeenCalled()

  phone.failingStorage = null
  phone.turn('active')
  await reading
  expect(read).toHaveBeenCalledWith('session')
  await setItem(key, 'next')
  expect(phone.secrets.get(key)).toBe('next')
})

test('what cannot be read is not written over, until it can be read again', async () => {
  phone.secrets.set(key, 'session')
  phone.failStorage('read')
  await expect(getItem(key)).rejects.toThrow()
  await setItem(key, 'empty')
  expect(phone.secrets.get(key)).toBe('session')

  phone.failingStorage = null
  expect(await getItem(key)).toBe('session')
  await setItem(key, 'next')
  expect(phone.secrets.get(key)).toBe('next')
})

test.each([
  ['it still cannot be read after a while', () => clock.pass(5000)],
  ['the guest signs in', () => giveUpUnread(key)],
  ['the guest signs out', () => removeItem(key).then(() => setItem(key, 'latest'))],
])('what can never be read is written again when %s', async (_, happens) => {
  phone.secrets.set(key, 'garbled')
  phone.failStorage('read')
  await expect(getItem(key)).rejects.toThrow()
  await setItem(key, 'latest')
  await happens()
  expect(phone.secrets.get(key)).toBe('latest')
})
