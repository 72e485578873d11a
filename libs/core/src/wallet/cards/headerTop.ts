/** Top offset of the buttons above a card: below the status bar, or with a small margin in a browser. */
export const headerTop = (safeTop: number) => Math.max(safeTop, 12)
