import { clock } from '@testing/clock'
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native'
import { useState } from 'react'
import { Modal, Text } from 'react-native'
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

test('a sheet closes by a press behind it, by its handle and by the back button', async () => {
  const [backdrop, handle] = [0, 1].map((index) => () => userEvent.press(screen.getAllByRole('button', { name: 'Close sheet' })[index]!))
  const back = async () => fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose')

  render(<Screen />)
  for (const leave of [backdrop!, handle!, back]) {
    expect(screen.queryByText('Pace')).not.toBeOnTheScreen()
    await userEvent.press(screen.getByRole('button', { name: 'Filter' }))
    expect(screen.getByText('Pace')).toBeOnTheScreen()
    await leave()
    await clock.pass(300)
  }
  expect(screen.queryByText('Pace')).not.toBeOnTheScreen()
})
