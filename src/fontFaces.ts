/** A phone build brings the fonts along: app.json names them. */
export function addFontFaces() {}

/** They are there with the first text. */
export const withFallbackFonts = <Fonts extends Record<string, string>>(fonts: Fonts) => fonts
