import { useWindowDimensions } from 'react-native'

/** How many times larger than usual the guest has his letters, for what has to have a height before its texts are laid out. */
export const useFontScale = (): number => Math.min(2, Math.max(1, useWindowDimensions().fontScale))
