import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ModalLayer } from './ModalLayer'
import { SheetPanel, type SheetPanelProps } from './SheetPanel'
import { useSheetAnimation } from './useSheetAnimation'

type SheetProps = SheetPanelProps & {
  /** every way out asks `onClose`, and the sheet goes when the caller makes it invisible */
  visible: boolean
  /** what a screen reader calls the sheet */
  label?: string
  /** a field in it may take the focus now */
  onShown?: () => void
}

/** Comes up from the lower edge, over everything. Content that is higher than the sheet may be brings its own scrolling. */
export function Sheet({ visible, label, onShown, style, ...panel }: SheetProps) {
  const { mounted, ...motion } = useSheetAnimation(visible)
  const { bottom } = useSafeAreaInsets()
  if (!mounted) return null
  return (
    <ModalLayer label={label} isLeaving={!visible} onClose={panel.onClose} onShown={onShown}>
      <SheetPanel backdropLabel={panel.closeLabel} {...panel} {...motion} visible={visible} style={[{ paddingBottom: bottom }, style]} />
    </ModalLayer>
  )
}
