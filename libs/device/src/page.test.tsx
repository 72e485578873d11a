import { act, render } from '@testing-library/react-native'
import type { WebViewProps } from 'react-native-webview'
import { Page } from './page'

const mockView: { props?: WebViewProps } = {}

jest.mock('react-native-webview', () => ({
  WebView: (props: WebViewProps) => {
    mockView.props = props
    return null
  },
}))

const never = {} as never

test('a page that Android calls loaded and failed in one breath has failed', async () => {
  const heard: string[] = []
  render(<Page source={{ uri: 'https://a.example/' }} onLoad={() => heard.push('loaded')} onFail={() => heard.push('failed')} />)
  const { onLoad, onError } = mockView.props!
  const pass = () => act(() => new Promise((later) => setTimeout(later, 5)))
  onLoad?.(never)
  onError?.(never)
  await pass()
  expect(heard).toEqual(['failed'])
  onLoad?.(never)
  await pass()
  expect(heard).toEqual(['failed', 'loaded'])
})

test('only the page itself has to ask where it may go, not the frames in it', () => {
  render(<Page source={{ uri: 'https://a.example/' }} allow={() => false} />)
  const asks = (isTopFrame?: boolean) => mockView.props?.onShouldStartLoadWithRequest?.({ url: 'https://b.example/', isTopFrame } as never)
  // Android tells nothing of frames, since it asks for none
  expect([asks(true), asks(undefined), asks(false)]).toEqual([false, false, true])
})
