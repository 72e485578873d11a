import { PressableScale } from '@widgets/PressableScale'
import { DotsThreeVertical } from 'phosphor-react-native/src/icons/DotsThreeVertical'

export const MenuButton = ({ colour, onPress }: { colour: string; onPress: () => void }) => (
  <PressableScale
    accessibilityRole="button"
    accessibilityLabel="More options"
    onPress={onPress}
    style={{ height: 44, alignItems: 'center', justifyContent: 'center' }}
  >
    <DotsThreeVertical size={28} weight="bold" color={colour} />
  </PressableScale>
)
