import type { PropsWithChildren, ReactNode } from 'react'
import { Animated, type DimensionValue, Pressable, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { ModalLayer } from './ModalLayer'
import { PressableScale } from './PressableScale'
import { useDragToClose } from './useDragToClose'
import { useReducedMotion } from './useReducedMotion'
import { useSheetAnimation } from './useSheetAnimation'

type SheetProps = PropsWithChildren<{
  visible: boolean
  /** asked by every way out; the sheet goes when the caller makes it invisible */
  onClose: () => void
  /** announced for the handle and for what lies behind the sheet */
  closeLabel: string
  /** what a screen reader calls the sheet */
  label?: string
  colour: string
  /** stands still above the content and drags the sheet, as the handle does */
  header?: ReactNode
  headerColour?: string
  handleColour?: string
  backdropColour?: string
  cornerRadius?: number
  maxHeight?: DimensionValue
}>

/** Comes up from the lower edge. Content that is higher than the sheet may be brings its own scrolling. */
export function Sheet({
  visible,
  onClose,
  closeLabel,
  label,
  colour,
  header,
  headerColour,
  handleColour = 'rgba(128, 128, 128, 0.4)',
  backdropColour = 'rgba(0, 0, 0, 0.45)',
  cornerRadius = 20,
  maxHeight = '92%',
  children,
}: SheetProps) {
  const { mounted, slideAnim, fadeAnim } = useSheetAnimation(visible)
  const { dragAnim, panHandlers } = useDragToClose(visible, onClose)
  const { bottom } = useSafeAreaInsets()
  const isReduced = useReducedMotion()
  if (!mounted) return null

  const place = {
    maxHeight,
    paddingBottom: bottom,
    backgroundColor: colour,
    borderTopLeftRadius: cornerRadius,
    borderTopRightRadius: cornerRadius,
    opacity: isReduced ? fadeAnim : 1,
    transform: [{ translateY: Animated.add(slideAnim, dragAnim) }],
  }
  const close = { accessibilityRole: 'button', accessibilityLabel: closeLabel, onPress: onClose } as const
  return (
    <ModalLayer label={label} onClose={onClose}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: backdropColour, opacity: fadeAnim }]}>
        <Pressable {...close} style={styles.backdrop} />
      </Animated.View>
      <Animated.View style={[styles.panel, place]}>
        <View {...panHandlers} className="touch-none select-none" style={{ backgroundColor: headerColour }}>
          <PressableScale {...close} hitSlop={12} style={styles.grip}>
            <View style={[styles.handle, { backgroundColor: handleColour }]} />
          </PressableScale>
          {header}
        </View>
        {children}
      </Animated.View>
    </ModalLayer>
  )
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, cursor: 'auto' },
  panel: { marginTop: 'auto', overflow: 'hidden', boxShadow: '0 -4px 32px rgba(0, 0, 0, 0.16)' },
  grip: { alignSelf: 'center', alignItems: 'center', width: 88, paddingVertical: 8 },
  handle: { width: 44, height: 4, borderRadius: 2 },
})
