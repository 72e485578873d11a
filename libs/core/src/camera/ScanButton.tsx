import { isDarkGround } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'

type ScanButtonProps = {
  className: string
  colour?: string
  element: string
  label: string
  onPress: () => void
}

export function ScanButton({ className, colour = '#000000', element, label, onPress }: ScanButtonProps) {
  // the scanner's texts are white, which some venues' colours are too light for
  const ink = isDarkGround(colour) ? undefined : { color: '#000000' }
  return (
    <PressableScale accessibilityRole="button" className={className} style={{ backgroundColor: colour }} onPress={onPress}>
      <ZuText component="Scan" element={element} text={label} style={ink} />
    </PressableScale>
  )
}
