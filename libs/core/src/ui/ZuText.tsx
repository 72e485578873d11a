import { type BrandTextStyles, useZuBrand } from '@core/brand/brand'
import { defaultStyles } from '@core/brand/defaultStyles'
import { type BaseColourPalette, useZuActivePalette } from '@core/brand/palettes'
import { type ResolveText, useResolveText } from '@core/brand/texts'
import { Platform, StyleSheet, Text, type TextProps } from 'react-native'
import { GradientText } from './GradientText'
import { readableTextColour } from './readableTextColour'

/** End point of a text gradient. It starts at the top left. */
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
  /** the component that shows the text, and which of its texts this is; brands define text styles by these two names */
  component: string
  element: string
  /** literal text; takes precedence over `textId`, even if empty */
  text?: string
  textId?: string
  /** appended after a space */
  textAddOn?: string
  resolveText?: ResolveText
  /** classes that replace the text style of the brand */
  brandClassName?: string
  /** replaces the active brand's text styles */
  brandTextStyles?: BrandTextStyles
  /**
   * Background colour behind the text. Set it where brands choose the background or text colour: an unreadable text colour is then
   * replaced, unless it comes from `style`.
   */
  on?: string
  /** only tells `on` which colours classes such as "text-primary" have, if they are not those of the active palette */
  palette?: Partial<BaseColourPalette>
  /** fills the text */
  gradient?: { fromColour: string; toColour: string; isVertical: boolean }
}

/** Adds the brand's regular font to styles without a font, which would otherwise use the system font. */
const withBrandFont = (classes?: string) => (classes && !classes.includes('font-') ? `font-zu-normal ${classes}` : classes)

/**
 * Makes `style` take precedence over the classes: in browsers, classes override `StyleSheet` styles but not plain objects. Also converts
 * the line height to rem, so that it follows the guest's font size, as the font sizes of classes do. A `fontSize` in `style` does not.
 */
function overrideClasses(style: TextProps['style']): TextProps['style'] {
  if (Platform.OS !== 'web') return style
  const { lineHeight, ...plain } = StyleSheet.flatten(style) ?? {}
  return lineHeight ? ({ ...plain, lineHeight: `${lineHeight / 16}rem` } as object) : plain
}

/** The text component for the whole app. Brands define its styles and texts. */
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
  const activePalette = useZuActivePalette()

  const styles = brandTextStyles ?? brand.brandTextStyles
  const className = brandClassName ?? (styles?.[component]?.[element] || defaultStyles[component]?.[element])
  const content = text ?? (textId ? (resolveText ?? resolveByBrand)(textId) : '')
  const props = {
    ...native,
    className: withBrandFont(className),
    style: overrideClasses(on ? [{ color: readableTextColour(on, className, palette ?? activePalette) }, style] : style),
    allowFontScaling,
    maxFontSizeMultiplier,
    testID,
    children: textAddOn ? `${content} ${textAddOn}` : content,
  }
  if (!gradient) return <Text {...props} />

  const end = gradient.isVertical ? GradientDirection.vertical : GradientDirection.horizontal
  return <GradientText {...props} colours={[gradient.fromColour, gradient.toColour]} end={end} />
}
