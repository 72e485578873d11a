import MaskedView from '@react-native-masked-view/masked-view'
import { LinearGradient } from 'expo-linear-gradient'
import { Text, type TextProps } from 'react-native'

export type GradientTextProps = TextProps & { colours: [from: string, to: string]; end: { x: number; y: number } }

/** Text filled with a gradient. An invisible copy of the text gives the gradient its size. */
export function GradientText({ colours, end, ...text }: GradientTextProps) {
  return (
    <MaskedView maskElement={<Text {...text} />}>
      <LinearGradient colors={colours} start={{ x: 0, y: 0 }} end={end} testID="linearGradientCmp">
        <Text {...text} className={`${text.className ?? ''} opacity-0`} />
      </LinearGradient>
    </MaskedView>
  )
}
