import { type ComponentType, type ReactNode, useEffect, useState } from 'react'

const retryIntervalMs = 3000

/** A file that never comes, since a newer version of the site has taken its place. Only the page loaded anew helps (dynamicImport.js). */
export type StaleChunkError = Error & { reloadPage: () => void }

const isLost = (error: unknown): error is StaleChunkError => error instanceof Error && 'reloadPage' in error

type Otherwise<Props> = {
  /** finds it where something else has brought its module along */
  find?: () => ComponentType<Props> | undefined
  /** drawn for a file that never comes, where nothing around it could say so */
  Failed?: ComponentType<Props & { lost: StaleChunkError }>
}

/**
 * Stands in for a component whose module is loaded when it is first drawn, and which draws at once from then on.
 * Suspense would show it 300 ms after its placeholder at the earliest, and end the app where a browser cannot fetch it.
 * A placeholder has the guest wait, so a file that never comes fails the drawing there; without one its place stays empty.
 */
export function lazyComponent<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  placeholder: ReactNode = null,
  { find = () => undefined, Failed }: Otherwise<Props> = {},
) {
  let loaded: ComponentType<Props> | undefined
  const fetchComponent = async () => {
    loaded = await load()
    return loaded
  }

  // biome-ignore lint/correctness/noComponentHookFactories: made once, where a table is written
  function LazyComponent(props: Props) {
    const [Component, setComponent] = useState(() => loaded ?? find())
    const [lost, setLost] = useState<StaleChunkError>()
    useEffect(() => {
      if (Component || lost) return
      const attempt = () =>
        fetchComponent().then(
          (arrived) => setComponent(() => arrived),
          (error) => {
            console.warn('A part of the app did not load:', error)
            if (isLost(error)) setLost(error)
          },
        )
      attempt()
      const timer = setInterval(attempt, retryIntervalMs)
      return () => clearInterval(timer)
    }, [Component, lost])
    if (Component) return <Component {...props} />
    if (lost && Failed) return <Failed {...props} lost={lost} />
    if (lost && placeholder) throw lost
    return placeholder
  }
  /** Ahead of the first drawing, for what must be there at once. */
  return Object.assign(LazyComponent, { load: fetchComponent })
}

/** For a component of a brand's, which may be a late one: its module comes before it is drawn. */
export const preloadComponent = (Component: object = {}) => void (Component as { load?: () => Promise<unknown> }).load?.().catch(() => {})

type PropsOf<Component> = Component extends ComponentType<infer Props> ? Props & object : never

/** The same for components that come in one file: with the first of them the others are there. */
export function lazyComponents<Module extends object>(load: () => Promise<Module>) {
  let arrived: Partial<Module> = {}
  const fetchAll = async () => {
    const all = await load()
    arrived = all
    return all
  }
  const take = <Name extends keyof Module>(name: Name, placeholder?: ReactNode) => {
    type Taken = ComponentType<PropsOf<Module[Name]>>
    return lazyComponent(async () => (await fetchAll())[name] as Taken, placeholder, { find: () => arrived[name] as Taken | undefined })
  }
  return Object.assign(take, {
    load: fetchAll,
    /** For those that a screen brings along, since it draws them before their file is there. */
    give(components: Partial<Module>) {
      arrived = { ...components, ...arrived }
    },
  })
}
