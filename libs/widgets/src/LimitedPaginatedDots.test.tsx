import { render, screen } from '@testing-library/react-native'
import { LimitedPaginatedDots } from './LimitedPaginatedDots'

test.each([
  [1, 0, 0, []],
  [3, 2, 3, []],
  [12, 0, 10, ['›']],
  [12, 6, 11, ['‹']],
  [12, 11, 10, ['‹']],
  [20, 9, 11, ['‹', '›']],
])('of %i pages, at index %i: shows %i dots and the arrows %j', (count, current, dots, signs) => {
  render(<LimitedPaginatedDots count={count} current={current} colour="red" label="Pages" />)
  const row = screen.queryByLabelText('Pages')
  const shown = row?.children ?? []
  expect(shown).toHaveLength(dots + signs.length)
  expect(screen.queryAllByText(/./).map((sign) => sign.props.children)).toEqual(signs)
  expect(JSON.stringify(screen.toJSON()).match(/"red"/g) ?? []).toHaveLength(dots ? 1 : 0)
})
