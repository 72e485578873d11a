import type { PageProps } from '../src/page'

/** The web page that was opened last. Tests play the page: it goes elsewhere, is loaded or fails. */
export class ShownPage {
  address: string | null = null
  /** what ran in it, in order */
  scripts: string[] = []
  private view: PageProps | null = null

  /** Called by the page's view at each drawing. */
  draw(view: PageProps | null) {
    this.view = view
    if (!view) this.address = null
  }

  /** The page leads there. Answers whether it may; what it leads to is still to load. */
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
