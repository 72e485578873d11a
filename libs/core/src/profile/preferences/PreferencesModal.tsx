import type { IconComponent } from '@core/brand/Icons'
import { useResolveText } from '@core/brand/texts'
import { useFirstColour } from '@core/brand/useLook'
import DialogToast from '@core/ui/DialogToast'
import { useAsyncAction } from '@core/ui/useAsyncAction'
import { zuAlert } from '@core/ui/zuAlert'
import { useEffect, useEffectEvent, useState } from 'react'
import { SaveSheet } from '../SaveSheet'
import { useOpenToken } from '../useOpenToken'
import { PreferenceItemList } from './PreferenceItemList'
import { usePreferencesModalLogic } from './usePreferencesModalLogic'

type PreferencesModalProps = {
  titleId: string
  isVisible: boolean
  onClose: () => void
  PreferencesIcon?: IconComponent
  venueId?: string
}

/** The questionnaire in a sheet. */
export function PreferencesModal({ titleId, isVisible, onClose, PreferencesIcon, venueId }: PreferencesModalProps) {
  const sheet = useFirstColour('colourWhite', '#FFFFFF') as string
  const head = useFirstColour('colourPrimary', 'primary', '#2563EB') as string
  const line = useFirstColour('colourBorder', 'textSecondary', '#D1D5DB') as string
  const save = useFirstColour('colourHomeHeader', 'colourLink', 'link', 'colourPrimary', 'primary', '#111827') as string
  const { init, save: saveAnswers, ...questionnaire } = usePreferencesModalLogic()
  const resolveText = useResolveText()
  const [error, setError] = useState<'incomplete' | 'failed'>()

  const openToken = useOpenToken(isVisible)
  function showError(reason: 'incomplete' | 'failed') {
    if (openToken.current) setError(reason)
    else zuAlert('PreferencesSaveErrorTitle', 'PreferencesSaveErrorMessage')
  }
  const [, saveAndClose] = useAsyncAction(async () => {
    const tokenAtStart = openToken.current
    const outcome = await saveAnswers()
    if (outcome !== 'saved') showError(outcome)
    else if (openToken.current === tokenAtStart) onClose()
  })
  const loadQuestions = useEffectEvent(() => {
    // if reopened during a save, keep the answers that are being saved
    if (!questionnaire.isSaving) init()
  })
  useEffect(() => {
    if (isVisible) loadQuestions()
  }, [isVisible])

  const isFailed = error === 'failed'
  return (
    <SaveSheet
      saveTestID="preferences-save-button"
      visible={isVisible}
      onClose={onClose}
      titleId={titleId}
      Icon={PreferencesIcon}
      colours={{ sheet, head, line, save }}
      isBusy={questionnaire.isSaving}
      onSave={questionnaire.preferences.length ? saveAndClose : undefined}
    >
      <PreferenceItemList {...questionnaire} venueId={venueId} accentColour={head} />
      <DialogToast
        visible={error !== undefined}
        title={isFailed ? resolveText('PreferencesSaveErrorTitle') : 'Complete preferences'}
        message={isFailed ? resolveText('PreferencesSaveErrorMessage') : 'Please answer all the required questions (marked with *).'}
        onHide={() => setError(undefined)}
        actions={[{ label: 'OK', onPress() {} }]}
      />
    </SaveSheet>
  )
}
