import type { PageProps } from '../src/page'

/** The web page that was opened last. Tests can make it navigate, load or fail. */
export class ShownPage {
  address: string | null = null
  /** the scripts that ran in it, in order */
  scripts: string[] = []
  private view: PageProps | null = null

  /** The `Page` component calls this on every render. */
  setProps(view: PageProps | null) {
    this.view = view
    if (!view) this.address = null
  }

  /** Navigates to the address if `allow` permits it, and returns whether it does. The new page is not loaded before `load`. */
  goTo(address: string, loading = false): boolean {
    if (this.view?.allow?.(address, loading) === false) return false
    this.address = address
    this.scripts = this.view?.scriptBefore ? [this.view.scriptBefore] : []
    this.view?.onAddress?.(address)
    return true
  }

  load() {
    if (this.view?.scriptAfter) this.scripts.push(this.view.scriptAfter)
    this.view?.onLoad?.()
  }

  fail() {
    this.view?.onFail?.()
  }
}
