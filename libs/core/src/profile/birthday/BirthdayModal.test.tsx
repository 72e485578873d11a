import { phone } from '@device/phone'
import { localServer } from '@testing/localServer'
import { logged } from '@testing/logged'
import { seedPersistedSlice } from '@testing/seedPersistedSlice'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { BirthdayModal } from './BirthdayModal'

let status: number | Promise<number>
const server = localServer(() => status)

test.each([
  [204, 'Birthday saved!', 1],
  // the service does not store tags of this guest, so nothing was saved
  [404, 'Uh-oh', 0],
  [500, 'Uh-oh', 0],
])('a save that returns %d shows "%s"', async (replyStatus, title, closeCount) => {
  status = replyStatus
  const { renderScreen } = await startApp({ baseUrl: server.origin })
  const onClose = jest.fn()
  await renderScreen(<BirthdayModal isVisible onClose={onClose} />)
  fireEvent.press(screen.getByRole('button', { name: 'Day, 01' }))
  fireEvent.press(screen.getByRole('button', { name: '31' }))
  fireEvent.press(screen.getByRole('button', { name: 'Month, January' }))
  // the day changes from 31 to 29
  fireEvent.press(screen.getByRole('button', { name: 'February' }))
  fireEvent.press(screen.getByText('Unlock my birthday perks!'))
  await waitUntil('the result is shown', () => screen.queryByText(title))
  expect(server.requests[0]?.body).toEqual([{ tagKey: 'birthday', tagValue: '02-29' }])
  fireEvent.press(screen.getByText('Ok'))
  expect(onClose).toHaveBeenCalledTimes(closeCount)
  logged('error')
})

function Sheet() {
  const [isOpen, setOpen] = useState(true)
  return <BirthdayModal isVisible={isOpen} onClose={() => setOpen(false)} />
}

test('a failed save shows an alert if the guest has already closed the sheet', async () => {
  // the sheet starts with the birthday from onboarding that was not sent yet
  seedPersistedSlice('birthday', { unsent: '02-29' })
  let failRequest = () => {}
  status = new Promise((resolve) => {
    failRequest = () => resolve(500)
  })
  const { renderScreen } = await startApp({ baseUrl: server.origin })
  await renderScreen(<Sheet />)
  fireEvent.press(screen.getByText('Unlock my birthday perks!'))
  await waitUntil('the request is sent', () => server.requests.length)
  expect(screen.getByRole('button', { name: 'Day, 29' })).toBeDisabled()
  fireEvent.press(screen.getByText('Maybe later'))
  await act(async () => failRequest())
  await waitUntil('an alert is shown', () => phone.alerts.length)
  expect(phone.alerts).toMatchObject([{ title: 'Uh-oh', message: "We couldn't save your birthday. Please try again." }])
  logged('error')
})
