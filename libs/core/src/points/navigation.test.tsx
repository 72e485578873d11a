import type { MapScreenParams } from '@core/frame/stacks/MapStackNavigator'
import { startApp } from '@testing/startApp'
import { act } from '@testing-library/react-native'
import { View } from 'react-native'
import { navigateToPoiDetail } from './navigation'

type Opened = { params: { screen: string; params: { screen: string; params: MapScreenParams } } }

const customBackButton = { accessibilityLabel: 'Back to the guide', target: { tab: 'Tipboard', screen: 'TipboardScreen' } } as const

test('sends a new focus request each time, with a back button for the calling screen', async () => {
  // does nothing, as when a push notification arrives before the first screen is mounted
  navigateToPoiDetail('wheel')

  const { renderScreen } = await startApp()
  const navigation = await renderScreen(<View />, { MainTabs: () => null })
  const openPoint = (...args: Parameters<typeof navigateToPoiDetail>) => {
    act(() => navigateToPoiDetail(...args))
    const { params } = navigation.getCurrentRoute() as unknown as Opened
    expect([params.screen, params.params.screen]).toEqual(['Map', 'MapScreen'])
    return params.params.params
  }

  const first = openPoint('wheel')
  expect(first).toEqual({ poiId: 'wheel', focusRequestId: expect.any(Number) })
  const fromPlan = openPoint('wheel', { returnTo: 'Plan', startWalkingDirections: true })
  expect(fromPlan).toMatchObject({ backButton: { accessibilityLabel: 'Back to plan' }, startWalkingDirections: true })
  expect(fromPlan.focusRequestId).toBe(first.focusRequestId! + 1)
  expect(openPoint('wheel', { returnTo: 'Plan', backButton: customBackButton }).backButton).toEqual(customBackButton)
})
