import type { ReactElement } from 'react'

export type ScreenTransitionProps = {
  options: { animation?: string; headerShown?: boolean }
  route: { key: string; name: string }
  navigation: { getState(): { routes: { key: string }[] } }
  children: ReactElement
}

/** Native stacks animate their screens themselves. */
export const ScreenTransition = ({ children }: ScreenTransitionProps) => children
