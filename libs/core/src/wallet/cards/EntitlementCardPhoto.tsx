/*
 * Fills the circle on a season pass with the downloaded photo, a spinner or a button that opens
 * the camera. `usePassPhoto` finds the pass in the store, fetches its image and records whether
 * the `Image` element could draw it, so both steps must succeed for the photo to stay. A picture
 * from `CameraModal` goes to `useSubmitPhoto`, which uploads it, tells the guest the result and
 * then informs the caller.
 */
import { useZuComponents } from '@core/brand/components'
import { type LookProps, useLook } from '@core/brand/useLook'
import type { CapturedPhoto } from '@core/camera/toUploadPhoto'
import { useBlob } from '@core/state/content/useBlob'
import { useAppDispatcher, useAppSelector } from '@core/state/store/store'
import { Glyph } from '@core/ui/Glyph'
import { iconColourOn } from '@core/ui/iconColourOn'
import { zuAlert } from '@core/ui/zuAlert'
import { boxNone } from '@widgets/boxNone'
import { Loader } from '@widgets/Loader'
import { PressableScale } from '@widgets/PressableScale'
import { useState } from 'react'
import { Image, View } from 'react-native'
import { selectSeasonPassByNumber } from '../entitlement'
import { resolveSeasonPassImageFileType, resolveSeasonPassImageKey, uploadSeasonPassImageAsync } from '../seasonPass'
import type { WalletRecord } from '../walletRecord'
import { entitlementCardPhotoColours, entitlementCardPhotoVariants } from './cardLooks'

declare module '@core/brand/componentSlots' {
  interface ComponentSlots {
    EntitlementCardPhoto: EntitlementCardPhotoProps
  }
}

type EntitlementCardPhotoProps = LookProps<typeof entitlementCardPhotoColours, typeof entitlementCardPhotoVariants> & {
  entitlement: WalletRecord
  /** called after every upload attempt, successful or not */
  onCapturePhoto?: (photo: CapturedPhoto) => void | Promise<void>
}

/** The photo on a season pass, or a button to add one. */
export function EntitlementCardPhoto({ entitlement: { seasonPassNumber }, onCapturePhoto, ...look }: EntitlementCardPhotoProps) {
  const { colours, classes } = useLook(look, entitlementCardPhotoColours, entitlementCardPhotoVariants)
  const { placeholderBackground = '#000000', placeholderIcon = '#FFFFFF', cardBackground, avatarBorder } = colours
  const foreground = iconColourOn(placeholderBackground, placeholderIcon)
  const { file, isLoading, onLoad, onError } = usePassPhoto(seasonPassNumber)
  const submit = useSubmitPhoto(seasonPassNumber, onCapturePhoto)
  const CameraModal = useZuComponents('CameraModal')
  const [isCameraOpen, setCameraOpen] = useState(false)
  // Has to stay below the hooks: React needs the same hooks in the same order on every render,
  // even if the number is missing in some of them.
  if (!seasonPassNumber) return null

  // The file is tested before `isLoading`, because the image must be mounted for `onLoad` to fire.
  // Until then the spinner lies on top of it.
  function photo() {
    if (file) {
      return (
        <View className={classes.avatarBordered()} style={{ backgroundColor: cardBackground, borderColor: avatarBorder }}>
          <Image
            source={{ uri: file }}
            accessibilityLabel="Photo of the pass holder"
            className={classes.avatarImage()}
            style={{ width: '100%', height: '100%' }}
            onLoad={onLoad}
            onError={onError}
          />
          {isLoading && (
            <View className={classes.avatarSpinner()}>
              <Loader size={32} colour={placeholderBackground} />
            </View>
          )}
        </View>
      )
    }
    // Shared by the spinner and the button, so that the circle looks the same when one replaces
    // the other.
    const circle = { className: classes.avatar(), style: { backgroundColor: placeholderBackground } }
    if (isLoading) {
      return (
        <View {...circle}>
          <Loader size={32} colour={foreground} />
        </View>
      )
    }
    return (
      <PressableScale accessibilityRole="button" accessibilityLabel="Add a photo" onPress={() => setCameraOpen(true)} {...circle}>
        <Glyph name="camera" size={28} color={foreground} />
      </PressableScale>
    )
  }

  return (
    <>
      <View className={classes.imageWrap()} style={boxNone}>
        {photo()}
      </View>
      {CameraModal && <CameraModal isVisible={isCameraOpen} onClose={() => setCameraOpen(false)} onSubmit={submit} facing="front" />}
    </>
  )
}

/** The downloaded photo, and whether it is still loading. */
function usePassPhoto(seasonPassNumber = '') {
  const pass = useAppSelector(selectSeasonPassByNumber(seasonPassNumber))
  // `||` also turns an empty url into undefined, so that a pass without a photo has only one form
  // and does not count as loading.
  const url = pass?.imageUrl || undefined
  const { fileName, error } = useBlob(url, true, resolveSeasonPassImageFileType(pass), resolveSeasonPassImageKey(pass))
  // Stores the outcome together with the file it belongs to. If `a.jpg` has failed and `b.jpg`
  // arrives, the names differ and the new file is tried, with no effect needed to reset the state.
  const [rendered, setRendered] = useState<{ file?: string; outcome?: 'loaded' | 'failed' }>({})
  // a new file has no outcome yet
  const outcome = rendered.file === fileName ? rendered.outcome : undefined
  // A failed download and a failed drawing end alike: the file is dropped and loading stops, which
  // brings back the button to add a photo.
  const hasFailed = error || outcome === 'failed'
  // Loading covers both the download and the drawing. With a url it is true until the image
  // reports an outcome or the download fails; without a url it is false from the start.
  return {
    file: hasFailed ? undefined : fileName,
    isLoading: Boolean(url) && !hasFailed && outcome !== 'loaded',
    onLoad: () => setRendered({ file: fileName, outcome: 'loaded' }),
    onError: () => setRendered({ file: fileName, outcome: 'failed' }),
  }
}

function useSubmitPhoto(seasonPassNumber: string | undefined, onCapturePhoto: EntitlementCardPhotoProps['onCapturePhoto']) {
  const dispatch = useAppDispatcher()
  return async (photo: CapturedPhoto) => {
    if (!seasonPassNumber) return
    // The dispatched thunk resolves to an action even if the upload fails, so success is read from
    // the action's type and not from a missing exception. Without photo data `&&` skips the
    // dispatch, and the attempt counts as failed.
    const isUploaded =
      Boolean(photo.base64) &&
      uploadSeasonPassImageAsync.fulfilled.match(await dispatch(uploadSeasonPassImageAsync({ seasonPassNumber, data: photo.base64 ?? '' })))
    if (isUploaded) zuAlert('SeasonPassPhotoUploaded', 'SeasonPassPhotoUploadedMessage')
    else zuAlert('SeasonPassPhotoUploadFailed', 'SeasonPassPhotoUploadFailedMessage')
    // Runs after the alert for failed uploads too. It is awaited, so a rejection in the callback
    // reaches the caller of the submit function.
    await onCapturePhoto?.(photo)
  }
}
