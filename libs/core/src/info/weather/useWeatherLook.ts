import { iconColourOn } from '@core/ui/iconColourOn'
import { useHomeCardColours } from '@core/ui/useHomeCardColours'

/** The colours of a card about the mountain: what it stands on, and what can be made out there. */
export function useWeatherLook(isDark: boolean, backgroundColour?: string) {
  const colours = useHomeCardColours(isDark, { colourCard: backgroundColour })
  return {
    ...colours,
    icon: iconColourOn(colours.ground, isDark ? '#FFFFFF' : '#111827'),
    /** of the card's own texts, whose names tell of the ink, not of the ground */
    textComponent: isDark ? 'ConditionsData' : 'ConditionsDataDark',
  }
}

export type WeatherLook = ReturnType<typeof useWeatherLook>
