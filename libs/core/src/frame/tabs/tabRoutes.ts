import { HomeStackNavigator } from '@core/frame/stacks/HomeStackNavigator'
import { laterStacks } from '@core/frame/stacks/laterStacks'
import type { TabStacks } from '@core/ui/ways/routes'
import type { ComponentType } from 'react'

const stacks: Partial<Record<string, ComponentType>> = { Home: HomeStackNavigator, ...laterStacks } satisfies Record<
  keyof TabStacks,
  ComponentType
>

/** What stands behind a tab. The overflow button's place, and a name that nobody knows, have the home stack. */
export const stackOf = (tab: string) => (Object.hasOwn(stacks, tab) && stacks[tab]) || HomeStackNavigator
