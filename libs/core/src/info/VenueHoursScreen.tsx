import { filled, type IconComponent } from '@core/brand/Icons'
import { useZuActivePalette } from '@core/brand/palettes'
import { useFirstColour } from '@core/brand/useLook'
import { useAppSelector } from '@core/state/store/store'
import { getUserLocale } from '@core/state/time/regionalSettings'
import { useTimedSelector } from '@core/state/time/useTimedSelector'
import { iconColourOn, isDarkSurface } from '@core/ui/iconColourOn'
import { openInMaps } from '@core/ui/navigation/openInMaps'
import { useFloatingTabBarBottomOffset } from '@core/ui/tabs/tabBarVisibility'
import { ZuText } from '@core/ui/ZuText'
import { selectVenueAddress } from '@core/venues/venueDetails'
import { gregorianFormat } from '@events/times/gregorianFormat'
import { getCanvasStepShade } from '@widgets/getCanvasStepShade'
import { PressableScale } from '@widgets/PressableScale'
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight'
import { MapTrifoldIcon } from 'phosphor-react-native/src/icons/MapTrifold'
import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { NoVenueHours } from './NoVenueHours'
import { VenueHoursRows } from './VenueHoursRows'
import { VenueWeeks } from './VenueWeeks'
import { selectDays, selectToday } from './venueHours'
import { getDateObjWithCurrentTime, type VenueDay } from './weekPages'

const FilledMap = filled(MapTrifoldIcon)

type VenueHoursScreenProps = { overrides?: { MapIcon?: IconComponent } }

/** The venue's opening hours for the next weeks, and its address. */
export function VenueHoursScreen({ overrides }: VenueHoursScreenProps) {
  const days = useAppSelector(selectDays)
  const address = useAppSelector(selectVenueAddress)
  // the screen may stay open past midnight
  const today = useTimedSelector(selectToday)
  const { bottomOffset } = useFloatingTabBarBottomOffset()
  return (
    <ScrollView className="flex-1 bg-canvas" contentContainerStyle={{ paddingBottom: bottomOffset + 16 }}>
      <SectionHeader textId="Hours" />
      {days?.length ? (
        // a new key selects today: after midnight, or when other days are loaded. A refresh with the same days keeps the selection
        <DaysWithHours key={`${today} ${days[0]?.date} ${days.length}`} days={days} today={today} />
      ) : (
        <View className="p-4">
          <NoVenueHours />
        </View>
      )}
      {address && <AddressSection address={address} MapIcon={overrides?.MapIcon ?? FilledMap} />}
    </ScrollView>
  )
}

const useBorder = () => useFirstColour('colourBorder', 'textSecondary', '#e5e7eb')

function SectionHeader({ textId }: { textId: string }) {
  const { canvas } = useZuActivePalette()
  const background = useFirstColour('colourMessageRead', getCanvasStepShade(canvas, 1))
  return (
    <View className="min-h-9 justify-center border-b px-4" style={{ backgroundColor: background, borderColor: useBorder() }}>
      <ZuText component="VenueHoursScreen" element="headerText" textId={textId} />
    </View>
  )
}

function DaysWithHours({ days, today }: { days: VenueDay[]; today: string }) {
  const tint = useFirstColour('colourPrimary', 'primary', '#111827')
  const [selectedDay, handleSelectDate] = useState(() =>
    Math.max(
      0,
      days.findIndex(({ date }) => date === today),
    ),
  )
  const { date = '', hours } = days[selectedDay] ?? {}
  const monthAndDay = gregorianFormat(getUserLocale(), { month: 'long', day: 'numeric' })
  const time = getDateObjWithCurrentTime(date)
  return (
    <>
      <ZuText
        component="VenueHoursScreen"
        element="dateText"
        text={time ? monthAndDay.format(time) : ''}
        style={{ marginTop: 4, padding: 16 }}
      />
      <VenueWeeks days={days} today={today} selectedDay={selectedDay} onSelectDay={handleSelectDate} />
      <View className="mt-5 gap-1 border-y px-4 py-2" style={{ borderColor: useBorder() }}>
        {hours ? <VenueHoursRows hours={hours} tintColour={tint} /> : <NoVenueHours />}
      </View>
    </>
  )
}

function AddressSection({ address, MapIcon }: { address: string; MapIcon: IconComponent }) {
  const mapColour = useFirstColour('colourSecondary', 'secondary', '#6b7280') as string
  const { link, canvas, textPrimary } = useZuActivePalette()
  // check the contrast only on dark backgrounds: on light ones, brands may choose a pale icon
  const iconColour = isDarkSurface(canvas) ? iconColourOn(canvas, mapColour, textPrimary) : mapColour
  const onPressGetDirections = () => openInMaps({ address })
  return (
    <>
      <SectionHeader textId="Address" />
      <View className="min-h-12 flex-row items-center gap-2 px-4 pt-2">
        <MapIcon width={24} height={24} color={iconColour} />
        <ZuText component="VenueHours" element="labelText" text={address} style={{ flex: 1 }} />
      </View>
      <PressableScale
        accessibilityRole="link"
        onPress={onPressGetDirections}
        className="ml-10 min-h-11 flex-row items-center gap-2 self-start pr-4"
      >
        <ZuText component="VenueHoursScreen" element="getDirectionsText" textId="GetDirections" />
        <CaretRightIcon size={16} weight="bold" color={link} />
      </PressableScale>
    </>
  )
}
