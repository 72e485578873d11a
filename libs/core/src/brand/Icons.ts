import type { IconProps } from 'phosphor-react-native'
import type { ComponentType } from 'react'
import { withZuComponentOverrides } from './components'
import { lateComponents } from './lateComponent'

/** An icon as other components take it. */
export type IconComponent = ComponentType<{ width?: number; height?: number; color?: string }>

/** The icon with its shapes filled in, not drawn in lines. */
export const filled = (Icon: ComponentType<IconProps>): IconComponent => withZuComponentOverrides(Icon, { weight: 'fill' })

export const lateIcon = lateComponents(() => import('./coreIcons'))

/** Icon sets by feature, for a customer's own screens. */
export const Icons = {
  Vevededu: { Terrain: lateIcon('MountainsIcon'), Tracking: lateIcon('PathIcon'), Leaderboard: lateIcon('TrophyIcon') },
} satisfies Record<string, Record<string, IconComponent>>
