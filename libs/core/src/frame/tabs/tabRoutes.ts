import { HomeStackNavigator } from '@core/frame/stacks/HomeStackNavigator'
import { InfoStackNavigator } from '@core/frame/stacks/InfoStackNavigator'
import { MapStackNavigator } from '@core/frame/stacks/MapStackNavigator'
import { MessagingStackNavigator } from '@core/frame/stacks/MessagingStackNavigator'
import { PlanStackNavigator } from '@core/frame/stacks/PlanStackNavigator'
import { ProfileStackNavigator } from '@core/frame/stacks/ProfileStackNavigator'
import { StoreStackNavigator } from '@core/frame/stacks/StoreStackNavigator'
import { TipboardStackNavigator } from '@core/frame/stacks/TipboardStackNavigator'
import type { TabStacks } from '@core/ui/ways/routes'
import type { ComponentType } from 'react'

const stacks: Partial<Record<string, ComponentType>> = {
  Home: HomeStackNavigator,
  Map: MapStackNavigator,
  Messaging: MessagingStackNavigator,
  Profile: ProfileStackNavigator,
  Info: InfoStackNavigator,
  Store: StoreStackNavigator,
  Plan: PlanStackNavigator,
  Tipboard: TipboardStackNavigator,
} satisfies Record<keyof TabStacks, ComponentType>

/** What stands behind a tab. The overflow button's place, and a name that nobody knows, have the home stack. */
export const stackOf = (tab: string) => (Object.hasOwn(stacks, tab) && stacks[tab]) || HomeStackNavigator
