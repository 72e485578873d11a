// What Expo's kit puts into the engine.

type Listener = (...values: unknown[]) => void

class EventEmitter {
  #listeners = new Map<string, Set<Listener>>()

  /** Called with the first listener. */
  startObserving?(event: string): void

  addListener(event: string, listener: Listener) {
    const listeners = this.#listeners.get(event) ?? new Set()
    this.#listeners.set(event, listeners.add(listener))
    if (listeners.size === 1) this.startObserving?.(event)
    return { remove: () => listeners.delete(listener) }
  }

  emit(event: string, ...values: unknown[]) {
    for (const listener of [...(this.#listeners.get(event) ?? [])]) listener(...values)
  }
}

class NativeModule extends EventEmitter {}

/** For objects that live on the native side. */
export class SharedObject extends EventEmitter {}

class SharedRef extends SharedObject {}

export const expo = (modules: object) => ({
  EventEmitter,
  NativeModule,
  SharedObject,
  SharedRef,
  modules,
  // nobody draws the views of its packages
  getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
})

export const expoModule = <Methods extends object>(methods: Methods) =>
  Object.assign(new NativeModule(), { __expo_module_name__: 'native' }, methods)
