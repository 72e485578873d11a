import { firstReadableColour } from '@widgets/contrast'
import { PressableScale } from '@widgets/PressableScale'
import { ScalableText } from '@widgets/ScalableText'
import { Sheet } from '@widgets/Sheet'
import { X } from 'phosphor-react-native/src/icons/X'
import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'
import { fontOf } from './fontOf'
import type { PoiColours } from './PoiColours'
import type { PoiTextStyles } from './PoiTextStyles'
import { useResponsiveLayout } from './useResponsiveLayout'

type GuideSheetProps = PropsWithChildren<{
  title: string
  /** a number beside the title; hidden if 0 */
  count?: number
  closeLabel: string
  /** width of the card in a wide window */
  cardWidth: number
  colours: PoiColours
  text: PoiTextStyles
  visible: boolean
  onClose: () => void
}>

/** The common frame of the filter and sort sheets, with a title and a close button. */
export function GuideSheet({ title, count = 0, closeLabel, cardWidth, colours, text, visible, onClose, children }: GuideSheetProps) {
  const { isWide } = useResponsiveLayout()
  const { canvas, primary, secondary, scrim } = colours
  const header = (
    <View style={[styles.header, isWide && { paddingTop: 12 }]}>
      <ScalableText accessibilityRole="header" style={[text.headline, styles.title, { color: canvas }]}>
        {title}
      </ScalableText>
      {count > 0 && (
        <View style={[styles.count, { backgroundColor: secondary }]}>
          <ScalableText style={[text.caption, fontOf(text.bodyBold), { color: firstReadableColour(secondary, 4.5, [primary, canvas]) }]}>
            {count}
          </ScalableText>
        </View>
      )}
      <PressableScale accessibilityRole="button" accessibilityLabel={closeLabel} onPress={onClose} style={styles.close}>
        <X size={20} weight="bold" color={canvas} />
      </PressableScale>
    </View>
  )
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      label={title}
      closeLabel="Tap close to dismiss"
      backdropColour={scrim}
      colour={canvas}
      headerColour={primary}
      handleStyle={styles.handle}
      header={header}
      cardWidth={isWide ? cardWidth : undefined}
    >
      {children}
    </Sheet>
  )
}

const styles = StyleSheet.create({
  handle: { backgroundColor: 'rgba(255, 255, 255, 0.4)' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 16, paddingRight: 4, paddingBottom: 8 },
  title: { fontSize: 20, lineHeight: 28 },
  count: { minWidth: 24, paddingHorizontal: 6, paddingVertical: 4, alignItems: 'center', borderRadius: 100 },
  close: { width: 44, height: 44, marginLeft: 'auto', alignItems: 'center', justifyContent: 'center' },
})
