import { VenueHoursScreen } from '@core/info/VenueHoursScreen'
import { ScreenHeaderTitle } from '@core/ui/ScreenHeaderTitle'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { headerWithBack } from './headerWithBack'
import type { StackHeaderColours } from './useStackHeaderColours'

export type HoursRoutes = { VenueHoursScreen: undefined }

const { Screen } = createNativeStackNavigator<HoursRoutes>()

export const hoursScreens = ({ colourPrimary, colourNavChevron, colourHoursHeaderBackground }: StackHeaderColours) => (
  <Screen
    name="VenueHoursScreen"
    component={VenueHoursScreen}
    options={headerWithBack(<ScreenHeaderTitle textId="HoursAndDirections" element="hoursTitle" />, {
      background: colourHoursHeaderBackground ?? colourPrimary,
      chevron: colourNavChevron,
    })}
  />
)
