import { ZuText } from '@core/ui/ZuText'
import { View } from 'react-native'

type CardDetailProps = { component: string; label: string; value: string; labelTextId: string; text: string; className?: string }

/** A value under its label. Both are elements of the card's own text styles. */
export const CardDetail = ({ component, label, value, labelTextId, text, className }: CardDetailProps) => (
  <View className={className}>
    <ZuText component={component} element={label} textId={labelTextId} />
    <ZuText component={component} element={value} text={text} />
  </View>
)
