import { MountainsIcon } from 'phosphor-react-native/src/icons/Mountains'
import { PathIcon } from 'phosphor-react-native/src/icons/Path'
import { TrophyIcon } from 'phosphor-react-native/src/icons/Trophy'
import type { ComponentType } from 'react'

/** An icon as other components take it. */
export type IconComponent = ComponentType<{ width?: number; height?: number; color?: string }>

/** Icon sets by feature, for a customer's own screens. */
export const Icons = {
  Vevededu: { Terrain: MountainsIcon, Tracking: PathIcon, Leaderboard: TrophyIcon },
} satisfies Record<string, Record<string, IconComponent>>
