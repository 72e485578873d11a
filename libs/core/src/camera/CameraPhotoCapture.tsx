import { useZuComponents } from '@core/brand/components'
import { type LookProps, useLook } from '@core/brand/useLook'
import { useAsyncAction } from '@core/ui/useAsyncAction'
import { ZuText } from '@core/ui/ZuText'
import { Camera, type Photo } from '@device/camera'
import { PressableScale } from '@widgets/PressableScale'
import { useRef } from 'react'
import { View } from 'react-native'
import { CameraGate } from './CameraGate'
import type { PhotoCallbacks } from './LibraryPhotoPicker'
import { cameraPhotoCaptureColours, cameraPhotoCaptureVariants } from './photoLooks'
import { toUploadPhoto } from './toUploadPhoto'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    CameraPhotoCapture: CameraPhotoCaptureProps
  }
}

type CameraPhotoCaptureProps = LookProps<typeof cameraPhotoCaptureColours, typeof cameraPhotoCaptureVariants> &
  PhotoCallbacks & {
    facing?: 'front' | 'back'
    onCancel: () => void
  }

const textProps = (element: string, text: string) => ({ component: 'CameraPhotoCapture', element, text })

const notices = {
  askable: {
    message: textProps('permissionMessage', 'We need camera access to take a photo.'),
    button: textProps('permissionButton', 'Allow Camera'),
  },
  refused: {
    message: textProps('permissionMessage', 'Camera access is turned off. Enable it in Settings to take a photo.'),
    button: textProps('permissionButton', 'Open Settings'),
  },
  unavailable: [{ component: 'CameraPhotoCapture', element: 'permissionMessage', textId: 'PhotoCaptureUnavailable' }],
}

/** Takes a photo with the camera, or lets the guest choose an existing one. */
export function CameraPhotoCapture({ facing = 'back', onPhoto, onError, onCancel, ...look }: CameraPhotoCaptureProps) {
  const { colours, classes } = useLook(look, cameraPhotoCaptureColours, cameraPhotoCaptureVariants)
  const LibraryPhotoPicker = useZuComponents('LibraryPhotoPicker')
  const camera = useRef<{ takePhoto(quality: number): Promise<Photo> }>(null)
  const [isBusy, takePhoto] = useAsyncAction(async () => {
    if (!camera.current) return
    try {
      onPhoto(await toUploadPhoto(await camera.current.takePhoto(0.7)))
    } catch {
      onError('PhotoCaptureUnavailable')
    }
  })

  const cancel = (className: string) => (
    <PressableScale accessibilityRole="button" onPress={onCancel} className={className}>
      <ZuText {...textProps('cancelButton', 'Cancel')} />
    </PressableScale>
  )
  const picker = (placement: 'captureBar' | 'permissionScreen') =>
    LibraryPhotoPicker && <LibraryPhotoPicker placement={placement} onPhoto={onPhoto} onError={onError} />

  return (
    <CameraGate
      {...notices}
      waitingClassName={classes.container()}
      noticeClassName={classes.messageContainer()}
      buttonClassName={classes.permissionButton()}
      buttonColour={colours.action}
      alternatives={
        <>
          {picker('permissionScreen')}
          {cancel(classes.permissionCancel())}
        </>
      }
    >
      {() => (
        <View className={classes.container()}>
          <View className={classes.mediaArea()}>
            <View className={classes.cameraFrame()}>
              <Camera ref={camera} facing={facing} onFail={() => onError('PhotoCaptureUnavailable')} />
            </View>
          </View>
          <View className={classes.captureBar()}>
            {cancel(classes.cancelButton())}
            <PressableScale
              accessibilityRole="button"
              accessibilityLabel="Take photo"
              aria-disabled={isBusy}
              onPress={takePhoto}
              className={classes.shutterButton()}
              style={{ borderColor: colours.shutter }}
            >
              <View className="flex-1 rounded-full" style={{ backgroundColor: isBusy ? colours.actionDisabled : colours.shutter }} />
            </PressableScale>
            {picker('captureBar')}
          </View>
        </View>
      )}
    </CameraGate>
  )
}
