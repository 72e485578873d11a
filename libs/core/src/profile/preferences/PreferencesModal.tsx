import type { IconComponent } from '@core/brand/Icons'
import { useResolveText } from '@core/brand/texts'
import { useFirstColour } from '@core/brand/useLook'
import DialogToast from '@core/ui/DialogToast'
import { useOneAtATime } from '@core/ui/useOneAtATime'
import { useEffect, useEffectEvent, useState } from 'react'
import { SaveSheet } from '../SaveSheet'
import { PreferenceItemList } from './PreferenceItemList'
import { usePreferencesModalLogic } from './usePreferencesModalLogic'

type PreferencesModalProps = {
  titleId: string
  isVisible: boolean
  onClose: () => void
  PreferencesIcon?: IconComponent
  venueId?: string
}

/** The questionnaire in a sheet of its own. */
export function PreferencesModal({ titleId, isVisible, onClose, PreferencesIcon, venueId }: PreferencesModalProps) {
  const sheet = useFirstColour('colourWhite', '#FFFFFF') as string
  const head = useFirstColour('colourPrimary', 'primary', '#2563EB') as string
  const line = useFirstColour('colourBorder', 'textSecondary', '#D1D5DB') as string
  const save = useFirstColour('colourHomeHeader', 'colourLink', 'link', 'colourPrimary', 'primary', '#111827') as string
  const { init, save: saveAnswers, ...questionnaire } = usePreferencesModalLogic()
  const resolveText = useResolveText()
  const [complaint, setComplaint] = useState<'incomplete' | 'failed'>()

  const read = useEffectEvent(init)
  useEffect(() => {
    if (isVisible) read()
  }, [isVisible])

  const [isSaving, saveAndClose] = useOneAtATime(async () => {
    const outcome = await saveAnswers()
    if (outcome !== 'saved') return setComplaint(outcome)
    onClose()
  })
  const isFailed = complaint === 'failed'
  return (
    <SaveSheet
      saveTestID="preferences-save-button"
      visible={isVisible}
      onClose={onClose}
      titleId={titleId}
      Icon={PreferencesIcon}
      colours={{ sheet, head, line, save }}
      isBusy={isSaving}
      onSave={questionnaire.preferences.length ? saveAndClose : undefined}
    >
      <PreferenceItemList {...questionnaire} venueId={venueId} accentColour={head} />
      <DialogToast
        visible={complaint !== undefined}
        title={isFailed ? resolveText('UnexpectedErrorTitle') : 'Complete preferences'}
        message={isFailed ? resolveText('UnexpectedErrorMessage') : 'Please answer all the required questions (marked with *).'}
        onHide={() => setComplaint(undefined)}
        actions={[{ label: 'OK', onPress() {} }]}
      />
    </SaveSheet>
  )
}
