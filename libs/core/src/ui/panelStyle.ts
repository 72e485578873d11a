import { atOpacity } from '@core/brand/colours'
import { getCanvasStepShade } from '@widgets/getCanvasStepShade'
import type { ViewStyle } from 'react-native'
import { isDarkSurface } from './iconColourOn'

/** A panel rises from its ground: by a shadow in the venue's colour, on a dark one by a lighter shade. */
export const panelStyle = (surface: string, primary: string): ViewStyle =>
  isDarkSurface(surface)
    ? { backgroundColor: getCanvasStepShade(surface, 1, 'lighter') }
    : { backgroundColor: surface, boxShadow: `0 1px 2px ${atOpacity(primary, 0.06)}, 0 4px 16px ${atOpacity(primary, 0.08)}` }
