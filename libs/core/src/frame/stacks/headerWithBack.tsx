import { ScreenBar } from '@core/ui/ScreenBar'
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'
import type { ReactNode } from 'react'

type HeaderOptions = {
  background?: string
  chevron?: string
  /** false for the first screen of a tab */
  hasBack?: boolean
}

/** Options for a header with a title, a back button, and the buttons that the screen sets as its `headerRight`. */
export const headerWithBack = (title: ReactNode, { background, chevron, hasBack = true }: HeaderOptions): NativeStackNavigationOptions => ({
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
