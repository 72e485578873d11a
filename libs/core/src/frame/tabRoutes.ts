import type { ComponentType } from 'react'
import { InfoStackNavigator, MapStackNavigator, ProfileStackNavigator, TipboardStackNavigator } from './comingStacks'
import { HomeStackNavigator } from './HomeStackNavigator'
import { MessagingStackNavigator } from './MessagingStackNavigator'
import { PlanStackNavigator } from './PlanStackNavigator'
import { StoreStackNavigator } from './StoreStackNavigator'

const stacks: Record<string, ComponentType> = {
  Home: HomeStackNavigator,
  Map: MapStackNavigator,
  Messaging: MessagingStackNavigator,
  Profile: ProfileStackNavigator,
  Info: InfoStackNavigator,
  Store: StoreStackNavigator,
  Plan: PlanStackNavigator,
  Tipboard: TipboardStackNavigator,
}

/** What stands behind a tab. The overflow button's place, and a name that nobody knows, have the home stack. */
export const stackOf = (tab: string) => (Object.hasOwn(stacks, tab) && stacks[tab]) || HomeStackNavigator
