/** In browsers the font size setting determines the size of a rem. */
export const useFontScale = (): number => Math.max(1, Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16)
