import { HomeStackNavigator } from '@core/frame/stacks/HomeStackNavigator'
import { lazyStacks } from '@core/frame/stacks/lazyStacks'
import type { TabStacks } from '@core/ui/navigation/routes'
import type { ComponentType } from 'react'

const stacks: Partial<Record<string, ComponentType>> = { Home: HomeStackNavigator, ...lazyStacks } satisfies Record<
  keyof TabStacks,
  ComponentType
>

/** The stack of a tab. The overflow button and unknown names get the home stack. */
export const stackOf = (tab: string) => (Object.hasOwn(stacks, tab) && stacks[tab]) || HomeStackNavigator
