import { CaretLeftIcon } from 'phosphor-react-native/src/icons/CaretLeft'
import { CircularButton } from './CircularButton'

type CircularBackButtonProps = { onPress: () => void; accessibilityLabel?: string }

/** The back button for a screen with an image as its header. */
export const CircularBackButton = ({ onPress, accessibilityLabel = 'Close' }: CircularBackButtonProps) => (
  <CircularButton label={accessibilityLabel} onPress={onPress}>
    <CaretLeftIcon size={24} weight="bold" color="#FFFFFF" />
  </CircularButton>
)
