import { useZuActivePalette } from '@core/brand/palettes'
import { ZuText } from '@core/ui/ZuText'
import { ModalLayer } from '@widgets/ModalLayer'
import { useReducedMotion } from '@widgets/useReducedMotion'
import { useState } from 'react'
import { ScrollView, useWindowDimensions, View } from 'react-native'
import { CheckboxList, choicesOf, selected } from './CheckboxList'
import { QueueButton } from './QueueButton'
import type { TandriAction, TandriChoice } from './tandriResources'

type ReplaceReservationsModalProps = {
  action: TandriAction
  submitting: boolean
  onConfirm: (tickedChoices: TandriChoice[]) => void
  onCancel: () => void
}

/** The texts use the styles of the reservation screen: "attractionName" for titles, and "waitTime" for small text. */
const component = 'FastTrackReservation'

/** Asks which existing reservations the new one should replace. */
export function ReplaceReservationsModal({ action, submitting, onConfirm, onCancel }: ReplaceReservationsModalProps) {
  const { height } = useWindowDimensions()
  const { primary } = useZuActivePalette()
  // the service may reply with another `action`: its checkboxes start unticked
  const [ticks, setTicks] = useState<{ action?: TandriAction; keys: string[] }>({ keys: [] })
  const tickedKeys = ticks.action === action ? ticks.keys : []
  const choices = choicesOf(action, 'replace_reservations')
  const tickedChoices = selected(choices, tickedKeys)
  return (
    <ModalLayer label={action.title} onClose={() => !submitting && onCancel()} fadesIn={!useReducedMotion()}>
      <View className="flex-1 justify-center bg-black/50 px-5">
        <View className="w-full max-w-md gap-4 self-center rounded-[20px] bg-white p-5" style={{ maxHeight: height * 0.8 }}>
          <View className="gap-1">
            {action.title && <ZuText component={component} element="attractionName" text={action.title} />}
            {action.description && <ZuText component={component} element="waitTime" text={action.description} />}
          </View>
          <ScrollView className="shrink grow-0" style={{ maxHeight: 280 }} contentContainerClassName="gap-3">
            <CheckboxList
              component={component}
              label="guestLabel"
              // "guestLabel" is a small style for labels above a field; a choice needs larger text
              labelStyle={{ fontSize: 16, lineHeight: 24, color: '#000000' }}
              description="waitTime"
              choices={choices}
              tickedKeys={tickedKeys}
              onChange={(keys) => setTicks({ action, keys })}
              disabled={submitting}
            />
          </ScrollView>
          <View className="gap-3">
            <QueueButton
              component={component}
              element="buttonText"
              label={action.submit ?? 'Replace reservations'}
              disabled={!tickedChoices.length}
              busy={submitting}
              onPress={() => onConfirm(tickedChoices)}
            />
            <QueueButton
              component={component}
              element="extraButtonText"
              label={action.cancel ?? 'Cancel'}
              outline={primary}
              disabled={submitting}
              onPress={onCancel}
            />
          </View>
        </View>
      </View>
    </ModalLayer>
  )
}
