import type { PropsWithChildren, ReactNode } from 'react'
import { Animated, Pressable, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { PressableScale } from './PressableScale'
import { type DragLimits, useDragToClose } from './useDragToClose'
import { useReducedMotion } from './useReducedMotion'
import type { useSheetAnimation } from './useSheetAnimation'

export type SheetPanelProps = PropsWithChildren<{
  /** asked by the handle, by a pull and by a press behind the sheet */
  onClose: () => void
  /** announced for the handle */
  closeLabel: string
  /** announced for what lies behind the sheet; without it, a press there does nothing */
  backdropLabel?: string
  backdropColour?: string
  colour: string
  cornerRadius?: number
  /** size and colour of the handle, and the room around it */
  handleStyle?: ViewStyle
  /** stands still above the content and drags the sheet, as the handle does */
  header?: ReactNode
  headerColour?: string
  drag?: DragLimits
  /** For a wide window: a card in the middle, at most this wide. It fades in place and has no handle. */
  cardWidth?: number
  style?: StyleProp<ViewStyle>
}>

/** For a sheet that comes and goes by itself. Else a navigator moves it, and what lies behind it lightens as it is pulled down. */
type Motion = Partial<Omit<ReturnType<typeof useSheetAnimation>, 'mounted'>> & { visible?: boolean }

/** A sheet at the lower edge of what it is drawn in, over all the rest of that. */
export function SheetPanel({
  onClose,
  closeLabel,
  backdropLabel,
  backdropColour = 'rgba(0, 0, 0, 0.45)',
  colour,
  cornerRadius = 24,
  handleStyle,
  header,
  headerColour,
  drag,
  cardWidth,
  style,
  children,
  visible = true,
  slideAnim,
  fadeAnim,
}: SheetPanelProps & Motion) {
  const { height, width } = useWindowDimensions()
  const { dragAnim, isPulled, panHandlers } = useDragToClose(visible, onClose, drag)
  const isReduced = useReducedMotion()
  const lightening = dragAnim.interpolate({ inputRange: [0, height], outputRange: [1, 0], extrapolate: 'clamp' })
  const sheet = {
    borderTopLeftRadius: cornerRadius,
    borderTopRightRadius: cornerRadius,
    opacity: (isReduced && fadeAnim) || 1,
    transform: [{ translateY: slideAnim ? Animated.add(slideAnim, dragAnim) : dragAnim }],
  }
  const place = cardWidth ? [styles.card, { width: Math.min(cardWidth, width - 48), opacity: fadeAnim }] : sheet
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: backdropColour, opacity: fadeAnim ?? lightening }]}>
        {backdropLabel && (
          <Pressable accessibilityRole="button" accessibilityLabel={backdropLabel} onPress={onClose} style={styles.backdrop} />
        )}
      </Animated.View>
      <Animated.View style={[styles.panel, { backgroundColor: colour }, place, style]}>
        {cardWidth ? (
          <View style={{ backgroundColor: headerColour }}>{header}</View>
        ) : (
          <View {...panHandlers} testID="sheet-handle" className="touch-none select-none" style={{ backgroundColor: headerColour }}>
            <PressableScale
              accessibilityRole="button"
              accessibilityLabel={closeLabel}
              onPress={isPulled ? undefined : onClose}
              hitSlop={{ bottom: 19 }}
            >
              <View style={[styles.handle, handleStyle]} />
            </PressableScale>
            {header}
          </View>
        )}
        {children}
      </Animated.View>
      {fadeAnim && <Animated.View style={[StyleSheet.absoluteFill, shieldUntilShown(fadeAnim, height)]} />}
    </>
  )
}

/**
 * Nobody sees this layer over a sheet on its way in. It takes the second half of a quick double press, which was not meant for what comes
 * to lie there. Once the sheet stands (`progress` is 1) it lies above the screen: to something below a browser could scroll.
 */
const shieldUntilShown = (progress: Animated.Value, height: number) => ({
  transform: [{ translateY: progress.interpolate({ inputRange: [0, 0.999, 1], outputRange: [0, 0, -height] }) }],
})

const styles = StyleSheet.create({
  backdrop: { flex: 1, cursor: 'auto' },
  panel: { marginTop: 'auto', maxHeight: '92%', overflow: 'hidden', boxShadow: '0 -4px 32px rgba(0, 0, 0, 0.16)' },
  card: { marginBottom: 'auto', alignSelf: 'center', maxHeight: '88%', borderRadius: 16 },
  handle: {
    alignSelf: 'center',
    width: 48,
    height: 5,
    marginTop: 12,
    marginBottom: 8,
    borderRadius: 2.5,
    backgroundColor: 'rgba(128, 128, 128, 0.4)',
  },
})
