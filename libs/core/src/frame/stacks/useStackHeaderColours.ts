import { useZuActivePalette } from '@core/brand/palettes'
import { useFirstColour } from '@core/brand/useLook'

export type StackHeaderColours = {
  /** the header's background or, in light headers, the colour of its icons */
  colourPrimary?: string
  colourNavChevron?: string
  colourCanvas?: string
  colourHoursHeaderBackground?: string
}

/** The active brand's colours for headers in a stack. */
export const useStackHeaderColours = (): StackHeaderColours => ({
  colourPrimary: useFirstColour('colourPrimary', 'primary', '#000000'),
  colourNavChevron: useFirstColour('colourNavChevron', 'colourWhite', '#FFFFFF'),
  colourCanvas: useZuActivePalette().canvas,
  colourHoursHeaderBackground: useFirstColour('colourHoursHeaderBackground'),
})
