import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'

type CardDetailProps = { component: string; label: string; value: string; labelTextId: string; text: string; className?: string }

/** A label with its value below. `label` and `value` name their text styles. */
export const CardDetail = ({ component, label, value, labelTextId, text, className }: CardDetailProps) => (
  <View className={className}>
    <ZuText component={component} element={label} textId={labelTextId} />
    <ZuText component={component} element={value} text={text} />
  </View>
)
