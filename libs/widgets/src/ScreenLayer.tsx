import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

export type ScreenLayerProps = PropsWithChildren<{
  /** what a screen reader calls it in a browser; a phone would read it as one more text */
  label: string
  /** asked by the Escape key and a screen reader's own gesture */
  onClose: () => void
  /** what fades out is no longer there for the guest */
  isLeaving: boolean
}>

/**
 * A layer over one screen, below what the app draws over that. The way back leads out of the screen and does not close it, and whoever
 * draws it keeps the rest of the screen out of reach.
 */
export const ScreenLayer = ({ onClose, children }: ScreenLayerProps) => (
  <View accessibilityViewIsModal onAccessibilityEscape={onClose} style={styles.layer}>
    {children}
  </View>
)

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 1 } })
