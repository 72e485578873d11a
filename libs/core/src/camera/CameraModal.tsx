import { useZuComponents } from '@core/brand/components'
import { type LookProps, useLook } from '@core/brand/useLook'
import { useAsyncAction } from '@core/ui/useAsyncAction'
import { ZuText } from '@core/ui/ZuText'
import { ModalLayer } from '@widgets/ModalLayer'
import { PressableScale } from '@widgets/PressableScale'
import { useSheetAnimation } from '@widgets/useSheetAnimation'
import { useEffect, useRef, useState } from 'react'
import { Animated, Image, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { cameraModalColours, cameraModalVariants } from './photoLooks'
import { type CapturedPhoto, deletePhoto } from './toUploadPhoto'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    CameraModal: CameraModalProps
  }
}

type PhotoStepsProps = {
  /** called when the guest closes the camera, and after `onSubmit` has succeeded; both may happen for the same photo */
  onClose: () => void
  /**
   * The preview stays open until the promise resolves or the guest closes it. If the promise rejects, the guest can try again, but
   * `onSubmit` has to show the error message itself. The photo's file exists at least until the promise settles.
   */
  onSubmit: (photo: CapturedPhoto) => Promise<void>
  facing?: 'front' | 'back'
}

type CameraModalLook = LookProps<typeof cameraModalColours, typeof cameraModalVariants>
type CameraModalProps = CameraModalLook & PhotoStepsProps & { isVisible: boolean }

/** Full-screen camera with a preview. Passes the photo to `onSubmit`. Each time it opens, it starts from the beginning. */
export function CameraModal({ isVisible, ...props }: CameraModalProps) {
  const { mounted, slideAnim } = useSheetAnimation(isVisible)
  const [previous, setPrevious] = useState({ isVisible, openCount: 0 })
  if (previous.isVisible !== isVisible) setPrevious({ isVisible, openCount: previous.openCount + (isVisible ? 1 : 0) })
  if (!mounted) return null
  return (
    <ModalLayer label="Take photo" isLeaving={!isVisible} onClose={props.onClose}>
      <Animated.View style={{ flex: 1, transform: [{ translateY: slideAnim }] }}>
        <PhotoSteps key={previous.openCount} {...props} />
      </Animated.View>
    </ModalLayer>
  )
}

function PhotoSteps({ onClose, onSubmit, facing = 'back', ...look }: CameraModalLook & PhotoStepsProps) {
  const { colours, classes } = useLook(look, cameraModalColours, cameraModalVariants)
  const { top, bottom } = useSafeAreaInsets()
  const CameraPhotoCapture = useZuComponents('CameraPhotoCapture')
  const [photo, setPhoto] = useState<CapturedPhoto | null>(null)
  const upload = useRef<Promise<boolean>>(undefined)
  // deletes the photo's file once the photo is no longer shown, but not while it is being uploaded
  useEffect(() => (photo ? () => void Promise.resolve(upload.current).then(() => deletePhoto(photo)) : undefined), [photo])
  const [errorTextId, setError] = useState<string | null>(null)
  // the guest may close these steps, and open new ones, before a photo or upload is finished
  const isUnmounted = useRef(false)
  useEffect(
    () => () => {
      isUnmounted.current = true
    },
    [],
  )
  const showPhoto = (taken: CapturedPhoto) => (isUnmounted.current ? deletePhoto(taken) : setPhoto(taken))
  const [isSubmitting, submit] = useAsyncAction(async () => {
    if (!photo) return
    upload.current = onSubmit(photo).then(
      () => true,
      () => false,
    )
    const isUploaded = await upload.current
    if (isUploaded && !isUnmounted.current) onClose()
  })

  const button = (element: string, label: string, className: string, onPress: () => void, colour?: string) => (
    <PressableScale
      accessibilityRole="button"
      aria-disabled={isSubmitting}
      onPress={isSubmitting ? undefined : onPress}
      className={className}
      style={{ backgroundColor: colour }}
    >
      <ZuText component="CameraModal" element={element} text={label} on={colour} />
    </PressableScale>
  )

  function step() {
    if (photo) {
      return (
        <>
          <View className={classes.mediaArea()}>
            <Image source={{ uri: photo.uri }} accessibilityLabel="Your photo" className={classes.previewImage()} style={squareImage} />
          </View>
          <View className={classes.previewFooter()}>
            {button('retakeButton', 'Retake', classes.retakeButton(), () => setPhoto(null))}
            {button(
              'uploadButton',
              isSubmitting ? 'Uploading…' : 'Upload',
              classes.uploadButton(),
              submit,
              isSubmitting ? colours.actionDisabled : colours.action,
            )}
          </View>
        </>
      )
    }
    if (errorTextId) {
      return (
        <View className={classes.messageContainer()}>
          <ZuText component="CameraModal" element="unavailableMessage" textId={errorTextId} />
          {button('retryButton', 'Try Again', classes.retryButton(), () => setError(null), colours.action)}
          {button('cancelButton', 'Cancel', classes.unavailableCancel(), onClose)}
        </View>
      )
    }
    return CameraPhotoCapture && <CameraPhotoCapture facing={facing} onPhoto={showPhoto} onError={setError} onCancel={onClose} />
  }

  return (
    <View className={classes.container()} style={{ backgroundColor: colours.background, paddingTop: top, paddingBottom: bottom }}>
      {step()}
    </View>
  )
}

// not as classes: in browsers the image's own size would override them
const squareImage = { width: '100%', aspectRatio: 1 } as const
