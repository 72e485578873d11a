import { VenueHoursScreen } from '@core/info/VenueHoursScreen'
import type { Routes } from '@core/ui/ways/routes'
import type { createNativeStackNavigator } from '@react-navigation/native-stack'
import { CalendarDotsIcon } from 'phosphor-react-native/src/icons/CalendarDots'
import { backBar } from './backBar'
import { ComingScreen } from './ComingScreen'
import { createORQWebappScreen } from './ORQWebappScreen'

export type StackHeaderColours = {
  /** behind the header, and of its icon where the header is light */
  colourPrimary?: string
  colourNavChevron?: string
  colourCanvas?: string
  colourHoursHeaderBackground?: string
}

type Stack = ReturnType<typeof createNativeStackNavigator<Routes>>

const WeatherDetailsScreen = createORQWebappScreen()
const MountainStatusDetailsScreen = createORQWebappScreen()
const fromRight = { headerShown: false, animation: 'slide_from_right' } as const
const FilledCalendar = (props: { color?: string; width?: number; height?: number }) => <CalendarDotsIcon weight="fill" {...props} />

/** The pages behind the home cards. They open in the stack that shows the cards: a venue's, or that of the brand level. */
export function homeDetailScreens({ Screen }: Stack, colours: StackHeaderColours, { showEventListBackButton = false } = {}) {
  const { colourPrimary, colourNavChevron, colourCanvas, colourHoursHeaderBackground = colourPrimary } = colours
  const hoursBar = {
    textId: 'HoursAndDirections',
    element: 'hoursTitle',
    background: colourHoursHeaderBackground,
    chevron: colourNavChevron,
  }
  const eventsBar = {
    textId: 'Events',
    element: 'eventsTitle',
    Icon: FilledCalendar,
    iconColour: colourPrimary,
    background: colourCanvas,
    chevron: colourPrimary,
    hasBack: showEventListBackButton,
  }
  return (
    <>
      <Screen name="VenueHoursScreen" component={VenueHoursScreen} options={backBar(hoursBar)} />
      <Screen name="WeatherDetailsScreen" component={WeatherDetailsScreen} options={fromRight} />
      <Screen name="MountainStatusDetailsScreen" component={MountainStatusDetailsScreen} options={fromRight} />
      <Screen name="WebcamsScreen" component={ComingScreen} options={fromRight} />
      <Screen name="EventListScreen" component={ComingScreen} options={backBar(eventsBar)} />
    </>
  )
}
