import { localServer } from '@testing/localServer'
import { logged } from '@testing/logged'
import { startApp } from '@testing/startApp'
import { fireEvent, screen } from '@testing-library/react-native'
import { BirthdayModal } from './BirthdayModal'

let status = 204
const server = localServer(() => status)

test.each([
  [204, 'Birthday saved!', 1],
  // the service keeps none for this guest: he must not believe that it did
  [404, 'Uh-oh', 0],
  [500, 'Uh-oh', 0],
])('a birthday that is answered with %d ends in "%s"', async (answer, title, closed) => {
  status = answer
  const { draw } = await startApp({ baseUrl: server.origin })
  const onClose = jest.fn()
  await draw(<BirthdayModal isVisible onClose={onClose} />)
  fireEvent.press(screen.getByRole('button', { name: 'Day, 01' }))
  fireEvent.press(screen.getByRole('button', { name: '31' }))
  fireEvent.press(screen.getByRole('button', { name: 'Month, January' }))
  fireEvent.press(screen.getByRole('button', { name: 'February' }))
  fireEvent.press(screen.getByText('Unlock my birthday perks!'))
  expect(await screen.findByText(title)).toBeOnTheScreen()
  expect(server.asked[0]?.body).toEqual([{ tagKey: 'birthday', tagValue: '02-29' }])
  fireEvent.press(screen.getByText('Ok'))
  expect(onClose).toHaveBeenCalledTimes(closed)
  logged('error')
})
