import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ModalLayer, type ModalLayerProps } from './ModalLayer'
import { SheetPanel, type SheetPanelProps } from './SheetPanel'
import { useSheetAnimation } from './useSheetAnimation'

type SheetProps = Omit<SheetPanelProps, 'backdropLabel'> &
  Pick<ModalLayerProps, 'label' | 'onShown'> & {
    /** accessible name of the handle and the backdrop */
    closeLabel: string
    /** set this to false in `onClose` to close the sheet */
    visible: boolean
  }

/** A bottom sheet over the whole app. Content that is taller than the sheet has to bring its own scroll view. */
export function Sheet({ visible, label, onShown, style, ...panel }: SheetProps) {
  const { mounted, ...motion } = useSheetAnimation(visible)
  const { bottom } = useSafeAreaInsets()
  if (!mounted) return null
  return (
    <ModalLayer label={label} isLeaving={!visible} onClose={panel.onClose} onShown={onShown}>
      <SheetPanel {...panel} {...motion} backdropLabel={panel.closeLabel} visible={visible} style={[{ paddingBottom: bottom }, style]} />
    </ModalLayer>
  )
}
