import { h3 } from '@core/brand/typeScale'
import { Text } from 'react-native'

/** Shows a code as text, for the guest to read out or type in. */
export const CodeText = ({ value }: { value: string }) => (
  <Text selectable className={`${h3} text-center text-g0`}>
    {value}
  </Text>
)
