import { useFontScale } from './useFontScale'

/** The number of lines for a short title: two if the font is so large that one line would cut it off. */
export const useTitleLines = () => (useFontScale() < 1.5 ? 1 : 2)
