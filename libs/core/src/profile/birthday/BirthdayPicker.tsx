import { useResolveText } from '@core/brand/texts'
import { useLook } from '@core/brand/useLook'
import { isDayBeforeMonth } from '@core/state/time/localTime'
import { iconColourOn, textColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { PressableScale } from '@widgets/PressableScale'
import { Sheet } from '@widgets/Sheet'
import { CaretDownIcon } from 'phosphor-react-native/src/icons/CaretDown'
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { daysInMonth, daysOf, MONTHS } from './birthdayDates'
import { birthdayModalColours, birthdayModalVariants } from './birthdayModalLook'

type BirthdayPickerProps = {
  /** two digits each */
  month: string
  day: string
  /** also called when the guest selects the current value */
  onMonthChange: (month: string) => void
  onDayChange: (day: string) => void
  fieldLabelTextId?: string
  /** disables the fields during a save: later changes would be lost */
  isDisabled?: boolean
}

type Part = 'month' | 'day'

/** Picks a month and a day, without the year. */
export function BirthdayPicker({ month, day, onMonthChange, onDayChange, fieldLabelTextId, isDisabled }: BirthdayPickerProps) {
  const { colours, classes } = useLook({}, birthdayModalColours, birthdayModalVariants)
  const { sheetBackground: surface = '#FFFFFF', chevron = '#000000' } = colours
  const [order] = useState<Part[]>(() => (isDayBeforeMonth() ? ['day', 'month'] : ['month', 'day']))
  const [openPart, setOpenPart] = useState<Part>()
  // keeps the list visible while the sheet closes
  const [listedPart, setListedPart] = useState<Part>('month')
  const resolveText = useResolveText()

  const parts = {
    month: { value: month, choices: MONTHS },
    day: { value: day, choices: daysOf(month) },
  }
  const textOf = (part: Part) => parts[part].choices.find(({ value }) => value === parts[part].value)?.label ?? ''

  function toggle(part: Part) {
    setListedPart(part)
    setOpenPart(openPart === part ? undefined : part)
  }
  function choose(value: string) {
    if (listedPart === 'day') onDayChange(value)
    else {
      onMonthChange(value)
      const lastDay = daysInMonth(Number(value))
      if (Number(day) > lastDay) onDayChange(String(lastDay))
    }
    setOpenPart(undefined)
  }
  return (
    <View className={classes.fieldRow()}>
      {order.map((part, index) => (
        <PressableScale
          key={part}
          accessibilityRole="button"
          accessibilityLabel={`${part === 'month' ? 'Month' : 'Day'}, ${textOf(part)}`}
          disabled={isDisabled}
          onPress={() => toggle(part)}
          className={classes.field(index ? classes.fieldSpacer() : '')}
          style={{ borderColor: colours.border }}
        >
          <View className="shrink">
            {index === 0 && fieldLabelTextId && <ZuText component="BirthdayModal" element="fieldLabel" textId={fieldLabelTextId} />}
            <ZuText component="BirthdayModal" element="fieldText" text={textOf(part)} numberOfLines={1} />
          </View>
          <CaretDownIcon size={16} weight="bold" color={iconColourOn(surface, chevron)} />
        </PressableScale>
      ))}
      <Sheet
        visible={openPart !== undefined}
        onClose={() => setOpenPart(undefined)}
        label={listedPart === 'month' ? 'Month' : 'Day'}
        closeLabel={resolveText('Close')}
        colour={surface}
      >
        <View className={classes.sheetDoneRow()}>
          <PressableScale accessibilityRole="button" onPress={() => setOpenPart(undefined)} className="h-11 justify-center px-2">
            <ZuText component="BirthdayModal" element="secondaryButtonText" textId="Done" />
          </PressableScale>
        </View>
        <ChoiceList {...parts[listedPart]} part={listedPart} colours={colours} onChoose={choose} />
      </Sheet>
    </View>
  )
}

const rowHeight = 52

type ChoiceListProps = {
  part: Part
  value: string
  choices: { value: string; label: string }[]
  colours: Partial<Record<'sheetBackground' | 'pickerText' | 'pickerSelectedBackground', string>>
  onChoose: (value: string) => void
}

/** Shows six rows at a time, initially scrolled to the selected one. */
function ChoiceList({ part, value, choices, colours, onChoose }: ChoiceListProps) {
  const { sheetBackground = '#FFFFFF', pickerSelectedBackground = sheetBackground, pickerText = '#000000' } = colours
  const selectedIndex = Math.max(
    0,
    choices.findIndex((choice) => choice.value === value),
  )
  return (
    <ScrollView
      // a browser ignores `contentOffset`
      ref={(list) => list?.scrollTo({ y: selectedIndex * rowHeight, animated: false })}
      contentOffset={{ x: 0, y: selectedIndex * rowHeight }}
      style={{ height: Math.min(choices.length, 6) * rowHeight, flexGrow: 0 }}
    >
      {choices.map((choice) => {
        const isSelected = choice.value === value
        const surface = isSelected ? pickerSelectedBackground : sheetBackground
        return (
          <PressableScale
            key={choice.value}
            testID={`birthday-${part}-option-${choice.value}`}
            accessibilityRole="button"
            accessibilityLabel={choice.label}
            aria-selected={isSelected}
            onPress={() => onChoose(choice.value)}
            className="justify-center px-4"
            style={{ height: rowHeight, backgroundColor: surface }}
          >
            <ZuText
              component="BirthdayModal"
              element="fieldText"
              text={choice.label}
              style={{ color: textColourOn(surface, pickerText), fontWeight: isSelected ? '600' : '400' }}
            />
          </PressableScale>
        )
      })}
    </ScrollView>
  )
}
