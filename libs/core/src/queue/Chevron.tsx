import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight'

/** Marks pressable items on the home card. */
export const Chevron = ({ colour, size = 18 }: { colour?: string; size?: number }) => (
  <CaretRightIcon size={size} weight="bold" color={colour} />
)
