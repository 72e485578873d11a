import { phone } from '@device/phone'
import { logged } from '@testing/logged'
import { loadPrepopulatedData } from './seed'

const group = 'DataPrepopulate'
const venue = (tileUrl: string) => ({ details: [{ id: 'mapExtra', value: [{ note: 1 }, { tileUrl }] }] })

test('uses built-in map tiles if the venue has them, else keeps their remote URL', async () => {
  const seed = { venue: { ZANO_CR: venue('http://far/cr'), ZANO_MV: venue('http://far/mv'), ZANO_OB: {} } }
  phone.builtIn(group, 'dataPrefetch.json', JSON.stringify(seed))
  for (const id of ['ZANO_CR', 'ZANO_OB']) phone.builtIn(group, `map_${id}.pmtiles`, 'tiles')
  expect(await loadPrepopulatedData()).toEqual({
    venue: { ZANO_CR: venue('/map_ZANO_CR.pmtiles'), ZANO_MV: venue('http://far/mv'), ZANO_OB: {} },
  })
})

test.each([
  ['no seed', undefined, 0],
  ['an empty seed', '', 0],
  ['a broken seed', '{"venue":', 1],
])('returns no data for %s', async (_, text, warnings) => {
  if (text !== undefined) phone.builtIn(group, 'dataPrefetch.json', text)
  expect(await loadPrepopulatedData()).toEqual({})
  expect(logged('warn')).toHaveLength(warnings)
})
