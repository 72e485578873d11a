import { type ComponentType, createContext, type PropsWithChildren, useContext } from 'react'

type ComponentTable = Record<string, ComponentType<never> | undefined>

const ComponentsContext = createContext<ComponentTable | undefined>(undefined)

/** Hands down the components that a brand may replace. */
export function ZuCoreComponentsProvider({ components = {}, children }: PropsWithChildren<{ components?: ComponentTable }>) {
  return <ComponentsContext value={components}>{children}</ComponentsContext>
}

export function useZuComponents(slot: string) {
  const components = useContext(ComponentsContext)
  if (!components) throw new Error('useZuComponents must be used within an ZuCoreComponentsProvider')
  return Object.hasOwn(components, slot) ? components[slot] : undefined
}
