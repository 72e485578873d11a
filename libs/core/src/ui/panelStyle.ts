import { atOpacity } from '@core/brand/colours'
import { getCanvasStepShade } from '@widgets/getCanvasStepShade'
import type { ViewStyle } from 'react-native'
import { isDarkSurface } from './iconColourOn'

/** Makes a panel stand out from its background: by a shadow in the venue's colour, or by a lighter shade if the background is dark. */
export const panelStyle = (surface: string, primary: string): ViewStyle =>
  isDarkSurface(surface)
    ? { backgroundColor: getCanvasStepShade(surface, 1, 'lighter') }
    : { backgroundColor: surface, boxShadow: `0 1px 2px ${atOpacity(primary, 0.06)}, 0 4px 16px ${atOpacity(primary, 0.08)}` }
