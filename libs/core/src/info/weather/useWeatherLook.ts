import { iconColourOn } from '@core/ui/iconColourOn'
import { useHomeCardColours } from '@core/ui/useHomeCardColours'

/** Colours and text styles of the weather cards, with enough contrast on their background. */
export function useWeatherLook(isDark: boolean, backgroundColour?: string) {
  const colours = useHomeCardColours(isDark, { colourCard: backgroundColour })
  return {
    ...colours,
    icon: iconColourOn(colours.surface, isDark ? '#FFFFFF' : '#111827'),
    /** component name for the text styles; light cards use the "Dark" one, which is white by default: pass `on` for a readable colour */
    textComponent: isDark ? 'ConditionsData' : 'ConditionsDataDark',
  }
}

export type WeatherLook = ReturnType<typeof useWeatherLook>
