import { type Layer, openModal, setModalLeaving } from '@device/modalQueue'
import { createContext, type PropsWithChildren, useContext, useLayoutEffect, useState } from 'react'
import { Animated, KeyboardAvoidingView, Modal } from 'react-native'
import { useFade } from './useFade'

export type ModalLayerProps = PropsWithChildren<{
  /** what a screen reader calls it */
  label?: string
  /** asked by the back button, the Escape key and a screen reader's own gesture; the layer stays until the caller takes it away */
  onClose: () => void
  /** the layer fades in as a whole when it opens; without it the caller moves what stands in it */
  fadesIn?: boolean
  /** the layer is fading out, and is no longer there for the guest: his next step back is one of the screen below */
  isLeaving?: boolean
  /** it may lie on its side where the phone does */
  canRotate?: boolean
  /** Called on phones, once a field that takes the focus gets the keyboard. Browsers show one only at the press: use `autoFocus` there. */
  onShown?: () => void
}>

const Around = createContext<{ layer?: Layer; isLeaving?: boolean }>({})

/** A clear layer over everything, which keeps the focus and stands above the keyboard. */
export function ModalLayer({ label, onClose, fadesIn = false, isLeaving = false, canRotate = false, onShown, children }: ModalLayerProps) {
  const around = useContext(Around)
  const { layer, isOpen } = useLayer(around.layer, isLeaving)
  // an iPhone that is told to close two in one breath keeps the outer one
  if (!isOpen || around.isLeaving) return null
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      // the phone's own motion would go on when the layer has gone for us
      animationType="none"
      supportedOrientations={canRotate ? ['portrait', 'landscape'] : undefined}
      onRequestClose={onClose}
      // Android's window can be seen a little before it has the focus, without which there is no keyboard
      onShow={onShown && (() => void setTimeout(onShown, 100))}
    >
      <Around value={{ layer, isLeaving }}>
        <KeyboardAvoidingView behavior="padding" style={{ flex: 1 }} accessibilityLabel={label} onAccessibilityEscape={onClose}>
          {fadesIn ? <FadingIn>{children}</FadingIn> : children}
        </KeyboardAvoidingView>
      </Around>
    </Modal>
  )
}

function useLayer(around: Layer | undefined, isLeaving: boolean) {
  const [layer] = useState<Layer>(() => ({ around, isLeaving }))
  const [isOpen, setOpen] = useState(false)
  useLayoutEffect(() => openModal(layer, () => setOpen(true)), [layer])
  useLayoutEffect(() => setModalLeaving(layer, isLeaving), [layer, isLeaving])
  return { layer, isOpen }
}

function FadingIn({ children }: PropsWithChildren) {
  const { opacity } = useFade(true, { inMs: 300 })
  return <Animated.View style={{ flex: 1, opacity }}>{children}</Animated.View>
}
