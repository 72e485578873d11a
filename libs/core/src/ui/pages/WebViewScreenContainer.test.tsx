import { ZuCoreComponentsProvider } from '@core/brand/components'
import { clock } from '@testing/clock'
import { touchMove } from '@testing/touchMove'
import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { PromoBannerScreenHeader } from './PromoBannerScreenHeader'
import { WebViewScreenContainer } from './WebViewScreenContainer'
import { resolveHeaderMode, type WebViewHeaderMode } from './webPage'

test.each([
  ['none', 'T', 'none'],
  ['noneSafeArea', 'T', 'noneSafeArea'],
  ['logo', 'T', 'logo'],
  ['title', 'T', 'title'],
  ['title', undefined, 'logo'],
  [undefined, 'T', 'title'],
  [undefined, undefined, 'logo'],
] as const)('header mode %s with the title %s resolves to %s', (mode, title, resolved) => {
  expect(resolveHeaderMode(mode, title)).toBe(resolved)
})

const onGoBack = jest.fn()
beforeEach(() => onGoBack.mockClear())

const pageWith = (headerMode: WebViewHeaderMode, presentationMode?: 'sheetUp90') => (
  <ZuCoreComponentsProvider components={{ PromoBannerScreenHeader }}>
    <WebViewScreenContainer title="Cart" headerMode={headerMode} presentationMode={presentationMode} onGoBack={onGoBack}>
      <Text>The page</Text>
    </WebViewScreenContainer>
  </ZuCoreComponentsProvider>
)

test.each([
  // the visible parts: title, logo, band behind the status bar, back button, sheet handle ("Close")
  ['title', undefined, ['Cart', 'Back']],
  ['logo', undefined, ['logo', 'Back']],
  ['noneSafeArea', undefined, ['band']],
  ['none', undefined, []],
  ['title', 'sheetUp90', ['Cart', 'Close']],
  ['noneSafeArea', 'sheetUp90', ['Close']],
] as const)('header mode %s, presented as %s, shows %j', (headerMode, presentationMode, parts) => {
  render(pageWith(headerMode, presentationMode))
  const found = {
    Cart: screen.queryByText('Cart'),
    logo: screen.queryByTestId('promo-banner-header-image'),
    band: screen.queryByTestId('status-bar-band'),
    Back: screen.queryByLabelText('Back'),
    Close: screen.queryByLabelText('Close'),
  }
  expect(Object.entries(found).flatMap(([part, element]) => (element ? [part] : []))).toEqual(parts)
})

test.each([
  ['79 px slowly stays open', [0, 9], 79, 1000, false],
  ['81 px slowly closes', [0, 9], 81, 1000, true],
  ['30 px, but fast, closes', [0, 9], 30, 30, true],
  ['sideways at first stays open', [25, 9], 200, 30, false],
] as const)('a sheet dragged %s', async (_, firstMove, distance, durationMs, closes) => {
  const { rerender } = render(pageWith('none', 'sheetUp90'))
  // the sheet re-renders between two moves
  const handle = () => screen.getByTestId('sheet-handle').props
  const half = [firstMove[0], firstMove[1] + distance / 2]
  const end = [firstMove[0], firstMove[1] + distance]
  await act(async () => handle().onStartShouldSetResponderCapture(touchMove([0, 0], [0, 0], 0, 0)))
  const firstEvent = touchMove([0, 0], firstMove, 0, 10)
  if (handle().onMoveShouldSetResponderCapture(firstEvent)) {
    await act(async () => handle().onResponderGrant(firstEvent))
    await act(async () => handle().onResponderMove(touchMove(firstMove, half, 10, durationMs / 2)))
    rerender(pageWith('none', 'sheetUp90'))
    await act(async () => handle().onResponderMove(touchMove(half, end, 10 + durationMs / 2, durationMs / 2)))
    await act(async () => {
      handle().onResponderRelease(touchMove(end, end, 10 + durationMs, 0))
      expect(onGoBack).not.toHaveBeenCalled()
    })
  }
  await clock.pass(1000)
  expect(onGoBack).toHaveBeenCalledTimes(closes ? 1 : 0)
})
