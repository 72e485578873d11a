/*
 * Takes the photo of a season pass through the whole flow, from the button and the photo library
 * to the upload, with a local server and a simulated phone. The server holds a PUT open until the
 * test calls `replyToUpload`, so a test controls what happens while an upload is still running.
 * Before each test the app is started again and the component rendered for a ticket with a season
 * pass number, without which it would render nothing.
 */
import { TicketingSystem } from '@core/state/store/ticketingSystem'
import { phone } from '@device/phone'
import { clock } from '@testing/clock'
import { localServer } from '@testing/localServer'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { fireEvent, screen, userEvent } from '@testing-library/react-native'
import { EntitlementCardPhoto } from './EntitlementCardPhoto'

const guest = userEvent.setup()

/**
 * Assigned when a PUT arrives, so a test must wait for that request before it calls this.
 */
let replyToUpload: (status: number) => void
const server = localServer(({ method }) => (method === 'PUT' ? new Promise<number>((resolve) => (replyToUpload = resolve)) : 404))

/**
 * Waits for each control before pressing it. It ends with the press on "Upload", when the request
 * may not have reached the server yet.
 */
async function choosePhoto() {
  await guest.press(await waitUntil('a photo can be added', () => screen.queryByLabelText('Add a photo')))
  await guest.press(await waitUntil('the photo library is offered', () => screen.queryByText('Choose from Library')))
  await guest.press(await waitUntil('the photo is shown', () => screen.queryByText('Upload')))
}

beforeEach(async () => {
  phone.chosenPhoto = { uri: 'file:///me.jpg', width: 3024, height: 4032 }
  const { renderScreen } = await startApp({
    baseUrl: server.origin,
    systemOfRecord: TicketingSystem.Brevant,
    brevantHeadless: { enabled: true, merchantId: '100', baseUrl: server.origin },
  })
  await renderScreen(<EntitlementCardPhoto entitlement={{ id: 't', entitlementType: 'Ticket', seasonPassNumber: '7' }} />)
})

test('uploads the centre of a photo, scaled down to a small square', async () => {
  await choosePhoto()
  // The largest centred square of a 3024 by 4032 photo: 4032 − 3024 = 1008 points of height are
  // spare, and half of them, 504, lie above the crop.
  expect(phone.crops).toEqual([
    { crop: { originX: 0, originY: 504, width: 3024, height: 3024 }, size: { width: 400, height: 400 }, quality: 0.6 },
  ])
  await waitUntil('the upload has started', () => server.requests.some(({ method }) => method === 'PUT'))
  expect(screen.getByText('Uploading…')).toBeOnTheScreen()
  replyToUpload(204)
  await waitUntil('the guest sees the result', () => phone.alerts.length)
  expect(phone.alerts[0]?.title).toBe('Photo uploaded')
  await waitUntil('the camera has closed', () => !screen.queryByText('Uploading…'))
  await waitUntil('the temporary file is deleted', () => phone.disk.size === 0)
})

test('a late upload result does not close a photo picker that the guest has opened again', async () => {
  await choosePhoto()
  await waitUntil('the upload has started', () => server.requests.some(({ method }) => method === 'PUT'))
  // Closes the picker while the server still holds the request open.
  fireEvent(screen.getByLabelText('Take photo'), 'accessibilityEscape')
  await clock.pass(500)
  expect(screen.queryByText('Uploading…')).toBeNull()

  await guest.press(screen.getByLabelText('Add a photo'))
  await clock.pass(500)
  // The file has to outlive the closed picker, because its upload is still running. It may go only
  // after the reply.
  expect(phone.disk.size).toBe(1)
  replyToUpload(204)
  await waitUntil('the guest sees the result', () => phone.alerts.length)
  await clock.pass(500)
  expect(phone.disk.size).toBe(0)
  expect(screen.getByText('Choose from Library')).toBeOnTheScreen()
})

test('reports a failed upload if the photo has no data', async () => {
  phone.photoData = undefined
  await choosePhoto()
  // No reply from the server is needed here: without data, `useSubmitPhoto` skips the upload and
  // reports the failure directly.
  await waitUntil('the guest sees the result', () => phone.alerts.length)
  expect(phone.alerts[0]?.title).toBe('Upload failed')
})
