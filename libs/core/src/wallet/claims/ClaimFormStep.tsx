import { selectAppUserId } from '@core/state/store/app'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import PrimaryButton from '@core/ui/PrimaryButton'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { useEffect, useRef, useState } from 'react'
import { Keyboard, View } from 'react-native'
import { ClaimField } from './ClaimField'
import { ClaimFrame, type ClaimStepProps } from './ClaimStep'
import type { ClaimForm } from './claimForms'
import { claimTickets } from './claimTickets'

type ClaimFormStepProps = ClaimStepProps & { form: ClaimForm; initialValue?: string }

/** Sends the input without validation: only the service knows which codes are valid. */
export function ClaimFormStep({ form, initialValue = '', ...step }: ClaimFormStepProps) {
  const dispatch = useAppDispatcher()
  const appUserId = useAppSelector(selectAppUserId)
  const [values, setValues] = useState(form.fields.map((_, index) => (index ? '' : initialValue)))
  // false once the form has closed: when the response arrives, the guest may already be using another one
  const isWaitingForClaim = useRef(false)
  useEffect(
    () => () => {
      isWaitingForClaim.current = false
    },
    [],
  )

  function add() {
    Keyboard.dismiss()
    isWaitingForClaim.current = true
    claimTickets(dispatch, form.claim(values, appUserId), () => {
      if (isWaitingForClaim.current) step.onClose(values[0])
      isWaitingForClaim.current = false
    })
  }

  const text = (element: string, textId: string) => (
    <ZuText component="AddTicketsAndVouchersModal" element={element} textId={textId} on={step.colours.background} />
  )
  const footer = (
    <View className="pb-2">
      <PrimaryButton buttonLabelId="Add" onClick={add} backgroundColour="transparent" />
      <PressableScale
        accessibilityRole="button"
        onPress={step.onBack ?? (() => step.onClose())}
        className="-mt-2 min-h-[50px] items-center justify-center"
      >
        <ZuText component="PreferencesModal" element="cancelButton" textId="Cancel" on={step.colours.background} />
      </PressableScale>
    </View>
  )
  return (
    <ClaimFrame {...step} titleId={form.titleId} footer={footer}>
      <View className="gap-1">
        {text(form.heading.element, form.heading.textId)}
        {text(form.text.element, form.text.textId)}
      </View>
      {form.fields.map((field, index) => (
        <ClaimField
          key={field.textId}
          {...field}
          value={values[index] ?? ''}
          onChange={(value) => setValues(values.map((other, otherIndex) => (otherIndex === index ? value : other)))}
          colours={step.colours}
        />
      ))}
      {form.noteId && text('subText', form.noteId)}
    </ClaimFrame>
  )
}
