import { CaretLeftIcon } from 'phosphor-react-native/src/icons/CaretLeft'
import { CircularButton } from './CircularButton'

type CircularBackButtonProps = { onPress: () => void; accessibilityLabel?: string }

/** The way back from a screen whose head is a picture. */
export const CircularBackButton = ({ onPress, accessibilityLabel = 'Close' }: CircularBackButtonProps) => (
  <CircularButton label={accessibilityLabel} onPress={onPress}>
    <CaretLeftIcon size={24} weight="bold" color="#FFFFFF" />
  </CircularButton>
)
