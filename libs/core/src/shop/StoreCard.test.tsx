import { startApp } from '@testing/startApp'
import { screen } from '@testing-library/react-native'
import { StoreCard } from './StoreCard'

const item = { id: 1, title: 'Day ticket', background_colour: '#112233', text_colour: '#FFEEDD' }

test.each([
  [undefined, ['#112233', '#FFEEDD']],
  [{ default: { contentBackground: '#445566' } }, ['#445566', '#FFEEDD']],
])('uses the colours of the product, except those that the brand overrides: %j', async (zuColour, colours) => {
  const { renderScreen } = await startApp({ venue: 'ZANO_CR' })
  await renderScreen(<StoreCard item={item} onPress={() => {}} zuColour={zuColour} />)
  const shown = JSON.stringify(screen.toJSON())
  for (const colour of colours) expect(shown).toContain(colour)
})
