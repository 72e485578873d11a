import { phone } from '@device/phone'
import { startApp } from '@testing/startApp'
import { waitUntil } from '@testing/waitUntil'
import { render, screen } from '@testing-library/react-native'
import { VenueHoursIcon } from './VenueHoursIcon'

const url = 'https://images.example/outline.svg'
const svg = '<svg viewBox="0 0 8 8"><path d="M0 0h8" style="fill: none; stroke: #123"/></svg>'

test('colours the lines of an icon, and does not fill its shapes', async () => {
  phone.serve(url, { bytes: new TextEncoder().encode(svg) })
  const { wrapper } = await startApp()
  render(<VenueHoursIcon url={url} colour="#0055AA" fallback={() => null} />, { wrapper })
  const path = await waitUntil('the icon is loaded', () => screen.UNSAFE_root.findAll(({ type }) => String(type) === 'RNSVGPath')[0])
  const { fill, stroke } = path.props
  expect({ fill, stroke }).toEqual({ fill: null, stroke: { type: 2 } })
})
