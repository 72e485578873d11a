import type { AppInfo } from '../src/appInfo'

export type { AppInfo }

export const appInfo = (): AppInfo => ({
  name: 'Guest App',
  version: '1.2.3',
  build: '45',
  model: 'Test phone',
  system: 'iOS',
  systemVersion: '18.0',
})
