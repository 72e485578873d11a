import { useWindowDimensions } from 'react-native'

/** The guest's font scale, from 1 to 2, for sizes that have to be known before text is laid out. */
export const useFontScale = (): number => Math.min(2, Math.max(1, useWindowDimensions().fontScale))
