import { ZuText, type ZuTextProps } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'

type ScanButtonProps = { className: string; colour?: string; text: ZuTextProps; onPress: () => void }

export const ScanButton = ({ className, colour = '#000000', text, onPress }: ScanButtonProps) => (
  <PressableScale accessibilityRole="button" className={className} style={{ backgroundColor: colour }} onPress={onPress}>
    <ZuText {...text} on={colour} />
  </PressableScale>
)
