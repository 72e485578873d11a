import { clock } from '@testing/clock'
import { render } from '@testing-library/react-native'
import type { CameraViewProps } from 'expo-camera'
import { createRef, useImperativeHandle as mockHandle, type Ref } from 'react'
import { AppState } from 'react-native'
import { Camera, type Photo } from './camera'

const mockCamera: { props?: CameraViewProps; isRunning: boolean } = { isRunning: false }
const mockPhoto = { uri: 'file:///photo.jpg', width: 3, height: 4 }

jest.mock('expo-camera', () => ({
  CameraView: ({ ref, ...props }: CameraViewProps & { ref: Ref<object> }) => {
    mockCamera.props = props
    // on Android, the promise never settles if the camera has not started yet
    mockHandle(ref, () => ({ takePictureAsync: () => (mockCamera.isRunning ? mockPhoto : new Promise(() => {})) }))
    return null
  },
}))

beforeEach(() => {
  mockCamera.isRunning = false
})

test('takes a photo only when the camera is ready: at start, after switching cameras, and back in the foreground', async () => {
  clock.stop()
  const camera = createRef<{ takePhoto(quality: number): Promise<Photo> }>()
  const { rerender } = render(<Camera ref={camera} facing="back" onFail={() => {}} />)
  const shoot = async () => {
    const taken: Photo[] = []
    camera.current!.takePhoto(1).then((photo) => taken.push(photo))
    await clock.pass(500)
    expect(taken).toEqual([])
    mockCamera.isRunning = true
    mockCamera.props?.onCameraReady?.()
    await clock.pass(500)
    expect(taken).toEqual([mockPhoto])
    mockCamera.isRunning = false
  }
  await shoot()
  rerender(<Camera ref={camera} facing="front" onFail={() => {}} />)
  await shoot()
  // until now, the mocked app was in the background
  jest.mocked(AppState.addEventListener).mock.lastCall?.[1]('active')
  await shoot()
})

test.each([
  ['ean13', '012345678905', '0012345678905'],
  ['ean13', '4006381333931', '4006381333931'],
  ['code128', '012345678905', '012345678905'],
])('restores only a leading zero that is missing from an EAN-13 code: %s %s becomes %s', (type, data, expected) => {
  const onCode = jest.fn()
  render(<Camera facing="back" codes={['ean13', 'code128']} onCode={onCode} onFail={() => {}} />)
  mockCamera.props?.onBarcodeScanned?.({ type, data } as never)
  expect(onCode).toHaveBeenCalledWith(expected)
})
