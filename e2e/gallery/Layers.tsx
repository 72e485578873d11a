/*
 * Shows a row of buttons and the layers that they open. One state value holds the name of the open
 * layer, and each layer compares it with its own name to decide whether it is visible. Every layer
 * gets the same function for closing, which clears that name, so a layer disappears only once it
 * or a button in it has called this function.
 */
import { useZuActivePalette } from '@core/brand/palettes'
import { body1, body2, h4 } from '@core/brand/typeScale'
import { useEventLook } from '@core/events/useEventLook'
import DialogToast from '@core/ui/DialogToast'
import PrimaryButton from '@core/ui/PrimaryButton'
import Toast from '@core/ui/Toast'
import { EventDetailModal } from '@events/dialog/EventDetailModal'
import { PressableScale } from '@widgets/PressableScale'
import { Sheet } from '@widgets/Sheet'
import { TextInput } from '@widgets/TextInput'
import { SignOut } from 'phosphor-react-native/src/icons/SignOut'
import { useState } from 'react'
import { Text, View } from 'react-native'
import { parade } from './parade'

/** Everything that opens above a screen, each with a button that opens it. */
export function Layers() {
  const { canvas, tertiary, textPrimary } = useZuActivePalette()
  // A single name instead of one flag per layer means that two layers are never open together. If
  // "Toast" is open and "Dialog" is pressed, the value changes from "Toast" to "Dialog", which
  // hides the toast in the same render.
  const [open, setOpen] = useState<string>()
  const close = () => setOpen(undefined)
  // The strings in the list are button label, key and state value at once, and the browser test
  // finds the buttons by them. A new layer needs the same string in the list and in its own
  // comparison. The event layer has no flag for visibility: it is open while it has an event. Its
  // look comes from a hook called within the markup, which works because that line runs on every
  // render; it must not move behind a condition.
  return (
    <>
      <View className="flex-row gap-2 p-4">
        {['Sheet', 'Dialog', 'Event', 'Toast'].map((layer) => (
          <PressableScale
            key={layer}
            accessibilityRole="button"
            className="flex-1 h-12 items-center justify-center rounded-xl border border-textPrimary"
            onPress={() => setOpen(layer)}
          >
            <Text className={`${body1} text-textPrimary`}>{layer}</Text>
          </PressableScale>
        ))}
      </View>

      <Sheet
        visible={open === 'Sheet'}
        onClose={close}
        closeLabel="Close sheet"
        label="Filter"
        colour={canvas}
        headerColour={tertiary}
        handleStyle={{ backgroundColor: 'rgba(255, 255, 255, 0.4)' }}
        header={<Text className={`${h4} px-4 pt-1 pb-3 text-white`}>Filter</Text>}
      >
        <View className="p-4 gap-3">
          <Text className={`${body2} text-textSecondary`}>Only what fits is shown.</Text>
          <TextInput aria-label="Name" className={`${body1} h-12 rounded-xl border border-g3 px-4 text-textPrimary`} />
        </View>
        <View>
          <PrimaryButton buttonLabel="Show 12 results" onClick={close} />
        </View>
      </Sheet>
      <DialogToast
        visible={open === 'Dialog'}
        onHide={close}
        icon={<SignOut size={24} color={textPrimary} />}
        title="Are you sure?"
        message="Logging out will limit access to some features. You can log back in anytime."
        actions={[
          { label: 'Cancel', onPress: () => {}, variant: 'cancel' },
          { label: 'Log out', onPress: () => {}, variant: 'confirm' },
        ]}
      />
      <EventDetailModal {...useEventLook()} event={open === 'Event' ? parade : undefined} onClose={close} />
      <Toast visible={open === 'Toast'} onHide={close} message="Photo uploaded" />
    </>
  )
}
