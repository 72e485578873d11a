// The phone's JavaScript engine. Like Hermes it has no Node.js APIs. It has the globals that React Native defines before it runs the
// bundle: timers, logging, and access to native modules.

import { constants, createContext, runInContext, type Script } from 'node:vm'
import { expo } from './expo'

type Run = (...values: unknown[]) => void

/**
 * Built-ins of Node.js that are missing in Hermes 250829098, the engine of React Native 0.86: an app that uses one crashes on a phone.
 * Newer versions of Hermes support more of them, so compare the list with their release notes.
 */
const missingInHermes = {
  globalThis: ['Atomics', 'FinalizationRegistry', 'Iterator', 'SharedArrayBuffer', 'WebAssembly'],
  Array: ['fromAsync'],
  'Array.prototype': ['toSorted'],
  // all typed arrays
  'Uint8Array.prototype.__proto__': ['toReversed', 'toSorted', 'with'],
  Error: ['isError'],
  // all iterators
  '[].values().__proto__.__proto__': ['drop', 'every', 'filter', 'find', 'flatMap', 'forEach', 'map', 'reduce', 'some', 'take', 'toArray'],
  Map: ['groupBy'],
  Object: ['groupBy'],
  Promise: ['try', 'withResolvers'],
  RegExp: ['escape'],
  'Set.prototype': ['difference', 'intersection', 'isDisjointFrom', 'isSubsetOf', 'isSupersetOf', 'symmetricDifference', 'union'],
  'String.prototype': ['isWellFormed', 'toWellFormed'],
  Intl: ['DisplayNames', 'DurationFormat', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter', 'supportedValuesOf'],
  'Intl.DateTimeFormat.prototype': ['formatRange', 'formatRangeToParts'],
  'Intl.NumberFormat.prototype': ['formatRange', 'formatRangeToParts'],
}

/** React Native's log level for errors. */
const errorLevel = 3

export function startEngine(errors: string[]) {
  const globals = createContext(constants.DONT_CONTEXTIFY) as Record<string, unknown>
  for (const [owner, names] of Object.entries(missingInHermes)) for (const name of names) runInContext(`delete ${owner}.${name}`, globals)
  const callableModules = new Map<string, () => Record<string, Run>>()
  const timers = new Map<number, ReturnType<typeof setTimeout>>()
  let lastTimerId = 0
  let isStopped = false

  /** Records uncaught errors, which crash the app on a phone. */
  function runGuarded(run: Run, ...values: unknown[]) {
    try {
      run(...values)
    } catch (error) {
      errors.push(`Not caught: ${(error as Error)?.stack ?? error}`)
    }
  }

  function schedule(run: Run, delayMs = 0, ...values: unknown[]) {
    const id = ++lastTimerId
    const fire = () => {
      timers.delete(id)
      runGuarded(run, ...values)
    }
    if (!isStopped) timers.set(id, setTimeout(fire, delayMs))
    return id
  }
  function startInterval(run: Run, intervalMs = 0, ...values: unknown[]) {
    const id = ++lastTimerId
    if (!isStopped) timers.set(id, setInterval(runGuarded, intervalMs, run, ...values))
    return id
  }
  function clear(id: number) {
    clearTimeout(timers.get(id))
    timers.delete(id)
  }

  const modules: Record<string, unknown> = {
    NativeMicrotasksCxx: { queueMicrotask: (run: Run) => queueMicrotask(() => runGuarded(run)) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run: Run) => schedule(run, 0, { didTimeout: false, timeRemaining: () => 50 }),
      cancelIdleCallback: clear,
    },
    // missing flags have their default value
    NativeReactNativeFeatureFlagsCxx: {},
    // React Native has already logged the error
    ExceptionsManager: { reportException() {} },
  }
  const missing = new Set<string>()
  const nativeModules = new Proxy(modules, {
    get(_, name) {
      if (typeof name === 'string' && !modules[name]) missing.add(name)
      return modules[name as string]
    },
  })

  Object.assign(globals, {
    setTimeout: schedule,
    clearTimeout: clear,
    setInterval: startInterval,
    clearInterval: clear,
    requestAnimationFrame: (draw: Run) => schedule(() => draw(performance.now()), 16),
    cancelAnimationFrame: clear,
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook(text: string, level: number) {
      if (level === errorLevel) errors.push(text)
    },
    // part of Hermes itself, up to `btoa`
    HermesInternal: { hasPromise: () => true },
    TextEncoder,
    atob,
    btoa,
    nativeModuleProxy: nativeModules,
    expo: expo(nativeModules),
    RN$Bridgeless: true,
    RN$registerCallableModule: (name: string, load: () => Record<string, Run>) => callableModules.set(name, load),
  })

  /** Calls a method of a JavaScript module that the app has registered for native code. */
  function call(name: string, method: string, ...values: unknown[]) {
    runGuarded(() => {
      const module = callableModules.get(name)?.()
      module?.[method]?.(...values)
    })
  }

  return {
    globals,
    modules,
    /** The native modules that the app has requested, but that have no mock. */
    missing,
    schedule,
    clear,
    runGuarded,
    call,
    emitDeviceEvent: (event: string, body: object) => call('RCTDeviceEventEmitter', 'emit', event, body),
    run: (bundle: Script) => runGuarded(() => bundle.runInContext(globals)),
    /** Wraps a promise from outside the engine, such as a request's: after `stop` it never settles, so the ended app does not continue. */
    async whileRunning<Result>(promise: Promise<Result>) {
      await promise.catch(() => {})
      if (isStopped) await new Promise(() => {})
      return promise
    },
    stop() {
      isStopped = true
      for (const id of timers.keys()) clear(id)
    },
  }
}

export type Engine = ReturnType<typeof startEngine>
