import type { IconProps } from 'phosphor-react-native'
import { ArrowDownIcon } from 'phosphor-react-native/src/icons/ArrowDown'
import { ArrowUpIcon } from 'phosphor-react-native/src/icons/ArrowUp'
import { BarcodeIcon } from 'phosphor-react-native/src/icons/Barcode'
import { CameraIcon } from 'phosphor-react-native/src/icons/Camera'
import { CaretDownIcon } from 'phosphor-react-native/src/icons/CaretDown'
import { CaretLeftIcon } from 'phosphor-react-native/src/icons/CaretLeft'
import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight'
import { CheckIcon } from 'phosphor-react-native/src/icons/Check'
import { ForkKnifeIcon } from 'phosphor-react-native/src/icons/ForkKnife'
import { FunnelSimpleIcon } from 'phosphor-react-native/src/icons/FunnelSimple'
import { InfoIcon } from 'phosphor-react-native/src/icons/Info'
import { ListIcon } from 'phosphor-react-native/src/icons/List'
import { MapPinIcon } from 'phosphor-react-native/src/icons/MapPin'
import { PlusIcon } from 'phosphor-react-native/src/icons/Plus'
import { ReceiptIcon } from 'phosphor-react-native/src/icons/Receipt'
import { ShoppingCartIcon } from 'phosphor-react-native/src/icons/ShoppingCart'
import { SquaresFourIcon } from 'phosphor-react-native/src/icons/SquaresFour'
import { TagIcon } from 'phosphor-react-native/src/icons/Tag'
import { TicketIcon } from 'phosphor-react-native/src/icons/Ticket'
import { UserCircleIcon } from 'phosphor-react-native/src/icons/UserCircle'
import { XIcon } from 'phosphor-react-native/src/icons/X'
import type { ComponentType } from 'react'

type Drawing = [ComponentType<IconProps>, IconProps['weight']]

/** Icons by the names that brands and the platform use. Icons that consist of lines have no filled version and are bold instead. */
const glyphs = {
  'add-outline': [PlusIcon, 'bold'],
  'arrow-down': [ArrowDownIcon, 'bold'],
  'arrow-up': [ArrowUpIcon, 'bold'],
  'barcode-outline': [BarcodeIcon, 'regular'],
  camera: [CameraIcon, 'fill'],
  'camera-outline': [CameraIcon, 'regular'],
  cart: [ShoppingCartIcon, 'fill'],
  checkmark: [CheckIcon, 'bold'],
  'chevron-back': [CaretLeftIcon, 'bold'],
  'chevron-down': [CaretDownIcon, 'bold'],
  'chevron-forward': [CaretRightIcon, 'bold'],
  close: [XIcon, 'bold'],
  filter: [FunnelSimpleIcon, 'bold'],
  'filter-outline': [FunnelSimpleIcon, 'regular'],
  'grid-outline': [SquaresFourIcon, 'regular'],
  'information-circle': [InfoIcon, 'fill'],
  list: [ListIcon, 'bold'],
  'location-outline': [MapPinIcon, 'regular'],
  'person-circle-outline': [UserCircleIcon, 'regular'],
  'pricetag-outline': [TagIcon, 'regular'],
  'receipt-outline': [ReceiptIcon, 'regular'],
  restaurant: [ForkKnifeIcon, 'fill'],
  'ticket-outline': [TicketIcon, 'regular'],
} satisfies Record<string, Drawing>

export type GlyphName = keyof typeof glyphs

type GlyphProps = {
  name: GlyphName
  size: number
  color?: string
  /** the selected one of several: an outline icon is then filled */
  isActive?: boolean
}

export function Glyph({ name, isActive = false, ...look }: GlyphProps) {
  const [Icon, weight] = glyphs[name] as Drawing
  return <Icon weight={isActive && weight === 'regular' ? 'fill' : weight} {...look} />
}
