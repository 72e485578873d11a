import { type Layer, openModal, setModalClosing } from '@device/modalQueue'
import { createContext, type PropsWithChildren, useContext, useLayoutEffect, useState } from 'react'
import { Animated, KeyboardAvoidingView, Modal } from 'react-native'
import { useFade } from './useFade'

export type ModalLayerProps = PropsWithChildren<{
  /** accessible name */
  label?: string
  /** called by the back button, the Escape key and the screen reader's dismiss gesture; the layer stays until the caller removes it */
  onClose: () => void
  /** fades the whole layer in; leave it out if the caller animates the content */
  fadesIn?: boolean
  /**
   * Set this during the closing animation. In browsers, the layer then ignores input, and back navigation applies to the screen below. On
   * phones, layers inside this one disappear immediately. On iPhones, `afterModalsClosed` waits until it has closed.
   */
  isLeaving?: boolean
  /** for iOS: lets the layer rotate while `allowRotation` permits it */
  canRotate?: boolean
  /** Called on phones only, when the layer is ready for a field to take the focus and open the keyboard. In browsers use `autoFocus`. */
  onShown?: () => void
}>

const ParentLayer = createContext<{ layer?: Layer; isLeaving?: boolean }>({})

/** A transparent layer over the whole app. It traps the focus and stays above the keyboard. */
export function ModalLayer({ label, onClose, fadesIn = false, isLeaving = false, canRotate = false, onShown, children }: ModalLayerProps) {
  const parent = useContext(ParentLayer)
  const { layer, isOpen } = useLayer(parent.layer, isLeaving)
  // iOS keeps the outer modal on screen if two nested ones close at the same time: remove the inner one first
  if (!isOpen || parent.isLeaving) return null
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      // the native animation would continue after React has removed the layer
      animationType="none"
      supportedOrientations={canRotate ? ['portrait', 'landscape'] : undefined}
      onRequestClose={onClose}
      // Android shows the window slightly before it has focus, and opens no keyboard without focus
      onShow={onShown && (() => void setTimeout(onShown, 100))}
    >
      <ParentLayer value={{ layer, isLeaving }}>
        <KeyboardAvoidingView behavior="padding" style={{ flex: 1 }} accessibilityLabel={label} onAccessibilityEscape={onClose}>
          {fadesIn ? <FadeIn>{children}</FadeIn> : children}
        </KeyboardAvoidingView>
      </ParentLayer>
    </Modal>
  )
}

function useLayer(parent: Layer | undefined, isClosing: boolean) {
  const [layer] = useState<Layer>(() => ({ parent, isClosing }))
  const [isOpen, setOpen] = useState(false)
  useLayoutEffect(() => openModal(layer, () => setOpen(true)), [layer])
  useLayoutEffect(() => setModalClosing(layer, isClosing), [layer, isClosing])
  return { layer, isOpen }
}

function FadeIn({ children }: PropsWithChildren) {
  const { opacity } = useFade(true, { inMs: 300 })
  return <Animated.View style={{ flex: 1, opacity }}>{children}</Animated.View>
}
