import type { LostFile } from '@core/brand/lateComponent'
import { recordNonFatal } from '@core/state/store/recordNonFatal'
import { Component, type PropsWithChildren, type ReactNode } from 'react'

type BoundaryProps = PropsWithChildren<{
  /** what crash reporting calls the failure, and where it was */
  context: string
  place?: string
  /** takes the place of what could not be drawn. `again` draws that anew; a press may do more, and calls `mend` */
  instead: (again: () => void, mend: () => void) => ReactNode
}>

const asError = (thrown: unknown) => (thrown instanceof Error ? thrown : new Error(String(thrown)))

/** Keeps a failure while drawing to the piece that fails: React would take away all of the app. */
export class Boundary extends Component<BoundaryProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = (thrown?: Partial<LostFile>) => ({ hasFailed: true, loadAnew: thrown?.loadAnew })

  override state: { hasFailed: boolean; loadAnew?: () => void } = { hasFailed: false }
  private reported?: string

  override componentDidCatch(thrown: unknown) {
    const error = asError(thrown)
    const { context, place } = this.props
    // a retry often fails in the same way: one report of it is enough
    if (error.message !== this.reported) recordNonFatal(error, context, { place })
    this.reported = error.message
  }

  private again = () => this.setState({ hasFailed: false })

  override render() {
    const { instead, children } = this.props
    const { hasFailed, loadAnew = this.again } = this.state
    return hasFailed ? instead(this.again, loadAnew) : children
  }
}
