import { useZuActivePalette } from '@core/brand/palettes'
import { useFirstColour } from '@core/brand/useLook'

export type StackHeaderColours = {
  /** behind the header, and of its icon where the header is light */
  colourPrimary?: string
  colourNavChevron?: string
  colourCanvas?: string
  colourHoursHeaderBackground?: string
}

/** What the bars over a venue's pages are filled with. */
export const useStackHeaderColours = (): StackHeaderColours => ({
  colourPrimary: useFirstColour('colourPrimary', 'primary', '#000000'),
  colourNavChevron: useFirstColour('colourNavChevron', 'colourWhite', '#FFFFFF'),
  colourCanvas: useZuActivePalette().canvas,
  colourHoursHeaderBackground: useFirstColour('colourHoursHeaderBackground'),
})
