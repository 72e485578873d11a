export type FontFamily = {
  name: string
  /** URLs by font name, such as "Sora-Bold". The first family needs one for each weight, in order: 100, 200, 300 and so on */
  files: Record<string, string>
  /** how far the letters reach above and below the baseline, in % of the font size */
  ascent: number
  descent: number
}

export type FallbackFont = {
  /** names under which devices install it */
  names: string[]
  /** by name of the app's font: how wide its texts are, in % of their width in this fallback font */
  widths: Record<string, number>
}

export type WebFonts = {
  /** the first is also the font of plain HTML, such as notices and the desktop frame */
  families: FontFamily[]
  /** if a device has several for the same font, it uses the last */
  fallbacks: FallbackFont[]
  /** names of the fonts that most screens use: they are downloaded after the first screen */
  preloaded: string[]
}

/** Phone builds contain their fonts: app.json lists them. */
export function addFontFaces(_: WebFonts | undefined) {}

/** Phones need no fallback fonts. */
export const withFallbackFonts = <Fonts extends Record<string, string>>(fonts: Fonts) => fonts
