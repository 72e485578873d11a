import { type Brand, ZuBrandProvider } from '@core/brand/brand'
import { TranslationProvider } from '@core/brand/texts'
import { render, screen, userEvent } from '@testing-library/react-native'
import DialogToast from './DialogToast'

const happened: string[] = []
const note = (what: string) => () => {
  happened.push(what)
}
beforeEach(() => happened.splice(0))

const dialog = (brand?: Brand) => (
  <ZuBrandProvider brand={brand}>
    <TranslationProvider resolveText={(textId) => `${textId} it`}>
      <DialogToast
        visible
        onHide={note('hidden')}
        title="Are you sure?"
        message="You can log back in anytime."
        actions={[
          { label: 'Stay', onPress: note('stayed'), variant: 'cancel' },
          { label: 'Log out', onPress: note('logged out') },
        ]}
      />
    </TranslationProvider>
  </ZuBrandProvider>
)

test('runs the chosen action before it closes, and the close button only closes it', async () => {
  render(dialog())
  await userEvent.press(screen.getByRole('button', { name: 'Log out' }))
  await userEvent.press(screen.getByRole('button', { name: 'Close it' }))
  expect(happened).toEqual(['logged out', 'hidden', 'hidden'])
})

test('the cancel button has a border only if the brand sets its colour', () => {
  render(dialog())
  const border = { borderWidth: 1, borderColor: '#FF0020' }
  expect(screen.getByRole('button', { name: 'Stay' })).not.toHaveStyle({ borderWidth: 1 })
  screen.update(dialog({ baseColours: {}, componentColours: { colourDialogCancelBorder: '#FF0020' } }))
  expect(screen.getByRole('button', { name: 'Stay' })).toHaveStyle(border)
  expect(screen.getByRole('button', { name: 'Log out' })).not.toHaveStyle(border)
})
