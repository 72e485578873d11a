import type { IconProps } from 'phosphor-react-native'
import type { ComponentType } from 'react'
import { withZuComponentOverrides } from './components'
import { lazyComponents } from './lazyComponent'

/** The props that the app uses for all icons. */
export type IconComponent = ComponentType<{ width?: number; height?: number; color?: string }>

/** Returns the filled version of an outlined icon. */
export const filled = (Icon: ComponentType<IconProps>): IconComponent => withZuComponentOverrides(Icon, { weight: 'fill' })

export const lazyIcon = lazyComponents(() => import('./coreIcons'))

/** Icon sets by feature, for a customer's own screens. */
export const Icons = {
  Vevededu: { Terrain: lazyIcon('MountainsIcon'), Tracking: lazyIcon('PathIcon'), Leaderboard: lazyIcon('TrophyIcon') },
} satisfies Record<string, Record<string, IconComponent>>
