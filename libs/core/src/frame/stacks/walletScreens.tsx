import { useZuBrand } from '@core/brand/brand'
import { useFirstColour } from '@core/brand/useLook'
import { iconColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { TicketIcon } from 'phosphor-react-native/src/icons/Ticket'
import { View } from 'react-native'
import { backBar } from './backBar'
import { ComingScreen } from './ComingScreen'

export type WalletRoutes = {
  /** the ids of the records in each lane, and the one to show first */
  EntitlementDetailsScreen: { lanes: string[][]; lane: number; index: number; expired?: boolean }
  TicketsAndVouchersScreen: { showAddTicketsModal: boolean } | undefined
}

const { Screen } = createNativeStackNavigator<WalletRoutes>()

export function useWalletScreens() {
  const background = useZuBrand().baseColours.default?.canvas ?? '#FFFFFF'
  const iconColour = useFirstColour('colourPrimary', 'primary') ?? '#000000'
  const homeHeader = useFirstColour('colourHomeHeader') ?? iconColour
  // some brands have a yellow for it
  const chevron = iconColourOn(background, homeHeader, iconColour)
  const title = (
    <View accessibilityRole="header" className="flex-row items-center gap-1">
      <TicketIcon size={28} color={iconColour} />
      <ZuText component="TicketsAndVouchersScreen" element="ticketsAndVouchersHeaderTitle" text="Tickets + Vouchers" />
    </View>
  )
  return (
    <>
      <Screen name="EntitlementDetailsScreen" component={ComingScreen} />
      <Screen name="TicketsAndVouchersScreen" component={ComingScreen} options={backBar(title, { background, chevron })} />
    </>
  )
}
