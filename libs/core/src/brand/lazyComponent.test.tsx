import { clock } from '@testing/clock'
import { logged } from '@testing/logged'
import { render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { lazyComponent } from './lazyComponent'

const Greeting = ({ name }: { name: string }) => <Text>Hello {name}</Text>

test('a part that does not load leaves its placeholder and is tried again; once there, it draws at once', async () => {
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
