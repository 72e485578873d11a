import { Platform, StyleSheet, Text, type TextProps } from 'react-native'

/** Browsers apply the guest's font size setting only to sizes in rem. Font sizes from Tailwind classes read the limit from `--most`. */
function inRem(style: TextProps['style'], maxScale: number): TextProps['style'] {
  const { fontSize, lineHeight, ...others } = StyleSheet.flatten(style) ?? {}
  const toRem = (size?: number) => size && (maxScale ? `min(${size / 16}rem, ${maxScale * size}px)` : `${size / 16}rem`)
  return { ...others, fontSize: toRem(fontSize), lineHeight: toRem(lineHeight), '--most': maxScale ? `${maxScale}` : undefined } as object
}

/** The maximum font scale for text in a box that cannot grow: a tab, a card in the map menu or a badge. */
export const tightFontScale = 1.2

/** Text that scales with the guest's font size setting, by default up to twice its size; 0 removes the limit. */
export const ScalableText = ({ style, maxFontSizeMultiplier = 2, ...text }: TextProps) => (
  <Text
    {...text}
    maxFontSizeMultiplier={maxFontSizeMultiplier}
    style={Platform.OS === 'web' ? inRem(style, maxFontSizeMultiplier ?? 0) : style}
  />
)
