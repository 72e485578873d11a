import type { PropsWithChildren } from 'react'
import { Text, View } from 'react-native'
import { textOn } from './readableColours'

const usualRatio = 16 / 9

type PlayerBoxProps = PropsWithChildren<{
  /** fills the parent view; otherwise has its width and `ratio` */
  fullscreen?: boolean
  ratio?: number
  background?: string
}>

export const PlayerBox = ({ fullscreen, ratio = usualRatio, background, children }: PlayerBoxProps) => (
  <View style={[{ backgroundColor: background, overflow: 'hidden' }, fullscreen ? { flex: 1 } : { width: '100%', aspectRatio: ratio }]}>
    {children}
  </View>
)

/** Shows a message instead of a player. */
export const PlayerNotice = ({ text, background = '#E5E7EB', ...box }: PlayerBoxProps & { text: string }) => (
  <PlayerBox {...box} background={background}>
    <View className="flex-1 items-center justify-center p-4">
      <Text className="text-center font-inter text-[14px] leading-[20px]" style={{ color: textOn(background, '#6B7280', '#9CA3AF') }}>
        {text}
      </Text>
    </View>
  </PlayerBox>
)
