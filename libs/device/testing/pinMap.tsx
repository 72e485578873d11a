import { Pressable } from 'react-native'
import type { PinMapProps } from '../src/pinMap'

export type { PinMapProps }

/** Its pin, which a test finds by its name and can press. */
export const PinMap = ({ testID, label, onPress }: PinMapProps) => (
  <Pressable accessibilityRole="button" testID={testID} accessibilityLabel={label} onPress={onPress} />
)
