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

  /** Navigates to the URL if `shouldNavigate` permits it, and returns whether it does. The page loads only when the test calls `load`. */
  goTo(url: string, loading = false): boolean {
    if (this.props?.shouldNavigate?.(url, loading) === false) return false
    this.url = url
    this.scripts = this.props?.scriptBeforeContent ? [this.props.scriptBeforeContent] : []
    this.props?.onUrlChange?.(url)
    return true
  }

  load() {
    if (this.props?.scriptAfterLoad) this.scripts.push(this.props.scriptAfterLoad)
    this.props?.onLoad?.()
  }

  fail() {
    this.props?.onFail?.()
  }
}
