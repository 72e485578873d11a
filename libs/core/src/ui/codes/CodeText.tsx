import { h3 } from '@core/brand/typeScale'
import { Text } from 'react-native'

/** A code to be read out or typed in. */
export const CodeText = ({ value }: { value: string }) => (
  <Text selectable className={`${h3} text-center text-g0`}>
    {value}
  </Text>
)
