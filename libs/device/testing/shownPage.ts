import type { PageProps } from '../src/page'

/** The web page that was opened last. Tests can make it navigate, load or fail. */
export class ShownPage {
  url: string | null = null
  /** the scripts that ran in it, in order */
  scripts: string[] = []
  private view: PageProps | null = null

  /** The `Page` component calls this on every render. */
  setProps(view: PageProps | null) {
    this.view = view
    if (!view) this.url = null
  }

  /** Navigates to the URL if `allow` permits it, and returns whether it does. The new page counts as loaded only after `load`. */
  goTo(url: string, loading = false): boolean {
    if (this.view?.allow?.(url, loading) === false) return false
    this.url = url
    this.scripts = this.view?.scriptBefore ? [this.view.scriptBefore] : []
    this.view?.onUrlChange?.(url)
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
