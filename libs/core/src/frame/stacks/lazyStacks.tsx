import { lazyComponent } from '@core/brand/lazyComponent'
import type { ComponentType } from 'react'
import { ScreenLoading } from './ScreenLoading'

const late = <Props extends object>(load: () => Promise<ComponentType<Props>>) => lazyComponent(load, <ScreenLoading />)

/**
 * What opens from a park's home, a file for each capability, the most wanted first. They come one after the other in idle time;
 * who opens one earlier waits for that one alone.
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
