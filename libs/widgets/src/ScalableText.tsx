import { Platform, StyleSheet, Text, type TextProps } from 'react-native'

/** In a browser letters grow with its own setting only where they are measured in rem. Sizes in classes read the limit from `--most`. */
function inRem(style: TextProps['style'], most: number): TextProps['style'] {
  const { fontSize, lineHeight, ...others } = StyleSheet.flatten(style) ?? {}
  const grow = (size?: number) => size && (most ? `min(${size / 16}rem, ${most * size}px)` : `${size / 16}rem`)
  return { ...others, fontSize: grow(fontSize), lineHeight: grow(lineHeight), '--most': most ? `${most}` : undefined } as object
}

/** How many times larger letters may be where their box cannot grow: on a tab, a card of the map menu or a badge. */
export const tightFontScale = 1.2

/** A text that grows with the size that the guest has chosen, up to twice its own; 0 is no limit. */
export const ScalableText = ({ style, maxFontSizeMultiplier = 2, ...text }: TextProps) => (
  <Text
    {...text}
    maxFontSizeMultiplier={maxFontSizeMultiplier}
    style={Platform.OS === 'web' ? inRem(style, maxFontSizeMultiplier ?? 0) : style}
  />
)
