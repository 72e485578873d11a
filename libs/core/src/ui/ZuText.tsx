import { type BrandTextStyles, useZuBrand } from '@core/brand/brand'
import { defaultStyles } from '@core/brand/defaultStyles'
import { type BaseColourPalette, useZuActivePalette } from '@core/brand/palettes'
import { type ResolveText, useResolveText } from '@core/brand/texts'
import { Platform, StyleSheet, Text, type TextProps } from 'react-native'
import { GradientText } from './GradientText'
import { readableTextColour } from './readableTextColour'

/** Where a text's gradient ends; it begins at the top left. */
export const GradientDirection = {
  vertical: { x: 0, y: 1 },
  horizontal: { x: 1, y: 0 },
}

type NativeProps =
  | 'accessibilityRole'
  | 'style'
  | 'numberOfLines'
  | 'ellipsizeMode'
  | 'adjustsFontSizeToFit'
  | 'minimumFontScale'
  | 'allowFontScaling'
  | 'maxFontSizeMultiplier'
  | 'testID'

export type ZuTextProps = Pick<TextProps, NativeProps> & {
  /** who shows the text, and which of its texts this is: brands style texts by these two */
  component: string
  element: string
  /** literal; wins over `textId` even when empty */
  text?: string
  textId?: string
  /** follows the text after a blank */
  textAddOn?: string
  resolveText?: ResolveText
  /** instead of all text styles */
  brandClassName?: string
  /** instead of the active brand's */
  brandTextStyles?: BrandTextStyles
  /** Colour of the ground behind it. Give it where brands choose the ground or the ink: an ink that is hard to read there is replaced. */
  on?: string
  /** for `on`: where to look up the colours of its classes, such as "text-primary", if not in the active palette */
  palette?: Partial<BaseColourPalette>
  /** fills the glyphs */
  gradient?: { fromColour: string; toColour: string; isVertical: boolean }
}

/** A style that names no font wears the brand's regular one, not the phone's. */
const inBrandFont = (classes?: string) => (classes && !classes.includes('font-') ? `font-zu-normal ${classes}` : classes)

/** In a browser classes win over the styles of a style sheet, but not over a plain object. Its lines are in rem, to grow with the letters. */
function overClasses(style: TextProps['style']): TextProps['style'] {
  if (Platform.OS !== 'web') return style
  const { lineHeight, ...plain } = StyleSheet.flatten(style) ?? {}
  return lineHeight ? ({ ...plain, lineHeight: `${lineHeight / 16}rem` } as object) : plain
}

/** The one text element of the app. */
export function ZuText({
  component,
  element,
  text,
  textId,
  textAddOn,
  resolveText,
  brandClassName,
  brandTextStyles,
  on,
  palette,
  gradient,
  allowFontScaling = true,
  maxFontSizeMultiplier = 2,
  testID = textId,
  style,
  ...native
}: ZuTextProps) {
  const brand = useZuBrand()
  const resolveByBrand = useResolveText()
  const active = useZuActivePalette()

  const styles = brandTextStyles ?? brand.brandTextStyles
  const className = brandClassName ?? (styles?.[component]?.[element] || defaultStyles[component]?.[element])
  const shown = text ?? (textId ? (resolveText ?? resolveByBrand)(textId) : '')
  const props = {
    ...native,
    className: inBrandFont(className),
    style: overClasses(on ? [{ color: readableTextColour(on, className, palette ?? active) }, style] : style),
    allowFontScaling,
    maxFontSizeMultiplier,
    testID,
    children: textAddOn ? `${shown} ${textAddOn}` : shown,
  }
  if (!gradient) return <Text {...props} />

  const end = gradient.isVertical ? GradientDirection.vertical : GradientDirection.horizontal
  return <GradientText {...props} colours={[gradient.fromColour, gradient.toColour]} end={end} />
}
