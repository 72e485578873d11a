import { phone } from '@device/phone'
import { openInMaps } from './openInMaps'

test.each([
  [{ address: '1 Main St' }, 'geo:0,0?q=1%20Main%20St'],
  [{ lat: 48.5, lng: -3.25, label: 'Your Vehicle' }, 'geo:48.5,-3.25?q=48.5,-3.25(Your%20Vehicle)'],
  [{ lat: 48.5, lng: -3.25 }, 'geo:48.5,-3.25?q=48.5,-3.25()'],
])('opens %j as %s', async (place, url) => {
  await openInMaps(place)
  expect(phone.opened).toEqual([{ url, how: 'outside' }])
})
