import { Colours as FlatColours, DarkColours as FlatDarkColours } from '@core/brand/flatColours'

const bar = {
  colourActiveTab: '#FFFFFF',
  colourNavChevron: '#FFFFFF',
  colourHomeCardChevron: '#FFFFFF',
  colourPlusButton: '#d55e2d',
  colourPlusIcon: '#003764',
}

/** Fallback colours of tab bars and web pages, for brands that do not set them. */
export const Colours = {
  ...FlatColours,
  ...bar,
  colourVenueHoursIcon: '#000000',
  colourPlanDefaultLabel: '#000000',
  colourPlanAddedLabel: '#FFFFFF',
}

export const DarkColours = { ...FlatDarkColours, ...bar, colourVenueHoursIcon: '#FFFFFF', colourBackground: '#FFFFFF' }
