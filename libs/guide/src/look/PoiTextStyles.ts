import type { TextStyle } from 'react-native'

const styles = {
  headline: { fontSize: 24, fontWeight: '700', lineHeight: 28 },
  cardTitle: { fontSize: 24, fontWeight: '600', lineHeight: 28, letterSpacing: 0.1 },
  cardMeta: { fontSize: 14, fontWeight: '500', lineHeight: 18 },
  eyebrow: { fontSize: 14, fontWeight: '600', letterSpacing: 0.8, textTransform: 'uppercase' },
  body: { fontSize: 16, fontWeight: '400', lineHeight: 22 },
  bodyMedium: { fontSize: 16, fontWeight: '500', lineHeight: 22 },
  bodyBold: { fontSize: 16, fontWeight: '700', lineHeight: 20 },
  button: { fontSize: 16, fontWeight: '700', lineHeight: 20 },
  caption: { fontSize: 12, fontWeight: '500', lineHeight: 16 },
} as const satisfies Record<string, TextStyle>

type PoiTextStyle = keyof typeof styles

export type PoiTextStyles = Record<PoiTextStyle, TextStyle>

export const DEFAULT_POI_TEXT_STYLES: PoiTextStyles = styles

/** Merges a host's styles with the defaults. A font family has a single weight here, so it removes `fontWeight`. */
export function resolvePoiTextStyles(overrides?: Partial<PoiTextStyles>): PoiTextStyles {
  if (!overrides) return DEFAULT_POI_TEXT_STYLES
  const entries = Object.entries(DEFAULT_POI_TEXT_STYLES).map(([name, style]) => {
    const { fontWeight, ...merged } = { ...style, ...overrides[name as PoiTextStyle] }
    return [name, merged.fontFamily ? merged : { ...merged, fontWeight }]
  })
  return Object.fromEntries(entries)
}
