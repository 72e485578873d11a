import { type Brand, ZuBrandProvider } from '@core/brand/brand'
import { TranslationProvider } from '@core/brand/texts'
import { render, screen, userEvent } from '@testing-library/react-native'
import DialogToast from './DialogToast'

const calls: string[] = []
const record = (name: string) => () => {
  calls.push(name)
}
beforeEach(() => calls.splice(0))

const dialog = (brand?: Brand) => (
  <ZuBrandProvider brand={brand}>
    <TranslationProvider resolveText={(textId) => `${textId} it`}>
      <DialogToast
        visible
        onHide={record('hidden')}
        title="Are you sure?"
        message="You can log back in anytime."
        actions={[
          { label: 'Stay', onPress: record('stayed'), variant: 'cancel' },
          { label: 'Log out', onPress: record('logged out') },
        ]}
      />
    </TranslationProvider>
  </ZuBrandProvider>
)

test('calls `onHide` after the pressed action, and for the close button without an action', async () => {
  render(dialog())
  await userEvent.press(screen.getByRole('button', { name: 'Log out' }))
  await userEvent.press(screen.getByRole('button', { name: 'Close it' }))
  expect(calls).toEqual(['logged out', 'hidden', 'hidden'])
})

test('the cancel button has a border only if the brand sets its colour', () => {
  render(dialog())
  const border = { borderWidth: 1, borderColor: '#FF0020' }
  expect(screen.getByRole('button', { name: 'Stay' })).not.toHaveStyle({ borderWidth: 1 })
  screen.update(dialog({ baseColours: {}, componentColours: { colourDialogCancelBorder: '#FF0020' } }))
  expect(screen.getByRole('button', { name: 'Stay' })).toHaveStyle(border)
  expect(screen.getByRole('button', { name: 'Log out' })).not.toHaveStyle(border)
})
