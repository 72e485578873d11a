import { useAsyncAction } from '@core/ui/useAsyncAction'
import { ZuText } from '@core/ui/ZuText'
import { pickPhoto } from '@device/photos'
import { PressableScale } from '@widgets/PressableScale'
import { libraryPhotoPickerVariants } from './photoLooks'
import { type CapturedPhoto, toUploadPhoto } from './toUploadPhoto'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    LibraryPhotoPicker: LibraryPhotoPickerProps
  }
}

export type PhotoCallbacks = {
  onPhoto: (photo: CapturedPhoto) => void
  /** called with the text id of the error message */
  onError: (textId: string) => void
}

type LibraryPhotoPickerProps = PhotoCallbacks & {
  placement: 'captureBar' | 'permissionScreen'
  zuStyle?: typeof libraryPhotoPickerVariants
  classNames?: Parameters<typeof libraryPhotoPickerVariants>[0]
  className?: string
}

/** Lets the guest choose one of their photos. */
export function LibraryPhotoPicker({
  placement,
  onPhoto,
  onError,
  zuStyle = libraryPhotoPickerVariants,
  classNames,
  className,
}: LibraryPhotoPickerProps) {
  const classes = zuStyle(classNames)
  const isInBar = placement === 'captureBar'
  const [isBusy, pick] = useAsyncAction(async () => {
    try {
      const photo = await pickPhoto()
      if (photo) onPhoto(await toUploadPhoto(photo))
    } catch {
      onError('PhotoLibraryUnavailable')
    }
  })
  return (
    <PressableScale
      accessibilityRole="button"
      aria-disabled={isBusy}
      onPress={pick}
      className={(isInBar ? classes.captureBarButton : classes.permissionScreenButton)(className)}
    >
      <ZuText component="LibraryPhotoPicker" element="label" text={isInBar ? 'Library' : 'Choose from Library'} numberOfLines={1} />
    </PressableScale>
  )
}
