import { useFirstColour } from '@core/brand/useLook'
import { PressableScale } from '@widgets/PressableScale'
import { PencilSimpleIcon } from 'phosphor-react-native/src/icons/PencilSimple'

/** In the bar of a screen that shows what can be changed. */
export function EditButton({ label, onPress }: { label: string; onPress: () => void }) {
  const colour = useFirstColour('colourPrimary', 'primary', '#111827')
  return (
    <PressableScale
      testID="edit-button"
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      className="mr-1.5 h-11 w-11 items-center justify-center"
    >
      <PencilSimpleIcon size={24} color={colour} />
    </PressableScale>
  )
}
