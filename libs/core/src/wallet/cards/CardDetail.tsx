/*
 * Puts two texts of the same `component` style one below the other: the label is given as a text
 * id, the value as ready text from the caller.
 */
import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'

type CardDetailProps = {
  /** names of the text styles */
  component: string
  labelElement: string
  valueElement: string
  labelTextId: string
  value: string
  className?: string
}

/** A label with its value below. */
export const CardDetail = ({ component, labelElement, valueElement, labelTextId, value, className }: CardDetailProps) => (
  <View className={className}>
    <ZuText component={component} element={labelElement} textId={labelTextId} />
    <ZuText component={component} element={valueElement} text={value} />
  </View>
)
