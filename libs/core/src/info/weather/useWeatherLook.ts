import { useFirstColour } from '@core/brand/useLook'
import { iconColourOn } from '@core/ui/iconColourOn'

/** The colours of a card about the mountain: what it stands on, and what can be made out there. */
export function useWeatherLook(isDark: boolean, backgroundColour?: string) {
  const ground = useFirstColour(backgroundColour, ...(isDark ? ['colourPrimary', 'primary'] : ['colourCard', 'canvas'])) ?? '#FFFFFF'
  const tint = useFirstColour(...(isDark ? ['colourWhite'] : ['colourLink', 'link']), '#449CCB') ?? '#449CCB'
  const accent = useFirstColour('colourAccent', 'highlight') ?? '#1E6E99'
  return {
    ground,
    tint,
    accent: iconColourOn(ground, accent),
    icon: iconColourOn(ground, isDark ? '#FFFFFF' : '#111827'),
    /** of the card's own texts, whose names tell of the ink, not of the ground */
    textComponent: isDark ? 'ConditionsData' : 'ConditionsDataDark',
  }
}

export type WeatherLook = ReturnType<typeof useWeatherLook>
