import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { getItem, removeItem, replaceUnreadableEntry, setItem } from './secureEntry'

const key = 'persist:auth'

test('moves an entry of an earlier version from plain to secure storage on the first read', async () => {
  phone.stored.set(key, 'old')
  expect(await getItem(key)).toBe('old')
  expect([phone.stored.has(key), phone.secrets.get(key)]).toEqual([false, 'old'])

  // the app was closed before it removed the plain entry, and the session has changed since
  phone.stored.set(key, 'older')
  expect(await getItem(key)).toBe('old')
  expect(phone.stored.has(key)).toBe(false)
  await removeItem(key)
  expect(await getItem(key)).toBeNull()
})

test('waits for a restarted phone to be unlocked', async () => {
  phone.secrets.set(key, 'session')
  phone.setAppState('background')
  phone.failStorage('read')
  const read = jest.fn()
  const reading = getItem(key).then(read)
  await clock.pass(0)
  phone.setAppState('inactive')
  await clock.pass(0)
  expect(read).not.toHaveBeenCalled()

  phone.failingStorage = null
  phone.setAppState('active')
  await reading
  expect(read).toHaveBeenCalledWith('session')
  await setItem(key, 'next')
  expect(phone.secrets.get(key)).toBe('next')
})

test('does not overwrite an unreadable entry until it has been read', async () => {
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
  ['it is still unreadable after 5 seconds', () => clock.pass(5000)],
  ['the guest signs in', () => replaceUnreadableEntry(key)],
  ['the guest signs out', () => removeItem(key).then(() => setItem(key, 'latest'))],
])('overwrites an unreadable entry when %s', async (_, happens) => {
  phone.secrets.set(key, 'garbled')
  phone.failStorage('read')
  await expect(getItem(key)).rejects.toThrow()
  await setItem(key, 'latest')
  await happens()
  expect(phone.secrets.get(key)).toBe('latest')
})
