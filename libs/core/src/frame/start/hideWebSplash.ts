/** A phone takes its own start picture away by itself. */
export function hideWebSplash() {}
