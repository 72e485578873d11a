import type { BrowserOptions } from './browserOptions'

/** Phones show the app without a frame. */
export const renderDesktopFrame = (_: BrowserOptions | undefined): boolean => false
