import { filled, type IconComponent } from '@core/brand/Icons'
import { CarIcon } from 'phosphor-react-native/src/icons/Car'
import { GearIcon } from 'phosphor-react-native/src/icons/Gear'
import { HamburgerIcon } from 'phosphor-react-native/src/icons/Hamburger'
import { SlidersHorizontalIcon } from 'phosphor-react-native/src/icons/SlidersHorizontal'
import { TicketIcon } from 'phosphor-react-native/src/icons/Ticket'

/** Built-in icons for tiles, by `iconKey` or title. */
export const tileIcons: Record<string, IconComponent> = {
  'PASSES & VOUCHERS': filled(TicketIcon),
  PREFERENCES: filled(SlidersHorizontalIcon),
  ACCOUNT: filled(GearIcon),
  'MY PASSES': filled(TicketIcon),
  'ORDER FOOD': filled(HamburgerIcon),
  PARKING: filled(CarIcon),
}
