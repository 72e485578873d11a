import { fireEvent, render, screen } from '@testing-library/react-native'
import { DEFAULT_EVENT_COLOURS } from '../look/eventColours'
import { DEFAULT_EVENT_TEXT_STYLES } from '../look/eventTextStyles'
import { CategoryCardsRow } from './CategoryCardsRow'

test('a guest can scroll to the last of a hundred events', () => {
  const events = Array.from({ length: 100 }, (_, number) => ({ id: `${number}`, title: `Event ${number}` }))
  const look = { colours: DEFAULT_EVENT_COLOURS, textStyles: DEFAULT_EVENT_TEXT_STYLES }
  render(<CategoryCardsRow {...look} events={events} onEventPress={() => {}} />)
  // the width of a card in a window of 750 points, and the gap after it
  const cardStep = 750 - 68 + 16
  for (let page = 0; page < 99; page += 9) {
    const x = (page + 9) * cardStep
    fireEvent.scroll(screen.getByText(`Event ${page}`), { nativeEvent: { contentOffset: { x, y: 0 } } })
  }
  expect(screen.getByText('Event 99')).toBeOnTheScreen()
})
