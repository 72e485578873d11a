import { act, render } from '@testing-library/react-native'
import { useImperativeHandle as mockHandle, type Ref } from 'react'
import { BackHandler, Platform } from 'react-native'
import type { WebViewProps } from 'react-native-webview'
import { Page } from './page'

const mockView: { props?: WebViewProps; run: (script?: string) => void } = { run() {} }

jest.mock('react-native-webview', () => ({
  WebView: ({ ref, ...props }: WebViewProps & { ref: Ref<object> }) => {
    mockView.props = props
    mockHandle(ref, () => ({ injectJavaScript: (script: string) => mockView.run(script) }))
    return null
  },
}))
afterEach(() => jest.restoreAllMocks())

const event = {} as never

test('reports only the failure if Android reports a page as loaded and failed at the same time', async () => {
  const reported: string[] = []
  render(<Page source={{ uri: 'https://a.example/' }} onLoad={() => reported.push('loaded')} onFail={() => reported.push('failed')} />)
  const { onLoad, onError } = mockView.props!
  const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 5)))
  onLoad?.(event)
  onError?.(event)
  await settle()
  expect(reported).toEqual(['failed'])
  onLoad?.(event)
  await settle()
  expect(reported).toEqual(['failed', 'loaded'])
})

test('calls `shouldNavigate` for the page itself, but not for frames inside it', () => {
  render(<Page source={{ uri: 'https://a.example/' }} shouldNavigate={() => false} />)
  const isAllowed = (isTopFrame: boolean) =>
    mockView.props?.onShouldStartLoadWithRequest?.({ url: 'https://b.example/', isTopFrame } as never)
  expect([isAllowed(true), isAllowed(false)]).toEqual([false, true])
})

test('on Android, the back button closes a full-screen video, and is only handled while one is open', () => {
  jest.replaceProperty(Platform, 'OS', 'android')
  const backListeners: (() => unknown)[] = []
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
    backListeners.push(listener as () => unknown)
    return { remove: () => void backListeners.splice(backListeners.indexOf(listener as () => unknown), 1) }
  })
  render(<Page source={{ uri: 'https://a.example/' }} playsVideo />)

  const document = Object.assign(new EventTarget(), {
    fullscreenElement: null as string | null,
    setFullscreen(element: string | null) {
      document.fullscreenElement = element
      document.dispatchEvent(new Event('fullscreenchange'))
    },
    exitFullscreen: () => document.setFullscreen(null),
  })
  const bridge = { postMessage: (data: string) => mockView.props?.onMessage?.({ nativeEvent: { data } } as never) }
  mockView.run = (script = '') => new Function('document', 'ReactNativeWebView', script)(document, bridge)
  mockView.run(mockView.props?.injectedJavaScript)

  act(() => document.setFullscreen('video'))
  act(() => expect(backListeners.map((listener) => listener())).toEqual([true]))
  expect(document.fullscreenElement).toBeNull()
  expect(backListeners).toEqual([])

  act(() => document.setFullscreen('video'))
  act(() => document.setFullscreen(null))
  expect(backListeners).toEqual([])
})
