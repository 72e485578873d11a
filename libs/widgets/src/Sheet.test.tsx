import { clock } from '@testing/clock'
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native'
import { useState } from 'react'
import { Modal, Text } from 'react-native'
import { ModalLayer } from './ModalLayer'
import { PressableScale } from './PressableScale'
import { Sheet } from './Sheet'

function Screen() {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <PressableScale accessibilityRole="button" onPress={() => setIsOpen(true)}>
        <Text>Filter</Text>
      </PressableScale>
      <Sheet visible={isOpen} onClose={() => setIsOpen(false)} closeLabel="Close sheet" colour="white">
        <Text>Pace</Text>
      </Sheet>
    </>
  )
}

test('a sheet closes on a press on its backdrop or its handle, and on the back button', async () => {
  const [backdrop, handle] = [0, 1].map((index) => () => userEvent.press(screen.getAllByRole('button', { name: 'Close sheet' })[index]!))
  const back = async () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose')

  render(<Screen />)
  for (const close of [backdrop!, handle!, back]) {
    expect(screen.queryByText('Pace')).not.toBeOnTheScreen()
    await userEvent.press(screen.getByRole('button', { name: 'Filter' }))
    expect(screen.getByText('Pace')).toBeOnTheScreen()
    await close()
    await clock.pass(300)
  }
  expect(screen.queryByText('Pace')).not.toBeOnTheScreen()
})

test('a dialog in a sheet closes before the sheet: iOS keeps the sheet open if both close at the same time', async () => {
  const sheet = (visible: boolean) => (
    <Sheet visible={visible} onClose={() => {}} closeLabel="Close sheet" colour="white">
      <Text>Birthday</Text>
      <ModalLayer onClose={() => {}}>
        <Text>Saved</Text>
      </ModalLayer>
    </Sheet>
  )
  render(sheet(true))
  expect(screen.getByText('Saved')).toBeOnTheScreen()
  screen.rerender(sheet(false))
  expect(screen.queryByText('Saved')).toBeNull()
  expect(screen.getByText('Birthday')).toBeOnTheScreen()
})
