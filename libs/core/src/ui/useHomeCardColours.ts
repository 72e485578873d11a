import { useFirstColour } from '@core/brand/useLook'
import { iconColourOn } from './iconColourOn'

/** Those that a card was given itself win over the brand's. */
type OwnColours = { colourCard?: string; colourLink?: string; colourAccent?: string }

/** What a card of the home column is filled with, the chevron of its heading, and what stands out there. */
export function useHomeCardColours(isDark: boolean, { colourCard, colourLink, colourAccent }: OwnColours = {}) {
  // a dark card has white texts: they would be lost on `colourCard`, which is white in most brands
  const surface = useFirstColour(colourCard, ...(isDark ? ['colourPrimary', 'primary'] : ['colourCard', 'canvas'])) ?? '#FFFFFF'
  const tint = useFirstColour(colourLink, ...(isDark ? ['colourWhite', '#FFFFFF'] : ['colourLink', 'link']))
  const accent = useFirstColour(colourAccent, 'colourAccent', 'highlight') ?? '#111827'
  return { surface, tint, accent: iconColourOn(surface, accent) }
}
