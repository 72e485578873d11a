import { waitUntil } from '@testing/waitUntil'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { ReorderableList } from './ReorderableList'

test('lifting a row re-renders only that row', async () => {
  const renders: string[] = []
  render(
    <ReorderableList
      items={[{ id: 'wheel' }, { id: 'parade' }]}
      rowHeight={92}
      onReorder={() => {}}
      renderDropIndicator={() => <Text>here</Text>}
      renderRow={({ id }, { isActive, drag }) => {
        renders.push(isActive ? `${id}, lifted` : id)
        return <Text onPress={drag}>{id}</Text>
      }}
    />,
  )
  renders.length = 0
  fireEvent.press(screen.getByText('parade'))
  await waitUntil('the row is lifted', () => renders.includes('parade, lifted'))
  expect(renders).not.toContain('wheel')
})
