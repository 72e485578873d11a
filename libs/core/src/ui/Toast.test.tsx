import { clock } from '@testing/clock'
import { render, screen } from '@testing-library/react-native'
import Toast from './Toast'

beforeEach(() => clock.stop())

test('calls onHide after the full duration, but not if it was hidden before', async () => {
  const onHide = jest.fn()
  const toast = (visible: boolean) => <Toast visible={visible} message="Photo uploaded" onHide={onHide} />
  render(toast(true))
  await clock.pass(2900)
  screen.update(toast(false))
  expect(screen.queryByText('Photo uploaded')).not.toBeOnTheScreen()
  await clock.pass(5000)
  expect(onHide).not.toHaveBeenCalled()

  screen.update(toast(true))
  expect(screen.getByRole('alert')).toHaveTextContent('Photo uploaded')
  await clock.pass(2900)
  expect(onHide).not.toHaveBeenCalled()
  await clock.pass(800)
  expect(onHide).toHaveBeenCalledTimes(1)
})
