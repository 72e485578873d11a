import { useZuBrand } from '@core/brand/brand'
import { useFirstColour } from '@core/brand/useLook'
import { LimitedPaginatedDots } from '@widgets/LimitedPaginatedDots'
import { type StyleProp, View, type ViewStyle } from 'react-native'

type PaginatedDotsProps = {
  /** only its length is used */
  data: readonly unknown[]
  currentIndex: number
  activeDotColour?: string
  containerStyle?: StyleProp<ViewStyle>
}

/** Page dots in the brand's colour. */
export function PaginatedDots({ data, currentIndex, activeDotColour, containerStyle }: PaginatedDotsProps) {
  const { heroCarousel } = useZuBrand()
  const colour = useFirstColour(activeDotColour, heroCarousel?.activeDotColour, 'colourAccent', 'highlight')
  if (data.length < 2) return null
  return (
    <View style={containerStyle}>
      <LimitedPaginatedDots
        count={data.length}
        current={currentIndex}
        colour={colour ?? '#000'}
        label={`Page ${currentIndex + 1} of ${data.length}`}
      />
    </View>
  )
}
