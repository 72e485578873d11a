import { ScreenBar } from '@core/ui/ScreenBar'
import { ScreenHeaderTitle, type ScreenHeaderTitleProps } from '@core/ui/ScreenHeaderTitle'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'

type BackBarProps = ScreenHeaderTitleProps & {
  background?: string
  chevron?: string
  /** the first screen of a tab has nowhere to go back to */
  hasBack?: boolean
}

/** The bar that a stack draws over a screen: what it is, and the way back. */
export const backBar = ({ background, chevron, hasBack = true, ...title }: BackBarProps): NativeStackNavigationOptions => ({
  headerShown: true,
  header: ({ navigation }) => (
    <ScreenBar background={background} chevron={chevron} onBack={hasBack ? navigation.goBack : undefined}>
      <ScreenHeaderTitle {...title} />
    </ScreenBar>
  ),
})
