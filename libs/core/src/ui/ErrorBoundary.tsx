import type { StaleChunkError } from '@core/brand/lazyComponent'
import { recordNonFatal } from '@core/state/store/recordNonFatal'
import { Component, type PropsWithChildren, type ReactNode } from 'react'

type ErrorBoundaryProps = PropsWithChildren<{
  /** what crash reporting calls the failure, and where it was */
  context: string
  place?: string
  /** takes the place of what could not be drawn. `retry` draws that anew; a press may do more, and calls `recover` */
  fallback: (retry: () => void, recover: () => void) => ReactNode
}>

const asError = (thrown: unknown) => (thrown instanceof Error ? thrown : new Error(String(thrown)))

/** Keeps a failure while drawing to the piece that fails: React would take away all of the app. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = (thrown?: Partial<StaleChunkError>) => ({ hasFailed: true, reloadPage: thrown?.reloadPage })

  override state: { hasFailed: boolean; reloadPage?: () => void } = { hasFailed: false }
  private reported?: string

  override componentDidCatch(thrown: unknown) {
    const error = asError(thrown)
    const { context, place } = this.props
    // a retry often fails in the same way: one report of it is enough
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
