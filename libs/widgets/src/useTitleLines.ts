import { useLetterScale } from './useLetterScale'

/** For a title of one line: it takes two once letters are so large that its end would be lost. */
export const useTitleLines = () => (useLetterScale() < 1.5 ? 1 : 2)
