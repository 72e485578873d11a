import { type ComponentType, createContext, type PropsWithChildren, useContext } from 'react'
import { defaultBrand } from './defaultBrand'

/** Components by the name of their slot. An empty value empties the slot. */
export type ComponentTable = Record<string, ComponentType<never> | undefined>

export const ZuCoreComponentsContext = createContext<ComponentTable | undefined>(undefined)

/** Hands down the core's components, with those that the brand replaces. */
export function ZuCoreComponentsProvider({ components, children }: PropsWithChildren<{ components?: ComponentTable }>) {
  return <ZuCoreComponentsContext value={{ ...defaultBrand.components, ...components }}>{children}</ZuCoreComponentsContext>
}

/** Nothing for an empty or unknown slot. */
export function useZuComponents<Props = object>(slot: string) {
  const components = useContext(ZuCoreComponentsContext)
  if (!components) throw new Error('useZuComponents must be used within an ZuCoreComponentsProvider')
  return (Object.hasOwn(components, slot) ? components[slot] : undefined) as ComponentType<Props> | undefined
}

export const getBrandComponents = (brand?: { components?: ComponentTable }): ComponentTable => brand?.components ?? {}

/** The component with some of its props fixed, whatever a caller passes for them. */
export function withZuComponentOverrides<Props extends object>(Component: ComponentType<Props>, fixed: Partial<Props>) {
  return function ZuComponentWithOverrides(props: Props) {
    return <Component {...props} {...fixed} />
  }
}
