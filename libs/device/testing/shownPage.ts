import type { PageProps } from '../src/page'

/** The web page that was opened last. Tests can make it navigate, load or fail. */
export class ShownPage {
  url: string | null = null
  /** the scripts that ran in it, in order */
  scripts: string[] = []
  private props: PageProps | null = null

  /** The `Page` component calls this on every render. */
  setProps(props: PageProps | null) {
    this.props = props
    if (!props) this.url = null
  }

  /** Navigates to the URL if `allow` permits it, and returns whether it does. Call `load` when the new page has loaded. */
  goTo(url: string, loading = false): boolean {
    if (this.props?.allow?.(url, loading) === false) return false
    this.url = url
    this.scripts = this.props?.scriptBefore ? [this.props.scriptBefore] : []
    this.props?.onUrlChange?.(url)
    return true
  }

  load() {
    if (this.props?.scriptAfter) this.scripts.push(this.props.scriptAfter)
    this.props?.onLoad?.()
  }

  fail() {
    this.props?.onFail?.()
  }
}
