/*
 * Fills a pressable button with the colour from `useFirstColour('primary')` and hands that same
 * colour to its label as `on`, so that the button and its text work from one value.
 */
import { useFirstColour } from '@core/brand/useLook'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'

type CardActionProps = { className: string; component: string; element: string; textId: string; testID?: string; onPress: () => void }

/** The main button on cards of the virtual queue. */
export function CardAction({ className, component, element, textId, testID, onPress }: CardActionProps) {
  const fill = useFirstColour('primary')
  return (
    <PressableScale accessibilityRole="button" testID={testID} onPress={onPress} className={className} style={{ backgroundColor: fill }}>
      <ZuText component={component} element={element} textId={textId} on={fill} />
    </PressableScale>
  )
}
