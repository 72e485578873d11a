import { useZuBrand } from '@core/brand/brand'
import type { IconComponent } from '@core/brand/Icons'
import { useFirstColour } from '@core/brand/useLook'
import { PressableScale } from '@widgets/PressableScale'
import { PencilSimpleIcon } from 'phosphor-react-native/src/icons/PencilSimple'

/** Edit button for the header of a screen. */
export function EditButton({ label, onPress }: { label: string; onPress: () => void }) {
  const colour = useFirstColour('colourPrimary', 'primary', '#111827')
  const { EditIcon = PencilSimpleIcon } = (useZuBrand().overrides ?? {}) as { EditIcon?: IconComponent }
  return (
    <PressableScale
      testID="edit-button"
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      className="mr-1.5 h-11 w-11 items-center justify-center"
    >
      <EditIcon width={24} height={24} color={colour} />
    </PressableScale>
  )
}
