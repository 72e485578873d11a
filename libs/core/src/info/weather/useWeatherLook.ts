import { iconColourOn } from '@core/ui/iconColourOn'
import { useHomeCardColours } from '@core/ui/useHomeCardColours'

/** The colours of a card about the mountain: what it stands on, and what can be made out there. */
export function useWeatherLook(isDark: boolean, backgroundColour?: string) {
  const colours = useHomeCardColours(isDark, { colourCard: backgroundColour })
  return {
    ...colours,
    icon: iconColourOn(colours.surface, isDark ? '#FFFFFF' : '#111827'),
    /** of the card's own texts: "Dark" in its name means dark letters, for a light card */
    textComponent: isDark ? 'ConditionsData' : 'ConditionsDataDark',
  }
}

export type WeatherLook = ReturnType<typeof useWeatherLook>
