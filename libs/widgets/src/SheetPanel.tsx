import type { PropsWithChildren, ReactNode } from 'react'
import { Animated, type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { Pressable } from './Pressable'
import { PressableScale } from './PressableScale'
import { type DragOptions, useDragToClose } from './useDragToClose'
import { useReducedMotion } from './useReducedMotion'
import type { useSheetAnimation } from './useSheetAnimation'

export type SheetPanelProps = PropsWithChildren<{
  /** called by the handle, a drag down and a press on the backdrop */
  onClose: () => void
  /** accessible name of the handle, which is a button; without it, the handle only drags the sheet */
  closeLabel?: string
  /** accessible name of the backdrop; without it, a press there does nothing */
  backdropLabel?: string
  backdropColour?: string
  colour: string
  cornerRadius?: number
  /** size, colour and margins of the handle */
  handleStyle?: ViewStyle
  /** does not scroll with the content; drags the sheet, as the handle does */
  header?: ReactNode
  headerColour?: string
  drag?: DragOptions
  /** Set this only in wide windows: shows a centred card, at most this wide, which fades in. It has no handle and cannot be dragged. */
  cardWidth?: number
  style?: StyleProp<ViewStyle>
}>

/** From `useSheetAnimation`. Leave them out if the navigator animates the sheet: then only a drag moves it and fades the backdrop. */
type Motion = Partial<Omit<ReturnType<typeof useSheetAnimation>, 'mounted'>> & { visible?: boolean }

/** A sheet at the bottom of its parent, over the parent's other content. */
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
  const { dragAnim, isDragging, panHandlers } = useDragToClose(visible, onClose, drag)
  const isReduced = useReducedMotion()
  const backdropOpacity = dragAnim.interpolate({ inputRange: [0, height], outputRange: [1, 0], extrapolate: 'clamp' })
  const sheetStyle = {
    borderTopLeftRadius: cornerRadius,
    borderTopRightRadius: cornerRadius,
    opacity: (isReduced && fadeAnim) || 1,
    transform: [{ translateY: slideAnim ? Animated.add(slideAnim, dragAnim) : dragAnim }],
  }
  const handle = <View style={[styles.handle, handleStyle]} />
  const position = cardWidth ? [styles.card, { width: Math.min(cardWidth, width - 48), opacity: fadeAnim }] : sheetStyle
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: backdropColour, opacity: fadeAnim ?? backdropOpacity }]}>
        {backdropLabel && (
          <Pressable accessibilityRole="button" accessibilityLabel={backdropLabel} onPress={onClose} style={styles.backdrop} />
        )}
      </Animated.View>
      <Animated.View style={[styles.panel, { backgroundColor: colour }, position, style]}>
        {cardWidth ? (
          <View style={{ backgroundColor: headerColour }}>{header}</View>
        ) : (
          <View {...panHandlers} testID="sheet-handle" className="touch-none select-none" style={{ backgroundColor: headerColour }}>
            {closeLabel ? (
              <PressableScale
                accessibilityRole="button"
                accessibilityLabel={closeLabel}
                onPress={isDragging ? undefined : onClose}
                hitSlop={{ bottom: 19 }}
              >
                {handle}
              </PressableScale>
            ) : (
              handle
            )}
            {header}
          </View>
        )}
        {children}
      </Animated.View>
      {fadeAnim && <Animated.View style={[StyleSheet.absoluteFill, doubleTapShield(fadeAnim, height)]} />}
    </>
  )
}

/**
 * An invisible layer over a sheet that is opening. It catches the second press of a double tap, which was not meant for the sheet:
 * `Pressable` ignores it, but text fields and web pages would not. When the sheet is open (`progress` is 1), the layer moves above the
 * screen: a browser could scroll to a layer below it.
 */
const doubleTapShield = (progress: Animated.Value, height: number) => ({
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
