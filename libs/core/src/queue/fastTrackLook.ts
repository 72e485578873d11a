import type { ComponentColourTable, ResolvedColours } from '@core/brand/colours'

/** Left offset of the home card's content, which is beside the emblem. */
export const contentLeft = 132

export const fastTrackHomeCardColours = {
  default: {
    cardBackground: 'primary',
    accentBackground: 'secondary',
    accentForeground: 'primary',
    titleText: 'secondary',
    descriptionText: 'canvas',
  },
} satisfies ComponentColourTable

export type FastTrackColours = ResolvedColours<keyof typeof fastTrackHomeCardColours.default>

export const fastTrackLogoColours = { default: { monogram: 'primary' } } satisfies ComponentColourTable

export const fastTrackBoltIconColours = { default: { bolt: 'canvas' } } satisfies ComponentColourTable
