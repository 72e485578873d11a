import { startApp } from '@testing/startApp'
import { fireEvent, screen } from '@testing-library/react-native'
import { Animated, StyleSheet } from 'react-native'
import { StoreCategoryFilter } from './StoreCategoryFilter'

test('the highlight stays behind the selected filter when the phone is rotated', async () => {
  const { renderScreen } = await startApp()
  await renderScreen(<StoreCategoryFilter filters={[{ id: 'passes' }, { id: 7 }]} selectedFilter="7" onFilterChange={() => {}} />)
  const reportLayout = (x: number, width: number) =>
    fireEvent(screen.getByRole('button', { name: '7' }), 'layout', { nativeEvent: { layout: { x, width } } })
  const pill = () => StyleSheet.flatten(screen.UNSAFE_getAllByType(Animated.View)[0]!.props.style)

  for (const [x, width] of [
    [100, 50],
    [240, 120],
  ] as const) {
    reportLayout(x, width)
    expect(JSON.stringify(pill())).toContain(`"width":${width},"transform":[{"translateX":${x}}]`)
  }
})
