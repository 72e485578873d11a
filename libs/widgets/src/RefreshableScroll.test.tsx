import { render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { contrast } from './contrast'
import { RefreshableScroll } from './RefreshableScroll'

test('the refresh indicator is below the status bar, and visible on a page that has the colour of its icon', () => {
  const clock = 59
  const night = '#001722'
  render(
    <SafeAreaInsetsContext value={{ top: clock, bottom: 0, left: 0, right: 0 }}>
      <RefreshableScroll refreshing={false} onRefresh={() => {}} colour={night} style={{ backgroundColor: night }} />
    </SafeAreaInsetsContext>,
  )
  const [icon] = screen.root.findAll(({ type }) => String(type) === 'RNSVGSvgView')
  const around = []
  for (let view = icon?.parent; view; view = view.parent) around.push(StyleSheet.flatten(view.props.style) ?? {})
  const surface = around.find(({ backgroundColor: colour = 'transparent' }) => colour !== 'transparent')?.backgroundColor
  expect(contrast(night, surface)).toBeGreaterThan(3)
  expect(around.find(({ top }) => top !== undefined)?.top).toBeGreaterThan(clock)
})
