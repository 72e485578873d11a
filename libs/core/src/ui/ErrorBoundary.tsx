import type { StaleChunkError } from '@core/brand/lazyComponent'
import { recordNonFatal } from '@core/state/store/recordNonFatal'
import { Component, type PropsWithChildren, type ReactNode } from 'react'

type ErrorBoundaryProps = PropsWithChildren<{
  /** name of the error for crash reporting, and where it happened */
  context: string
  place?: string
  /**
   * Shown instead of the failed children. `retry` renders them again. Buttons call `recover` instead: if the error came from an outdated
   * code chunk, it reloads the page.
   */
  fallback: (retry: () => void, recover: () => void) => ReactNode
}>

const asError = (thrown: unknown) => (thrown instanceof Error ? thrown : new Error(String(thrown)))

/** Limits a render error to its children. Without a boundary, React unmounts the whole app. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = (thrown?: Partial<StaleChunkError>) => ({ hasFailed: true, reloadPage: thrown?.reloadPage })

  override state: { hasFailed: boolean; reloadPage?: () => void } = { hasFailed: false }
  private reported?: string

  override componentDidCatch(thrown: unknown) {
    const error = asError(thrown)
    const { context, place } = this.props
    // a retry often fails with the same error: report it only once
    if (error.message !== this.reported) recordNonFatal(error, context, { place })
    this.reported = error.message
  }

  private retry = () => this.setState({ hasFailed: false })

  override render() {
    const { fallback, children } = this.props
    const { hasFailed, reloadPage = this.retry } = this.state
    return hasFailed ? fallback(this.retry, reloadPage) : children
  }
}
