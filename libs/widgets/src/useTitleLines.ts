import { useFontScale } from './useFontScale'

/** For a title of one line: it takes two once letters are so large that its end would be lost. */
export const useTitleLines = () => (useFontScale() < 1.5 ? 1 : 2)
