import { Dimensions } from 'react-native'

export type SvgHeaderProps = { opacity?: number; colour?: string }

/**
 * Width of one copy of the header strip: two slides, for the window width at app start. The strip at the bottom of a hero carousel is a row of
 * copies that scrolls with the slides, so the left and right ends of a drawing must match.
 */
export const VIEW_BOX_WIDTH = 2 * Dimensions.get('window').width
