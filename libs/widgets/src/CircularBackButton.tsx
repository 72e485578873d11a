import { CaretLeftIcon } from 'phosphor-react-native/src/icons/CaretLeft'
import { CircularButton } from './CircularButton'

type CircularBackButtonProps = { onPress: () => void; accessibilityLabel?: string }

/** A back button that floats over the content, on a screen without a header bar. */
export const CircularBackButton = ({ onPress, accessibilityLabel = 'Close' }: CircularBackButtonProps) => (
  <CircularButton label={accessibilityLabel} onPress={onPress}>
    <CaretLeftIcon size={24} weight="bold" color="#FFFFFF" />
  </CircularButton>
)
