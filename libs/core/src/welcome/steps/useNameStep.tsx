import { useZuComponents } from '@core/brand/components'
import { lazyCore } from '@core/brand/coreComponents'
import { BirthdayPicker } from '@core/profile/birthday/BirthdayPicker'
import { birthdayGiven, sendBirthdayAsync } from '@core/state/guest/birthday'
import { selectBirthdayTag } from '@core/state/guest/userPreferences'
import { giveUserName } from '@core/state/session/accountProfile'
import { useAppSelector, useAppStore } from '@core/state/store/store'
import { ZuText } from '@core/ui/ZuText'
import { ZuTextInput } from '@core/ui/ZuTextInput'
import { useRef, useState } from 'react'
import { type ImageSourcePropType, View } from 'react-native'
import picture from '../../../assets/onboarding/onboarding_name.webp'
import type { OnboardingStep } from '../onboardingStep'

// the file with all components may arrive after the guest does: the field must not come later than its title
lazyCore.give({ ZuTextInput })

/** Who the guest is, and when one may congratulate him. */
export function useNameStep(imagePath: ImageSourcePropType = picture): OnboardingStep {
  const store = useAppStore()
  const hasBirthday = useAppSelector(selectBirthdayTag) !== undefined
  const ZuTextInput = useZuComponents('ZuTextInput')
  const [month, setMonth] = useState('01')
  const [day, setDay] = useState('01')
  // who leaves the picker alone was not born on New Year's Day
  const isChosen = useRef(false)
  const choose = (set: (value: string) => void) => (value: string) => {
    isChosen.current = true
    set(value)
  }
  const content = (value: string, setValue: (value: string) => void) => (
    // close to the text above, so that a phone's keyboard leaves the whole field in sight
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
            onMonthChange={choose(setMonth)}
            onDayChange={choose(setDay)}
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
      giveUserName(store, name)
      // the account of a guest who has signed in meanwhile may know it already
      if (!isChosen.current || selectBirthdayTag(store.getState())) return
      store.dispatch(birthdayGiven(`${month}-${day}`))
      // the guest does not wait for it
      store.dispatch(sendBirthdayAsync())
    },
  }
}
