import type { IconProps } from 'phosphor-react-native'
import type { ComponentType } from 'react'
import { withZuComponentOverrides } from './components'
import { lazyComponents } from './lazyComponent'

/** An icon as other components take it. */
export type IconComponent = ComponentType<{ width?: number; height?: number; color?: string }>

/** The icon with its shapes filled in, not drawn in lines. */
export const filled = (Icon: ComponentType<IconProps>): IconComponent => withZuComponentOverrides(Icon, { weight: 'fill' })

export const lazyIcon = lazyComponents(() => import('./coreIcons'))

/** Icon sets by feature, for a customer's own screens. */
export const Icons = {
  Vevededu: { Terrain: lazyIcon('MountainsIcon'), Tracking: lazyIcon('PathIcon'), Leaderboard: lazyIcon('TrophyIcon') },
} satisfies Record<string, Record<string, IconComponent>>
