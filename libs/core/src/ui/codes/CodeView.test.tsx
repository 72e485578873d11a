import { render, screen } from '@testing-library/react-native'
import { PelvaneBarcode } from './PelvaneBarcode'
import { PelvaneQRCode } from './PelvaneQRCode'

test.each([
  ['QR code', PelvaneQRCode],
  ['barcode', PelvaneBarcode],
])('an iPhone that inverts colours leaves a %s as it is, because scanners may not read a white one on black', (_, Code) => {
  render(<Code value="CR390700004" />)
  expect(screen.getByRole('image')).toHaveProp('accessibilityIgnoresInvertColors', true)
})
