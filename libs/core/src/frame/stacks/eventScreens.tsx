import { filled } from '@core/brand/Icons'
import { ScreenHeaderTitle } from '@core/ui/ScreenHeaderTitle'
import type { EventWithSchedules } from '@events/EventWithSchedules'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { CalendarDotsIcon } from 'phosphor-react-native/src/icons/CalendarDots'
import { headerWithBack } from './headerWithBack'
import { lazyPages } from './lazyPages'
import type { StackHeaderColours } from './useStackHeaderColours'

export type EventListRoutes = { EventListScreen: undefined }
export type EventDetailRoutes = { EventDetailScreen: { event: EventWithSchedules } }

const { Screen } = createNativeStackNavigator<EventListRoutes & EventDetailRoutes>()

const FilledCalendar = filled(CalendarDotsIcon)

export const eventListScreens = ({ colourPrimary, colourCanvas }: StackHeaderColours, hasBack: boolean) => (
  <Screen
    name="EventListScreen"
    component={lazyPages.EventList}
    options={headerWithBack(<ScreenHeaderTitle textId="Events" element="eventsTitle" Icon={FilledCalendar} iconColour={colourPrimary} />, {
      background: colourCanvas,
      chevron: colourPrimary,
      hasBack,
    })}
  />
)

export const eventDetailScreens = <Screen name="EventDetailScreen" component={lazyPages.EventDetail} />
