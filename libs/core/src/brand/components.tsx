import { type ComponentType, createContext, type PropsWithChildren, useContext } from 'react'
import type { ComponentSlots, ComponentTable } from './componentSlots'
import { ZuCoreComponents } from './coreComponents'

export const ZuCoreComponentsContext = createContext<ComponentTable | undefined>(undefined)

/** Provides the core's components, some of them replaced by the brand's. */
export function ZuCoreComponentsProvider({ components, children }: PropsWithChildren<{ components?: ComponentTable }>) {
  return <ZuCoreComponentsContext value={{ ...ZuCoreComponents, ...components }}>{children}</ZuCoreComponentsContext>
}

/** Returns undefined for an empty slot. */
export function useZuComponents<Slot extends keyof ComponentSlots>(slot: Slot): ComponentTable[Slot] {
  const components = useContext(ZuCoreComponentsContext)
  if (!components) throw new Error('useZuComponents must be used within an ZuCoreComponentsProvider')
  return components[slot]
}

export const getBrandComponents = (brand?: { components?: ComponentTable }): ComponentTable => brand?.components ?? {}

type Overridden<Props, Fixed> = Omit<Props, keyof Fixed> & { [Prop in keyof Fixed & keyof Props]?: Props[Prop] }

/** Wraps a component and sets some of its props. Callers cannot override them. */
export function withZuComponentOverrides<Props extends object, Fixed extends Partial<Props>>(
  Component: ComponentType<Props>,
  fixed: Fixed,
) {
  return function ZuComponentWithOverrides(props: Overridden<Props, Fixed>) {
    return <Component {...(props as unknown as Props)} {...fixed} />
  }
}
