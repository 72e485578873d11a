import { useFirstColour } from '@core/brand/useLook'
import { iconColourOn } from './iconColourOn'

/** Colours set for one card. They take precedence over the brand's, except over `colourHomeCardChevron`. */
type OwnColours = { colourCard?: string; colourLink?: string; colourAccent?: string }

/** Background, chevron and accent colours of a home card. */
export function useHomeCardColours(isDark: boolean, { colourCard, colourLink, colourAccent }: OwnColours = {}) {
  // a dark card has white text and cannot use the brand's `colourCard`, which is white in most brands
  const surface = useFirstColour(colourCard, ...(isDark ? ['colourPrimary', 'primary'] : ['colourCard', 'canvas'])) ?? '#FFFFFF'
  const tint = useFirstColour(colourLink, ...(isDark ? ['colourWhite', '#FFFFFF'] : ['colourLink', 'link']))
  const accent = useFirstColour(colourAccent, 'colourAccent', 'highlight') ?? '#111827'
  return { surface, tint, accent: iconColourOn(surface, accent) }
}
