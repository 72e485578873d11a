import { phone } from '@device/phone'
import { logged } from '@testing/logged'
import { openUrl } from './openUrl'

const source = 'utm_source=ORQ_VKL_mobileApp'
const medium = 'utm_medium=InAppBrowser'

test.each([
  ['https://www.instagram.com/ada/', 'outside', 'instagram://user?username=ada'],
  ['https://youtube.com/@ada?si=1#top', 'outside', 'vnd.youtube://@ada'],
  ['https://x.com/ada', 'outside', 'x://user?screen_name=ada'],
  ['https://m.youtube.com/@ada', 'browser', `https://m.youtube.com/@ada?${source}&${medium}`],
  ['https://example.org/a?q=b%20c#d', 'browser', `https://example.org/a?q=b+c&${source}&${medium}#d`],
  ['https://example.org/?utm_source=', 'browser', `https://example.org/?utm_source=&${medium}`],
  ['https://example.org?utm_medium=mail&utm_source=b', 'browser', 'https://example.org/?utm_medium=mail&utm_source=b'],
  ['tel:112', 'outside', 'tel:112'],
  ['not a URL', 'outside', 'not a URL'],
])('%s opens %s as %s', async (url, how, opened) => {
  await openUrl(url)
  expect(phone.opened).toEqual([{ url: opened, how }])
})

test('opens a profile in the browser if its app is missing, and no phone link on a device without calls', async () => {
  phone.cannotOpen('instagram:')
  phone.cannotOpen('tel:')
  await openUrl('https://instagram.com/ada')
  await openUrl('tel:112')
  expect(phone.opened).toEqual([{ url: `https://instagram.com/ada?${source}&${medium}`, how: 'browser' }])
})

test('does not open an invalid web URL, and does not log it', async () => {
  await openUrl('https://exa mple.org?token=secret')
  expect(phone.opened).toEqual([])
  expect(logged('error')).toEqual([expect.not.stringContaining('secret')])
})
