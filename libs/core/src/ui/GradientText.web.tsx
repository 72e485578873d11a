import { Text, View, type ViewStyle } from 'react-native'
import type { GradientTextProps } from './GradientText'

/** Browsers can clip a background to its text, so this needs no mask. */
export function GradientText({ colours, end, style, ...text }: GradientTextProps) {
  const background = { backgroundImage: `linear-gradient(to ${end.y ? 'bottom' : 'right'}, ${colours.join(', ')})`, backgroundClip: 'text' }
  return (
    <View style={background as ViewStyle} testID="linearGradientCmp">
      <Text {...text} style={[style, { color: 'transparent' }]} />
    </View>
  )
}
