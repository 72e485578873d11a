/*
 * Shows shared components side by side in the states that are hard to reach in the running app,
 * such as a busy button or an image that failed to load. Everything is set through fixed props and
 * the handlers do nothing, so the page looks the same on each visit apart from animation. Colours
 * come from the active palette and the event look, and so follow the brand.
 */
import { useZuActivePalette } from '@core/brand/palettes'
import { useEventLook } from '@core/events/useEventLook'
import { BirthdayPicker } from '@core/profile/birthday/BirthdayPicker'
import PrimaryButton from '@core/ui/PrimaryButton'
import { AddToCalendarPill } from '@events/calendar/AddToCalendarPill'
import { LimitedPaginatedDots } from '@widgets/LimitedPaginatedDots'
import { Loader } from '@widgets/Loader'
import { RemoteImage } from '@widgets/RemoteImage'
import { View } from 'react-native'
import balloon from '../../art/places/marivel/balloon.svg'
import { parade } from './parade'
import { Section } from './Section'

export function SharedComponents() {
  const { primary, highlight } = useZuActivePalette()
  const { colours } = useEventLook()
  // The image without a source stays in its loading state. The failing one has a data URL whose
  // content is no PNG, so it fails without a request and shows the fallback. The dots count from
  // zero: current 1 of 5 is labelled "Page 2 of 5". The second row has 12 pages, to show how a
  // long row is limited.
  return (
    <>
      <Section title="Button: ready, busy, inactive">
        <View className="-mx-4">
          <PrimaryButton buttonLabel="Save" />
          <PrimaryButton buttonLabel="Save" busy />
          <PrimaryButton buttonLabel="Save" inactive borderTop />
        </View>
      </Section>
      <Section title="Images: loaded, loading, failed">
        <View className="flex-row gap-3">
          <RemoteImage source={balloon} label="Balloon" className="w-[100px] h-[100px] rounded-2xl" />
          <RemoteImage className="w-[100px] h-[100px] rounded-2xl" />
          <RemoteImage source="data:image/png,none" fallback={balloon} className="w-[100px] h-[100px] rounded-full" />
          <RemoteImage className="w-6 h-6 rounded-full" />
        </View>
      </Section>
      <Section title="Calendar button">
        <View className="items-end">
          <AddToCalendarPill event={parade} buttonBg={colours.secondary} buttonFg={colours.canvas} pillFg={colours.primaryText} />
        </View>
      </Section>
      <Section title="Birthday">
        <BirthdayPicker month="04" day="30" onMonthChange={() => {}} onDayChange={() => {}} fieldLabelTextId="AddYourBirthday" />
      </Section>
      <Section title="Page dots, spinner">
        <View className="flex-row items-center justify-between">
          <LimitedPaginatedDots count={5} current={1} colour={highlight} label="Page 2 of 5" />
          <LimitedPaginatedDots count={12} current={6} colour={primary} />
          <Loader colour={primary} label="Loading" />
        </View>
      </Section>
    </>
  )
}
