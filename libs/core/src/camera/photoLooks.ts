import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

const button = 'h-12 items-center justify-center rounded-xl border border-white/20 px-6'
const link = 'min-h-11 items-center justify-center px-4'

export const cameraModalColours = {
  default: { background: 'G0', action: 'primary', actionDisabled: 'G3' },
} satisfies ComponentColourTable

export const cameraModalVariants = createVariants({
  container: 'flex-1',
  messageContainer: 'flex-1 items-center justify-center gap-5 px-6',
  mediaArea: 'flex-1 justify-center',
  previewImage: 'aspect-square w-full',
  previewFooter: 'flex-row items-center justify-between px-6 py-6',
  retakeButton: link,
  uploadButton: button,
  retryButton: button,
  unavailableCancel: link,
})

export const cameraPhotoCaptureColours = {
  default: { action: 'primary', actionDisabled: 'G3', shutter: 'G6' },
} satisfies ComponentColourTable

export const cameraPhotoCaptureVariants = createVariants({
  container: 'flex-1',
  messageContainer: 'flex-1 items-center justify-center px-6',
  mediaArea: 'flex-1 justify-center',
  cameraFrame: 'aspect-square w-full overflow-hidden',
  permissionButton: `${button} mt-5`,
  permissionCancel: link,
  captureBar: 'flex-row items-center justify-between px-6 py-6',
  cancelButton: `${link} w-[72px] px-0`,
  shutterButton: 'h-[72px] w-[72px] rounded-full border-4 p-1',
})

export const libraryPhotoPickerVariants = createVariants({
  captureBarButton: 'min-h-11 w-[72px] items-center justify-center',
  permissionScreenButton: `${link} mt-3`,
})
