import { Pressable } from 'react-native'
import type { PinMapProps } from '../src/pinMap'

export type { PinMapProps }

/** Renders only the pin, so that tests can find and press it. */
export const PinMap = ({ testID, label, onPress }: PinMapProps) => (
  <Pressable accessibilityRole="button" testID={testID} accessibilityLabel={label} onPress={onPress} />
)
