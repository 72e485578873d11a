import { region } from '@device/region'

const symbols = { celsius: '°C', fahrenheit: '°F' }

/** Null if the phone does not provide it. */
export const getTemperatureUnit = () => region().temperature

export function getTemperatureUnitSymbol(): string {
  const unit = getTemperatureUnit()
  return unit ? symbols[unit] : ''
}

export const getUsesMetric = (): boolean => region().metric ?? false

export const getSpeedUnit = () => (getUsesMetric() ? 'km/h' : 'mph')

/** The language that the guest prefers, without its region: "en". */
export const getUserLocale = (): string | undefined => region().languages[0]?.split('-')[0]
