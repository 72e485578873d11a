// The globals that Expo's native code defines in the engine.

type Listener = (...values: unknown[]) => void

class EventEmitter {
  #listeners = new Map<string, Set<Listener>>()

  /** Called when an event gets its first listener. */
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

/** Base class for objects that exist in native code. */
export class SharedObject extends EventEmitter {}

class SharedRef extends SharedObject {}

export const expo = (modules: object) => ({
  EventEmitter,
  NativeModule,
  SharedObject,
  SharedRef,
  modules,
  // views are not drawn, so those of Expo's packages need no attributes
  getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
})

/** The name is needed by older packages: their event emitter recognises Expo modules by it. */
export const expoModule = <Methods extends object>(methods: Methods) =>
  Object.assign(new NativeModule(), { __expo_module_name__: 'native' }, methods)
