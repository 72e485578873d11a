import { useZuActivePalette } from '@core/brand/palettes'
import { useResolveText } from '@core/brand/texts'
import { useFirstColour } from '@core/brand/useLook'
import { animateTo } from '@widgets/animateTo'
import { ModalLayer } from '@widgets/ModalLayer'
import { PressableScale } from '@widgets/PressableScale'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { X } from 'phosphor-react-native/src/icons/X'
import { type ReactNode, useEffect, useState } from 'react'
import { Animated, ScrollView, View } from 'react-native'
import { ZuText } from './ZuText'

export type DialogAction = { label: string; onPress: () => void; variant?: 'confirm' | 'cancel' }

type DialogToastProps = {
  message: string
  visible: boolean
  /** called by the close button, by back navigation and after each action; the caller then sets `visible` to false */
  onHide: () => void
  /** from left to right */
  actions: DialogAction[]
  title?: string
  icon?: ReactNode
}

/** A modal dialog, despite its name: the guest has to answer or close it first. */
export default function DialogToast({ message, visible, onHide, actions, title, icon }: DialogToastProps) {
  const { canvas, textSecondary } = useZuActivePalette()
  const resolveText = useResolveText()
  const isReduced = useReducedMotion()
  const [opacity] = useState(() => new Animated.Value(0))
  useEffect(() => {
    animateTo(opacity, visible ? 1 : 0, isReduced ? 150 : 300).start()
  }, [visible, isReduced, opacity])
  if (!visible) return null

  return (
    <ModalLayer label={title ?? message} onClose={onHide} fadesIn={!isReduced}>
      <View className="absolute inset-0 bg-gray-900 opacity-50" />
      <Animated.View style={{ flex: 1, opacity }}>
        <View className="flex-1 justify-center items-center p-5">
          <View className="rounded-2xl max-w-md w-full max-h-full shadow-xl" style={{ backgroundColor: canvas }}>
            {/* with a large font size the content may be taller than the screen */}
            <ScrollView style={{ flexGrow: 0, flexShrink: 1 }} contentContainerStyle={{ padding: 20 }}>
              <View className="flex-row items-start mb-6 pr-8">
                {icon && <View className="mr-2">{icon}</View>}
                {title && <ZuText accessibilityRole="header" component="DialogToast" element="title" text={title} />}
              </View>
              <PressableScale
                accessibilityRole="button"
                accessibilityLabel={resolveText('Close')}
                testID="dialog-toast-close"
                hitSlop={10}
                className="absolute top-4 right-4 p-1 z-10"
                onPress={onHide}
              >
                <X size={22} weight="bold" color={textSecondary} />
              </PressableScale>
              <ZuText component="DialogToast" element="message" text={message} style={{ textAlign: 'center' }} />
              <View className="flex-row flex-wrap gap-y-2 mt-6">
                {actions.map((action) => (
                  <ActionButton key={action.label} {...action} onHide={onHide} />
                ))}
              </View>
            </ScrollView>
          </View>
        </View>
      </Animated.View>
    </ModalLayer>
  )
}

function ActionButton({ label, onPress, variant = 'confirm', onHide }: DialogAction & { onHide: () => void }) {
  const cancelBorder = useFirstColour('colourDialogCancelBorder')
  const border = variant !== 'confirm' && cancelBorder ? { borderWidth: 1, borderColor: cancelBorder } : undefined
  return (
    <PressableScale
      accessibilityRole="button"
      className={`grow min-w-[45%] max-w-full rounded-xl px-2 py-4 justify-center items-center mx-1 ${variant === 'confirm' ? 'bg-primary' : 'bg-transparent'}`}
      style={border}
      onPress={() => {
        onPress()
        onHide()
      }}
    >
      <ZuText component="DialogToast" element={variant} text={label} style={{ textAlign: 'center' }} />
    </PressableScale>
  )
}
