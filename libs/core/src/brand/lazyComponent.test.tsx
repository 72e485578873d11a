import { clock } from '@testing/clock'
import { logged } from '@testing/logged'
import { render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { lazyComponent } from './lazyComponent'

const Greeting = ({ name }: { name: string }) => <Text>Hello {name}</Text>

test('shows the placeholder and retries if loading fails, and renders immediately once loaded', async () => {
  const load = jest.fn(async () => Greeting).mockRejectedValueOnce(new Error('offline'))
  const Late = lazyComponent(load, <Text>Wait</Text>)

  const first = render(<Late name="Mila" />)
  await clock.pass(100)
  expect(screen.getByText('Wait')).toBeOnTheScreen()
  expect(logged('warn')).toHaveLength(1)
  await clock.pass(3000)
  expect(screen.getByText('Hello Mila')).toBeOnTheScreen()
  first.unmount()

  render(<Late name="Noor" />)
  expect(screen.getByText('Hello Noor')).toBeOnTheScreen()
  expect(load).toHaveBeenCalledTimes(2)
})
