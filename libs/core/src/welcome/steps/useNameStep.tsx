import { useZuComponents } from '@core/brand/components'
import { lazyCore } from '@core/brand/coreComponents'
import { BirthdayPicker } from '@core/profile/birthday/BirthdayPicker'
import { birthdayGiven, sendBirthdayAsync } from '@core/state/guest/birthday'
import { selectBirthdayTag } from '@core/state/guest/userPreferences'
import { saveUserName } from '@core/state/session/accountProfile'
import { useAppSelector, useAppStore } from '@core/state/store/store'
import { ZuText } from '@core/ui/ZuText'
import { ZuTextInput } from '@core/ui/ZuTextInput'
import { useRef, useState } from 'react'
import { type ImageSourcePropType, View } from 'react-native'
import defaultImage from '../../../assets/onboarding/onboarding_name.webp'
import type { OnboardingStep } from '../onboardingStep'

// bundled with this step: the chunk with all components may load later, and the field would appear after its title
lazyCore.provide({ ZuTextInput })

/** Asks for the guest's name and birthday. */
export function useNameStep(imagePath: ImageSourcePropType = defaultImage): OnboardingStep {
  const store = useAppStore()
  const hasBirthday = useAppSelector(selectBirthdayTag) !== undefined
  const ZuTextInput = useZuComponents('ZuTextInput')
  const [month, setMonth] = useState('01')
  const [day, setDay] = useState('01')
  // the picker starts at 1 January: save that only if the guest has chosen it
  const hasChosenBirthday = useRef(false)
  const markChosen = (set: (value: string) => void) => (value: string) => {
    hasChosenBirthday.current = true
    set(value)
  }
  const content = (value: string, setValue: (value: string) => void) => (
    // close to the text above, so that the phone's keyboard does not cover the field
    <View className="-mt-1 gap-4 px-4 pb-4">
      {ZuTextInput && (
        <ZuTextInput
          value={value}
          setValue={setValue}
          placeholderId="OnboardingNamePlaceholder"
          keyboard={{ autoCapitalize: 'words', autoComplete: 'given-name', autoCorrect: false, returnKeyType: 'done', maxLength: 100 }}
        />
      )}
      {!hasBirthday && (
        <>
          <ZuText component="Onboarding" element="birthdayDisclaimer" textId="BirthdayPrivacyDisclaimer" />
          <BirthdayPicker
            month={month}
            day={day}
            onMonthChange={markChosen(setMonth)}
            onDayChange={markChosen(setDay)}
            fieldLabelTextId="AddYourBirthday"
          />
        </>
      )}
    </View>
  )
  return {
    titleId: 'OnboardingName',
    descriptionId: 'OnboardingNameDescription',
    imagePath,
    OnboardingComponent: content,
    buttonText: 'Continue',
    buttonInactive: true,
    async onContinue(name = '') {
      saveUserName(store, name)
      // the guest may have signed in meanwhile to an account that has a birthday
      if (!hasChosenBirthday.current || selectBirthdayTag(store.getState())) return
      store.dispatch(birthdayGiven(`${month}-${day}`))
      // not awaited: the next step should show immediately
      store.dispatch(sendBirthdayAsync())
    },
  }
}
