import { ErrorBoundary } from '@core/ui/ErrorBoundary'
import type { PropsWithChildren } from 'react'
import { FailedScreen } from './FailedScreen'

type ScreenBoundaryProps = PropsWithChildren<{
  name: string
  /** a header or tab bar around the screen lets the guest leave it */
  hasHeaderOrTabs?: boolean
}>

/** Shows an error in place of a screen that fails to render. Tabs, headers and other screens keep working. */
export const ScreenErrorBoundary = ({ name, hasHeaderOrTabs = false, children }: ScreenBoundaryProps) => (
  <ErrorBoundary
    context="screen_failed"
    place={name}
    fallback={(retry, recover) => <FailedScreen onReturn={retry} onPress={recover} hasHeaderOrTabs={hasHeaderOrTabs} />}
  >
    {children}
  </ErrorBoundary>
)
