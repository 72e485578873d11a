import { useZuBrand } from '@core/brand/brand'
import { useFirstColour } from '@core/brand/useLook'
import { iconColourOn } from '@core/ui/iconColourOn'
import { ZuText } from '@core/ui/ZuText'
import { EntitlementDetailsScreen } from '@core/wallet/cards/EntitlementDetailsScreen'
import { TicketsAndVouchersScreen } from '@core/wallet/list/TicketsAndVouchersScreen'
import type { WalletLanes } from '@core/wallet/list/walletLayouts'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { TicketIcon } from 'phosphor-react-native/src/icons/Ticket'
import { View } from 'react-native'
import { headerWithBack } from './headerWithBack'

export type WalletRoutes = {
  /** `lanes` has the entitlement ids of each wallet card. Opens card `lane` at its entitlement `index`. `expired` has no effect. */
  EntitlementDetailsScreen: { lanes: WalletLanes; lane: number; index: number; expired?: boolean }
  TicketsAndVouchersScreen: { showAddTicketsModal: boolean } | undefined
}

const { Screen } = createNativeStackNavigator<WalletRoutes>()

export function useWalletScreens() {
  const background = useZuBrand().baseColours.default?.canvas ?? '#FFFFFF'
  const iconColour = useFirstColour('colourPrimary', 'primary') ?? '#000000'
  const homeHeader = useFirstColour('colourHomeHeader') ?? iconColour
  // `homeHeader` is yellow in some brands, which has too little contrast
  const chevron = iconColourOn(background, homeHeader, iconColour)
  const title = (
    <View className="flex-row items-center gap-1">
      <TicketIcon size={28} weight="fill" color={iconColour} />
      <ZuText
        accessibilityRole="header"
        component="TicketsAndVouchersScreen"
        element="ticketsAndVouchersHeaderTitle"
        text="Tickets + Vouchers"
        style={{ flexShrink: 1 }}
      />
    </View>
  )
  return (
    <>
      <Screen name="EntitlementDetailsScreen" component={EntitlementDetailsScreen} />
      <Screen
        name="TicketsAndVouchersScreen"
        component={TicketsAndVouchersScreen}
        options={headerWithBack(title, { background, chevron })}
      />
    </>
  )
}
