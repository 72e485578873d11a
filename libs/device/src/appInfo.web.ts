import Constants from 'expo-constants'
import type { AppInfo } from './appInfo'

export type { AppInfo }

// an iPhone also says "Mac OS X", and Android also "Linux"
const systems: [sign: RegExp, name: string][] = [
  [/iPhone|iPad/, 'iOS'],
  [/Android/, 'Android'],
  [/Windows/, 'Windows'],
  [/Mac OS X/, 'macOS'],
  [/Linux/, 'Linux'],
]

/** Browsers no longer tell the model, and name a made-up system version. */
export function appInfo(): AppInfo {
  return {
    name: Constants.expoConfig?.name ?? null,
    version: Constants.expoConfig?.version ?? null,
    build: null,
    model: null,
    system: systems.find(([sign]) => sign.test(navigator.userAgent))?.[1] ?? null,
    systemVersion: null,
  }
}
