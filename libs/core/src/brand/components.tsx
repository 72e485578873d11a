import { type ComponentType, createContext, type PropsWithChildren, useContext } from 'react'
import type { ComponentSlots, ComponentTable } from './componentSlots'
import { ZuCoreComponents } from './coreComponents'

export const ZuCoreComponentsContext = createContext<ComponentTable | undefined>(undefined)

/** Hands down the core's components, with those that the brand replaces. */
export function ZuCoreComponentsProvider({ components, children }: PropsWithChildren<{ components?: ComponentTable }>) {
  return <ZuCoreComponentsContext value={{ ...ZuCoreComponents, ...components }}>{children}</ZuCoreComponentsContext>
}

/** Nothing for an empty slot. */
export function useZuComponents<Slot extends keyof ComponentSlots>(slot: Slot): ComponentTable[Slot] {
  const components = useContext(ZuCoreComponentsContext)
  if (!components) throw new Error('useZuComponents must be used within an ZuCoreComponentsProvider')
  return components[slot]
}

export const getBrandComponents = (brand?: { components?: ComponentTable }): ComponentTable => brand?.components ?? {}

type Overridden<Props, Fixed> = Omit<Props, keyof Fixed> & { [Prop in keyof Fixed & keyof Props]?: Props[Prop] }

/** The component with some of its props fixed, whatever a caller passes for them. */
export function withZuComponentOverrides<Props extends object, Fixed extends Partial<Props>>(
  Component: ComponentType<Props>,
  fixed: Fixed,
) {
  return function ZuComponentWithOverrides(props: Overridden<Props, Fixed>) {
    return <Component {...(props as unknown as Props)} {...fixed} />
  }
}
