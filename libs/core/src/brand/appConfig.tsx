import type { AppConfig } from '@core/state/store/app'
import { createContext, type PropsWithChildren, useContext } from 'react'

const AppConfigContext = createContext<AppConfig | undefined>(undefined)

export function ZuConfigProvider({ config, children }: PropsWithChildren<{ config: AppConfig }>) {
  return <AppConfigContext value={config}>{children}</AppConfigContext>
}

export function useAppConfig(): AppConfig {
  const config = useContext(AppConfigContext)
  if (!config) throw new Error('useAppConfig must be used within ZuConfigProvider')
  return config
}
