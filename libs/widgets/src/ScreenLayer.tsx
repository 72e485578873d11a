import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

export type ScreenLayerProps = PropsWithChildren<{
  /** accessible name in a browser; phones would read it as additional text */
  label: string
  /** called by the Escape key and the screen reader's dismiss gesture */
  onClose: () => void
  /** set this during the closing animation: browsers then ignore input to the layer */
  isLeaving: boolean
}>

/**
 * A layer over a single screen, below the app's own layers. Back navigation leaves the screen instead of closing the layer. The caller has
 * to make the rest of the screen inert.
 */
export const ScreenLayer = ({ onClose, children }: ScreenLayerProps) => (
  <View accessibilityViewIsModal onAccessibilityEscape={onClose} style={styles.layer}>
    {children}
  </View>
)

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 1 } })
