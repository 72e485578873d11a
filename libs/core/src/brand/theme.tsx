import { createContext, type PropsWithChildren, useContext, useState } from 'react'

/** "default", "dark", "custom1", "custom2", or a custom name of the brand. */
export type ThemeName = string

type Theme = { theme: ThemeName; setTheme: (theme: ThemeName) => void }

const ThemeContext = createContext<Theme>({ theme: 'default', setTheme: () => {} })

export const useZuTheme = () => useContext(ThemeContext)

export function ZuThemeProvider({ initialTheme = 'default', children }: PropsWithChildren<{ initialTheme?: ThemeName }>) {
  const [{ theme, from }, setState] = useState({ theme: initialTheme, from: initialTheme })
  // a new initial theme replaces one that was set with `setTheme`
  if (from !== initialTheme) setState({ theme: initialTheme, from: initialTheme })
  const setTheme = (next: ThemeName) => setState({ theme: next, from: initialTheme })
  return <ThemeContext value={{ theme, setTheme }}>{children}</ThemeContext>
}
