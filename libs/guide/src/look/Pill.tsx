import { ScalableText } from '@widgets/ScalableText'
import { type TextStyle, View, type ViewProps } from 'react-native'
import type { PoiTextStyles } from './PoiTextStyles'

type PillProps = ViewProps & {
  label: string
  bg: string
  fg: string
  text: PoiTextStyles
  textStyle?: TextStyle
  /** lets a long label continue on a second line */
  canWrap?: boolean
}

export const Pill = ({ label, bg, fg, text, textStyle, canWrap = false, style, ...view }: PillProps) => (
  <View
    {...view}
    style={[{ borderRadius: 100, paddingHorizontal: 12, paddingVertical: 4, backgroundColor: bg, justifyContent: 'center' }, style]}
  >
    <ScalableText numberOfLines={canWrap ? undefined : 1} style={[text.caption, { color: fg, fontVariant: ['tabular-nums'] }, textStyle]}>
      {label}
    </ScalableText>
  </View>
)
