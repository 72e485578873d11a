/** Where the buttons over a card begin: under the phone's own signs, and in a browser a little below its edge. */
export const headerTop = (safeTop: number) => Math.max(safeTop, 12)
