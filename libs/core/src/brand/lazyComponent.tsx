import { type ComponentType, type ReactNode, useEffect, useState } from 'react'

const retryIntervalMs = 3000

/** Means that a file of the site no longer exists, because a newer version has replaced it. Only a page reload helps (dynamicImport.js). */
export type StaleChunkError = Error & { reloadPage: () => void }

const isStaleChunk = (error: unknown): error is StaleChunkError => error instanceof Error && 'reloadPage' in error

type Options<Props> = {
  /** returns the component if its module has already been loaded elsewhere */
  find?: () => ComponentType<Props> | undefined
  /** rendered if the file no longer exists; for components without an error boundary around them */
  Failed?: ComponentType<Props & { staleChunk: StaleChunkError }>
}

/**
 * Creates a component that loads its module on first render, and renders immediately once it is loaded. Not `React.lazy`: Suspense shows
 * its placeholder for at least 300 ms, and a failed download would crash the app. This one retries instead. If the file no longer exists,
 * it throws to the nearest error boundary, or renders nothing if there is no placeholder.
 */
export function lazyComponent<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  placeholder: ReactNode = null,
  { find = () => undefined, Failed }: Options<Props> = {},
) {
  let loaded: ComponentType<Props> | undefined
  const fetchComponent = async () => {
    loaded = await load()
    return loaded
  }

  // biome-ignore lint/correctness/noComponentHookFactories: called only once per component, at module level
  function LazyComponent(props: Props) {
    const [Component, setComponent] = useState(() => loaded ?? find())
    const [staleChunk, setStaleChunk] = useState<StaleChunkError>()
    useEffect(() => {
      if (Component || staleChunk) return
      const attempt = () =>
        fetchComponent().then(
          (loadedComponent) => setComponent(() => loadedComponent),
          (error) => {
            console.warn('Failed to load a component:', error)
            if (isStaleChunk(error)) setStaleChunk(error)
          },
        )
      attempt()
      const timer = setInterval(attempt, retryIntervalMs)
      return () => clearInterval(timer)
    }, [Component, staleChunk])
    if (Component) return <Component {...props} />
    if (staleChunk && Failed) return <Failed {...props} staleChunk={staleChunk} />
    if (staleChunk && placeholder) throw staleChunk
    return placeholder
  }
  /** Preloads the component, so that it renders immediately. */
  return Object.assign(LazyComponent, { load: fetchComponent })
}

/** Preloads a component if it is lazy. */
export const preloadComponent = (Component: object = {}) => void (Component as { load?: () => Promise<unknown> }).load?.().catch(() => {})

type PropsOf<Component> = Component extends ComponentType<infer Props> ? Props & object : never

/** Like `lazyComponent`, for several components from one file: loading the first one loads all. */
export function lazyComponents<Module extends object>(load: () => Promise<Module>) {
  let loaded: Partial<Module> = {}
  const fetchAll = async () => {
    const all = await load()
    loaded = all
    return all
  }
  const take = <Name extends keyof Module>(name: Name, placeholder?: ReactNode) => {
    type Taken = ComponentType<PropsOf<Module[Name]>>
    return lazyComponent(async () => (await fetchAll())[name] as Taken, placeholder, { find: () => loaded[name] as Taken | undefined })
  }
  return Object.assign(take, {
    load: fetchAll,
    /** Registers components that another module already contains, so that they render before the file has loaded. */
    provide(components: Partial<Module>) {
      loaded = { ...components, ...loaded }
    },
  })
}
