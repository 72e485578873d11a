import { InfoStackNavigator, MapStackNavigator, ProfileStackNavigator, TipboardStackNavigator } from '@core/frame/stacks/comingStacks'
import { HomeStackNavigator } from '@core/frame/stacks/HomeStackNavigator'
import { MessagingStackNavigator } from '@core/frame/stacks/MessagingStackNavigator'
import { PlanStackNavigator } from '@core/frame/stacks/PlanStackNavigator'
import { StoreStackNavigator } from '@core/frame/stacks/StoreStackNavigator'
import type { ComponentType } from 'react'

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
