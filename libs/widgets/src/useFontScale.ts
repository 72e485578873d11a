import { useWindowDimensions } from 'react-native'

/** The guest's font scale, at least 1 and on phones at most 2, for sizes that have to be known before text is laid out. */
export const useFontScale = (): number => Math.min(2, Math.max(1, useWindowDimensions().fontScale))
