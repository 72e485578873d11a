import { Dimensions } from 'react-native'

export type SvgHeaderProps = { opacity?: number; colour?: string }

/**
 * The strip at the foot of a hero carousel is a row of copies, each under two slides: twice the window's width when the app starts.
 * So it moves as the slides do, and what a drawing has at its two ends has to meet.
 */
export const VIEW_BOX_WIDTH = 2 * Dimensions.get('window').width
