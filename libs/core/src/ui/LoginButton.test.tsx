import { render, screen, userEvent } from '@testing-library/react-native'
import { LoginButton } from './LoginButton'

const session = { state: 'authenticated', mode: 'anonymous', prompt: jest.fn() } as const

test('asks a guest without an account to sign in, and handles a failed sign-in', async () => {
  session.prompt.mockRejectedValue(new Error('no browser'))
  render(<LoginButton title="Your plan is waiting" useOIDCAuth={() => session} />)
  expect(screen.getByText('Your plan is waiting')).toBeOnTheScreen()
  await userEvent.press(screen.getByRole('button'))
  expect(session.prompt).toHaveBeenCalledWith({ isSignupFlow: false })
})

test.each([
  ['hidden from', 'authenticated', 0],
  ['shown to', 'expired', 1],
] as const)('is %s a guest with an account whose session is %s', (_, state, buttonCount) => {
  render(<LoginButton useOIDCAuth={() => ({ ...session, mode: 'credentialed', state })} />)
  expect(screen.queryAllByRole('button')).toHaveLength(buttonCount)
})
