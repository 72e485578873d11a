import { type Brand, ZuBrandProvider } from '@core/brand/brand'
import { ZuBaseColourPalettesProvider } from '@core/brand/palettes'
import { logged } from '@testing/logged'
import { render, screen, userEvent } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import PrimaryButton from './PrimaryButton'

const renderButton = (props: ComponentProps<typeof PrimaryButton>, componentColours: Brand['componentColours'] = {}) =>
  render(
    <ZuBrandProvider brand={{ baseColours: {}, componentColours }}>
      <ZuBaseColourPalettesProvider custom={{ default: { primary: '#111111', canvas: '#EEEEEE' } }}>
        <PrimaryButton buttonLabel="Save" {...props} />
      </ZuBaseColourPalettesProvider>
    </ZuBrandProvider>,
  )

test.each([
  ['the palette', {}, {}, '#111111', '#EEEEEE'],
  ["the brand's colour names", {}, { colourPrimary: '#222222', colourWhite: '#FFFFFF' }, '#222222', '#FFFFFF'],
  [
    'the caller',
    { buttonColour: '#333333', backgroundColour: 'transparent' },
    { colourButtonPrimary: '#222222' },
    '#333333',
    'transparent',
  ],
  ['the inactive state', { buttonColour: '#333333', inactive: true }, {}, '#E5E7EB', '#EEEEEE'],
])('takes its colours from %s', (_, props, colours, fill, surroundingColour) => {
  renderButton(props, colours)

  expect(screen.getByRole('button', { name: 'Save' })).toHaveStyle({ backgroundColor: fill })
  expect(screen.root).toHaveStyle({ backgroundColor: surroundingColour })
})

test('prefers the label to the text id', () => {
  renderButton({ buttonLabelId: 'Add' })
  expect(screen.getByRole('button', { name: 'Save' })).toBeOnTheScreen()
})

test('ignores presses while inactive or busy', async () => {
  const onClick = jest.fn()
  for (const state of [{ inactive: true }, { busy: true }, {}]) {
    renderButton({ onClick, ...state })
    await userEvent.press(screen.getByRole('button', { name: 'Save' }))
  }
  expect(onClick).toHaveBeenCalledTimes(1)
  expect(logged()).toEqual(['Button Inactive'])
})
