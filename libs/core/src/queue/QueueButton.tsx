import { useZuActivePalette } from '@core/brand/palettes'
import { ZuText } from '@core/ui/ZuText'
import { Loader } from '@widgets/Loader'
import { PressableScale } from '@widgets/PressableScale'
import { View } from 'react-native'

type QueueButtonProps = {
  /** the text style of the label */
  component: string
  element: string
  label?: string
  textId?: string
  onPress: () => void
  disabled?: boolean
  /** shows a spinner instead of the label and disables the button */
  busy?: boolean
  /** colour of the border and spinner of a button without a background */
  outline?: string
}

/** A button for the white screens of the virtual queue. The main one of each screen is filled, the others have an outline. */
export function QueueButton({ component, element, label, textId, onPress, disabled = false, busy = false, outline }: QueueButtonProps) {
  const { primary } = useZuActivePalette()
  const filled = { backgroundColor: disabled ? '#E5E7EB' : primary }
  const outlined = { borderWidth: 1, borderColor: outline, opacity: disabled || busy ? 0.7 : 1 }
  return (
    <PressableScale
      accessibilityRole="button"
      aria-busy={busy}
      disabled={disabled || busy}
      onPress={onPress}
      className="min-h-12 items-center justify-center rounded-xl px-4 py-3"
      style={outline ? outlined : filled}
    >
      <ZuText
        component={component}
        element={element}
        text={label}
        textId={textId}
        style={{ textAlign: 'center', opacity: busy ? 0 : 1, ...(disabled && !outline && { color: '#6B7280' }) }}
      />
      {busy && (
        <View className="absolute">
          <Loader size={20} colour={outline ?? '#FFFFFF'} />
        </View>
      )}
    </PressableScale>
  )
}
