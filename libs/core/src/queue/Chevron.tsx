import { CaretRightIcon } from 'phosphor-react-native/src/icons/CaretRight'

/** Says on the home card that there is more behind it. */
export const Chevron = ({ colour }: { colour?: string }) => <CaretRightIcon size={18} weight="bold" color={colour} />
