import { render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { contrast } from './contrast'
import { RefreshableScroll } from './RefreshableScroll'

test('the refresh indicator is below the status bar, and visible on a page that has the colour of its icon', () => {
  const statusBarHeight = 59
  const pageColour = '#001722'
  render(
    <SafeAreaInsetsContext value={{ top: statusBarHeight, bottom: 0, left: 0, right: 0 }}>
      <RefreshableScroll refreshing={false} onRefresh={() => {}} colour={pageColour} style={{ backgroundColor: pageColour }} />
    </SafeAreaInsetsContext>,
  )
  const [icon] = screen.root.findAll(({ type }) => String(type) === 'RNSVGSvgView')
  const ancestorStyles = []
  for (let view = icon?.parent; view; view = view.parent) ancestorStyles.push(StyleSheet.flatten(view.props.style) ?? {})
  const background = ancestorStyles.find(({ backgroundColor: colour = 'transparent' }) => colour !== 'transparent')?.backgroundColor
  expect(contrast(pageColour, background)).toBeGreaterThan(3)
  expect(ancestorStyles.find(({ top }) => top !== undefined)?.top).toBeGreaterThan(statusBarHeight)
})
