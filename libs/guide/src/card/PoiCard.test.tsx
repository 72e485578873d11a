import { fireEvent, render, screen } from '@testing-library/react-native'
import { DEFAULT_POI_COLOURS } from '../look/PoiColours'
import { PoiCard } from './PoiCard'

test('VoiceOver opens the category of a place with an action, and the place with a double tap', () => {
  const opened: string[] = []
  render(
    <PoiCard
      poi={{ id: 'wheel', name: 'Wheel', displayCategories: [{ id: 'rides', label: 'Rides' }] }}
      colours={DEFAULT_POI_COLOURS}
      status={null}
      events={[]}
      venueMode="in-venue"
      onPress={() => opened.push('Wheel')}
      onCategoryPress={() => opened.push('Rides')}
    />,
  )
  const card = screen.getByRole('button', { name: 'Open Wheel' })
  const [action] = card.props.accessibilityActions ?? []
  expect(action?.label).toBe('Open Rides')
  fireEvent(card, 'accessibilityAction', { nativeEvent: { actionName: action.name } })
  fireEvent(card, 'accessibilityTap')
  expect(opened).toEqual(['Rides', 'Wheel'])
})

test('phones announce the wait time with the name of a ride', () => {
  render(
    <PoiCard
      poi={{ id: 'wheel', name: 'Wheel' }}
      colours={DEFAULT_POI_COLOURS}
      status={{ status: 'OPEN', waitMinutes: 25, label: '25 min', color: 'red' }}
      events={[]}
      venueMode="in-venue"
    />,
  )
  expect(screen.getByRole('button', { name: 'Open Wheel' })).toHaveAccessibilityValue({ text: '25 min' })
})
