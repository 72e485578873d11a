import type { Unsubscribe } from '../src/unsubscribe'

/** The listeners for one kind of event of the in-memory phone. */
export class Listeners<Event extends unknown[]> {
  private readonly all = new Set<(...event: Event) => void>()

  get count() {
    return this.all.size
  }

  add(listener: (...event: Event) => void): Unsubscribe {
    // a new function, so that the same listener can be added twice
    const own = (...event: Event) => listener(...event)
    this.all.add(own)
    return () => void this.all.delete(own)
  }

  notify(...event: Event) {
    for (const listener of [...this.all]) if (this.all.has(listener)) listener(...event)
  }
}
