import { ScreenBar } from '@core/ui/ScreenBar'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { ReactNode } from 'react'

type Bar = {
  background?: string
  chevron?: string
  /** the first screen of a tab has nowhere to go back to */
  hasBack?: boolean
}

/** The bar that a stack draws over a screen: what it is, the way back, and the buttons that the screen sets as its `headerRight`. */
export const headerWithBack = (title: ReactNode, { background, chevron, hasBack = true }: Bar): NativeStackNavigationOptions => ({
  headerShown: true,
  header: ({ navigation, options }) => (
    <ScreenBar
      background={background}
      chevron={chevron}
      onBack={hasBack ? navigation.goBack : undefined}
      buttons={options.headerRight?.({ canGoBack: hasBack })}
    >
      {title}
    </ScreenBar>
  ),
})
