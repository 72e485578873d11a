import type { StaleChunkError } from '@core/brand/lazyComponent'
import { recordNonFatal } from '@core/state/store/recordNonFatal'
import { Component, type PropsWithChildren, type ReactNode } from 'react'

type ErrorBoundaryProps = PropsWithChildren<{
  /** kind of error, for crash reporting */
  context: string
  /** the screen or card that failed, for crash reporting */
  place?: string
  /**
   * Returns what to show instead of the failed children. `retry` renders them again. `recover` does the same, but reloads the page if the
   * error came from an outdated code chunk: call it only when the guest presses a button.
   */
  fallback: (retry: () => void, recover: () => void) => ReactNode
}>

const asError = (thrown: unknown) => (thrown instanceof Error ? thrown : new Error(String(thrown)))

/** Limits a render error to its children. Without a boundary, React unmounts the whole app. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = (thrown?: Partial<StaleChunkError>) => ({ hasFailed: true, reloadPage: thrown?.reloadPage })

  override state: { hasFailed: boolean; reloadPage?: () => void } = { hasFailed: false }
  private reportedMessage?: string

  override componentDidCatch(thrown: unknown) {
    const error = asError(thrown)
    const { context, place } = this.props
    // a retry often fails with the same error: report it only once
    if (error.message !== this.reportedMessage) recordNonFatal(error, context, { place })
    this.reportedMessage = error.message
  }

  private retry = () => this.setState({ hasFailed: false })

  override render() {
    const { fallback, children } = this.props
    const { hasFailed, reloadPage } = this.state
    return hasFailed ? fallback(this.retry, reloadPage ?? this.retry) : children
  }
}
