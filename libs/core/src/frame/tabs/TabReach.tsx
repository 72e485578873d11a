import { useFirstColour } from '@core/brand/useLook'
import { ScreenBoundary } from '@core/frame/stacks/ScreenBoundary'
import { useIsFocused } from '@react-navigation/native'
import { AfterPaint } from '@widgets/AfterPaint'
import { outOfReach } from '@widgets/outOfReach'
import type { PropsWithChildren } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { useClearOfBar } from './useClearOfBar'

type TabReachProps = PropsWithChildren<{ route: { name: string } }>

/** A browser still draws the tabs that are not in front, and the keyboard would step through them. */
export const TabReach = ({ route, children }: TabReachProps) => (
  <View {...outOfReach(!useIsFocused())} {...useClearOfBar()} className="flex-1 bg-canvas">
    <AfterPaint instead={route.name === 'Home' && <HomeGround />}>
      <ScreenBoundary name={route.name} hasWayOut>
        {children}
      </ScreenBoundary>
    </AfterPaint>
  </View>
)

/** Where the park's picture comes in a moment. */
function HomeGround() {
  const { width, height } = useWindowDimensions()
  return (
    <View className="flex-1" style={{ backgroundColor: useFirstColour('colourBackground', '#ffffff') }}>
      <View className="bg-primary" style={{ height: Math.min(width, 0.6 * height) }} />
    </View>
  )
}
