import { phone } from '@device/phone'
import { getSpeedUnit, getTemperatureUnitSymbol, getUserLocale } from './regionalSettings'

test.each([
  [{ languages: ['de-DE', 'en-US'], metric: true, temperature: 'celsius' }, ['°C', 'km/h', 'de']],
  [{ languages: ['en-BS'], metric: true, temperature: 'fahrenheit' }, ['°F', 'km/h', 'en']],
  [{ languages: [], metric: null, temperature: null }, ['', 'mph', undefined]],
] as const)('a phone set to %j shows %j', ({ languages, ...units }, shown) => {
  phone.region = { languages: [...languages], ...units }
  expect([getTemperatureUnitSymbol(), getSpeedUnit(), getUserLocale()]).toEqual(shown)
})
