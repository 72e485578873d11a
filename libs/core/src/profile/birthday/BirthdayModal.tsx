import type { IconComponent } from '@core/brand/Icons'
import { useResolveText } from '@core/brand/texts'
import { type LookProps, useLook } from '@core/brand/useLook'
import { saveBirthday } from '@core/state/guest/birthday'
import { selectBirthdayTag } from '@core/state/guest/userPreferences'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import DialogToast from '@core/ui/DialogToast'
import { iconColourOn } from '@core/ui/iconColourOn'
import { useAsyncAction } from '@core/ui/useAsyncAction'
import { ZuText } from '@core/ui/ZuText'
import { zuAlert } from '@core/ui/zuAlert'
import { PressableScale } from '@widgets/PressableScale'
import { Sheet } from '@widgets/Sheet'
import { XIcon } from 'phosphor-react-native/src/icons/X'
import { useState } from 'react'
import { View } from 'react-native'
import { useOpenToken } from '../useOpenToken'
import { BirthdayPicker } from './BirthdayPicker'
import { birthdayModalColours, birthdayModalVariants } from './birthdayModalLook'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    BirthdayModal: BirthdayModalProps
  }
}

type BirthdayModalProps = LookProps<typeof birthdayModalColours, typeof birthdayModalVariants> & {
  isVisible: boolean
  onClose: () => void
  BirthdayIcon?: IconComponent
}

const outcomes = {
  success: { title: 'BirthdaySavedTitle', message: 'BirthdaySavedMessage' },
  error: { title: 'BirthdaySaveErrorTitle', message: 'BirthdaySaveErrorMessage' },
}

/** Asks for the guest's birthday, to offer birthday perks. */
export function BirthdayModal({ isVisible, onClose, BirthdayIcon, ...look }: BirthdayModalProps) {
  const { colours, classes } = useLook(look, birthdayModalColours, birthdayModalVariants)
  const resolveText = useResolveText()
  const dispatch = useAppDispatcher()
  const unsent = useAppSelector((state) => state.birthday.unsent)
  const [storedMonth, storedDay] = (useAppSelector(selectBirthdayTag)?.tagValue ?? unsent)?.split('-') ?? []
  const [month, setMonth] = useState(storedMonth || '01')
  const [day, setDay] = useState(storedDay || '01')
  const [outcome, setOutcome] = useState<keyof typeof outcomes>()
  // while the dialog is hidden, its text does not matter
  const outcomeTexts = outcomes[outcome ?? 'success']
  const { sheetBackground: surface = '#FFFFFF', primaryButtonBackground: saveColour = '#FFFFFF', closeIcon = '#000000' } = colours

  const openToken = useOpenToken(isVisible)
  const [isSaving, saveAndShowOutcome] = useAsyncAction(async () => {
    const isSaved = await saveBirthday({ dispatch }, `${month}-${day}`).catch(() => false)
    if (openToken.current) setOutcome(isSaved ? 'success' : 'error')
    else if (!isSaved) zuAlert('BirthdaySaveErrorTitle', 'BirthdaySaveErrorMessage')
  })
  const text = (element: string, textId: string) => <ZuText component="BirthdayModal" element={element} textId={textId} />
  return (
    <Sheet
      visible={isVisible}
      onClose={onClose}
      label={resolveText('WhensYourBirthday')}
      closeLabel={resolveText('Close')}
      colour={surface}
    >
      <View className={classes.card()}>
        <View className={classes.header()}>
          <View className={classes.headerLeft()}>
            {BirthdayIcon && <BirthdayIcon width={24} height={24} color={colours.headerIcon} />}
            <View className={classes.headerTitleWrap()}>
              <ZuText accessibilityRole="header" component="BirthdayModal" element="headerTitle" textId="WhensYourBirthday" />
            </View>
          </View>
          <PressableScale accessibilityRole="button" accessibilityLabel={resolveText('Close')} hitSlop={12} onPress={onClose}>
            <XIcon size={20} weight="bold" color={iconColourOn(surface, closeIcon)} />
          </PressableScale>
        </View>
        <View className={classes.description()}>{text('descriptionText', 'SelectYourMonthAndDay')}</View>
        <View className="px-4">
          <BirthdayPicker month={month} day={day} onMonthChange={setMonth} onDayChange={setDay} isDisabled={isSaving} />
        </View>
        <View className={classes.bottomSection()}>
          <View className={classes.disclaimer()}>{text('disclaimerText', 'BirthdayPrivacyDisclaimer')}</View>
          <View className={classes.actions()}>
            <PressableScale
              accessibilityRole="button"
              disabled={isSaving}
              onPress={saveAndShowOutcome}
              className={classes.primaryButton()}
              style={{ backgroundColor: saveColour, opacity: isSaving ? 0.6 : 1 }}
            >
              <ZuText component="BirthdayModal" element="primaryButtonText" textId="UnlockBirthdayPerks" on={saveColour} />
            </PressableScale>
            <PressableScale accessibilityRole="button" onPress={onClose} className={classes.secondaryButton()}>
              {text('secondaryButtonText', 'MaybeLater')}
            </PressableScale>
          </View>
        </View>
      </View>
      <DialogToast
        visible={outcome !== undefined}
        title={resolveText(outcomeTexts.title)}
        message={resolveText(outcomeTexts.message)}
        onHide={() => setOutcome(undefined)}
        actions={[{ label: resolveText('BirthdayToastConfirm'), onPress: () => outcome === 'success' && onClose() }]}
      />
    </Sheet>
  )
}
