import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight'

/** Says on the home card that there is more behind it. */
export const Chevron = ({ colour, size = 18 }: { colour?: string; size?: number }) => (
  <CaretRightIcon size={size} weight="bold" color={colour} />
)
