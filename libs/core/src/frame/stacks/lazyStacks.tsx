import { lazyComponent } from '@core/brand/lazyComponent'
import type { ComponentType } from 'react'
import { ScreenLoading } from './ScreenLoading'

const lazyStack = <Props extends object>(load: () => Promise<ComponentType<Props>>) => lazyComponent(load, <ScreenLoading />)

/**
 * The stacks that open from a venue's home screen, each in its own chunk. They are preloaded in this order, so the most used come first. If
 * the guest opens one earlier, only that one has to load.
 */
export const lazyStacks = {
  Messaging: lazyStack(async () => (await import('./MessagingStackNavigator')).MessagingStackNavigator),
  Profile: lazyStack(async () => (await import('./profileChunk')).ProfileStackNavigator),
  Map: lazyStack(async () => (await import('./MapStackNavigator')).MapStackNavigator),
  Info: lazyStack(async () => (await import('./InfoStackNavigator')).InfoStackNavigator),
  Store: lazyStack(async () => (await import('./StoreStackNavigator')).StoreStackNavigator),
  Plan: lazyStack(async () => (await import('./PlanStackNavigator')).PlanStackNavigator),
  Tipboard: lazyStack(async () => (await import('./TipboardStackNavigator')).TipboardStackNavigator),
}
