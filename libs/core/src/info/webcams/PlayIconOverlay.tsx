import { PlayIcon } from 'phosphor-react-native/src/icons/Play'
import { View } from 'react-native'

/** Play icon over the image of a webcam. */
export const PlayIconOverlay = ({ size }: { size: number }) => (
  <View className="pointer-events-none absolute inset-0 items-center justify-center">
    <View
      className="items-center justify-center rounded-full border-2 border-white/70 bg-black/50"
      style={{ width: size, height: size, paddingLeft: size / 20 }}
    >
      <PlayIcon size={size / 2} weight="fill" color="#FFFFFF" />
    </View>
  </View>
)
