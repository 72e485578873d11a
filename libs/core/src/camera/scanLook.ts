import type { ComponentColourTable } from '@core/brand/colours'
import { createVariants } from '@core/brand/variants'

export const scanColours = {
  default: {
    reticle: 'highlight',
    scanLine: 'highlight',
    permissionButton: 'primary',
    scanAgainButton: 'highlight',
  },
} satisfies ComponentColourTable

// the border makes a dark brand's button visible on the black background
const button = 'h-12 px-6 rounded-xl border border-white/20 items-center justify-center'

export const scanVariants = createVariants({
  container: 'flex-1 bg-black',
  centered: 'flex-1 bg-black items-center justify-center px-6',
  camera: 'absolute inset-0',
  overlay: 'absolute inset-0 items-center justify-center overflow-hidden',
  reticle: 'w-60 h-60 border-[3px] rounded-3xl overflow-hidden',
  scanLine: 'absolute left-2 right-2 h-0.5 rounded-full',
  hintWrap: 'mt-6 px-6 items-center',
  resultBar: 'absolute left-0 right-0 bottom-0 bg-black/85 px-4 pt-4',
  permissionButton: `${button} mt-5`,
  actionButton: `${button} mt-3`,
})
