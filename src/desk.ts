/** A phone needs no phone around the app. */
export const drawDesk = (): boolean => false
