/** Phones hide their splash screen automatically. */
export function hideWebSplash() {}
