import { useFirstColour } from '@core/brand/useLook'
import { ScreenErrorBoundary } from '@core/frame/stacks/ScreenErrorBoundary'
import { useIsFocused } from '@react-navigation/native'
import { AfterPaint } from '@widgets/AfterPaint'
import { inertProps } from '@widgets/inertProps'
import type { PropsWithChildren } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { useKeepFocusVisible } from './useKeepFocusVisible'

type TabContainerProps = PropsWithChildren<{ route: { name: string } }>

/** Wraps the stack of each tab. Inactive tabs are inert, because browsers still render them, and the Tab key would reach them. */
export const TabContainer = ({ route, children }: TabContainerProps) => (
  <View {...inertProps(!useIsFocused())} {...useKeepFocusVisible()} className="flex-1 bg-canvas">
    <AfterPaint fallback={route.name === 'Home' && <HomePlaceholder />}>
      <ScreenErrorBoundary name={route.name} hasHeaderOrTabs>
        {children}
      </ScreenErrorBoundary>
    </AfterPaint>
  </View>
)

/** Placeholder for the home screen, with a coloured area in place of the hero. */
function HomePlaceholder() {
  const { width, height } = useWindowDimensions()
  return (
    <View className="flex-1" style={{ backgroundColor: useFirstColour('colourBackground', '#ffffff') }}>
      <View className="bg-primary" style={{ height: Math.min(width, 0.6 * height) }} />
    </View>
  )
}
