import { filled } from '@core/brand/Icons'
import { ScreenHeaderTitle } from '@core/ui/ScreenHeaderTitle'
import type { EventWithSchedules } from '@events/EventWithSchedules'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { CalendarDotsIcon } from 'phosphor-react-native/src/icons/CalendarDots'
import { backBar } from './backBar'
import { laterPages } from './laterPages'
import type { StackHeaderColours } from './useStackHeaderColours'

export type EventListRoutes = { EventListScreen: undefined }
export type EventDetailRoutes = { EventDetailScreen: { event: EventWithSchedules } }

const { Screen } = createNativeStackNavigator<EventListRoutes & EventDetailRoutes>()

const FilledCalendar = filled(CalendarDotsIcon)

export const eventListScreens = ({ colourPrimary, colourCanvas }: StackHeaderColours, hasBack: boolean) => (
  <Screen
    name="EventListScreen"
    component={laterPages.EventList}
    options={backBar(<ScreenHeaderTitle textId="Events" element="eventsTitle" Icon={FilledCalendar} iconColour={colourPrimary} />, {
      background: colourCanvas,
      chevron: colourPrimary,
      hasBack,
    })}
  />
)

export const eventDetailScreens = <Screen name="EventDetailScreen" component={laterPages.EventDetail} />
