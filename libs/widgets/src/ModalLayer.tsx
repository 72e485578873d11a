import type { PropsWithChildren } from 'react'
import { KeyboardAvoidingView, Modal } from 'react-native'

export type ModalLayerProps = PropsWithChildren<{
  /** what a screen reader calls it */
  label?: string
  /** asked by the back button, the Escape key and a screen reader's own gesture; the layer stays until the caller takes it away */
  onClose: () => void
  /** all of it, by itself, as it comes */
  fadesIn?: boolean
  /** what fades out is no longer there for the guest: the next step back is one of the screen below */
  isLeaving?: boolean
  /** it may lie on its side where the phone does */
  turns?: boolean
}>

/** A clear layer over everything, which keeps the focus and stands above the keyboard. */
export const ModalLayer = ({ label, onClose, fadesIn = false, turns = false, children }: ModalLayerProps) => (
  <Modal
    transparent
    statusBarTranslucent
    navigationBarTranslucent
    animationType={fadesIn ? 'fade' : 'none'}
    supportedOrientations={turns ? ['portrait', 'landscape'] : undefined}
    onRequestClose={onClose}
  >
    <KeyboardAvoidingView behavior="padding" style={{ flex: 1 }} accessibilityLabel={label} onAccessibilityEscape={onClose}>
      {children}
    </KeyboardAvoidingView>
  </Modal>
)
