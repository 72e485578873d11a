import { View } from 'react-native'
import { PressableScale } from './PressableScale'
import { RemotePicture } from './RemotePicture'

type FaceChoiceProps = {
  /** what a screen reader calls it */
  label: string
  address: string
  /** of the ring around the chosen one */
  colour?: string
  isSelected: boolean
  /** how clearly it is seen */
  opacity: number
  onPress: () => void
  testID?: string
}

/** One of the round pictures from which a guest chooses his face. */
export const FaceChoice = ({ label, address, colour, isSelected, opacity, onPress, testID }: FaceChoiceProps) => (
  <PressableScale
    testID={testID}
    accessibilityRole="button"
    accessibilityLabel={label}
    aria-selected={isSelected}
    pressedOpacity={0.9}
    onPress={onPress}
    className="p-2"
  >
    <View className="rounded-full border-4 p-0.5" style={{ borderColor: isSelected ? colour : 'transparent', opacity }}>
      <RemotePicture source={address || null} className="h-16 w-16 rounded-full" />
    </View>
  </PressableScale>
)
