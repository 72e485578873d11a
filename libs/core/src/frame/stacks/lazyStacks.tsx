import { lazyComponent } from '@core/brand/lazyComponent'
import type { ComponentType } from 'react'
import { ScreenLoading } from './ScreenLoading'

const late = <Props extends object>(load: () => Promise<ComponentType<Props>>) => lazyComponent(load, <ScreenLoading />)

/**
 * The stacks that open from a venue's home screen, each in its own chunk. They are preloaded in this order, so the most used come first. If
 * the guest opens one earlier, only that one has to load.
 */
export const lazyStacks = {
  Messaging: late(async () => (await import('./MessagingStackNavigator')).MessagingStackNavigator),
  Profile: late(async () => (await import('./profileChunk')).ProfileStackNavigator),
  Map: late(async () => (await import('./MapStackNavigator')).MapStackNavigator),
  Info: late(async () => (await import('./InfoStackNavigator')).InfoStackNavigator),
  Store: late(async () => (await import('./StoreStackNavigator')).StoreStackNavigator),
  Plan: late(async () => (await import('./PlanStackNavigator')).PlanStackNavigator),
  Tipboard: late(async () => (await import('./TipboardStackNavigator')).TipboardStackNavigator),
}
