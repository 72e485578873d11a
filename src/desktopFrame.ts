/** A phone needs no phone around the app. */
export const renderDesktopFrame = (): boolean => false
