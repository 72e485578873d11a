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

test('"Back" on Android ends a film that fills the screen, and then leads back again', () => {
  jest.replaceProperty(Platform, 'OS', 'android')
  const hearing: (() => unknown)[] = []
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_, hear) => {
    hearing.push(hear as () => unknown)
    return { remove: () => void hearing.splice(hearing.indexOf(hear as () => unknown), 1) }
  })
  render(<Page source={{ uri: 'https://a.example/' }} playsVideo />)

  const document = Object.assign(new EventTarget(), {
    fullscreenElement: null as string | null,
    fill(element: string | null) {
      document.fullscreenElement = element
      document.dispatchEvent(new Event('fullscreenchange'))
    },
    exitFullscreen: () => document.fill(null),
  })
  const bridge = { postMessage: (data: string) => mockView.props?.onMessage?.({ nativeEvent: { data } } as never) }
  mockView.run = (script = '') => new Function('document', 'ReactNativeWebView', script)(document, bridge)
  mockView.run(mockView.props?.injectedJavaScript)

  act(() => document.fill('film'))
  act(() => expect(hearing.map((hear) => hear())).toEqual([true]))
  expect(document.fullscreenElement).toBeNull()
  expect(hearing).toEqual([])

  act(() => document.fill('film'))
  act(() => document.fill(null))
  expect(hearing).toEqual([])
})
