import Constants from 'expo-constants'
import type { AppInfo } from './appInfo'

export type { AppInfo }

// the order matters: the user agent of iPhones also has "Mac OS X", and that of Android "Linux"
const systems: [pattern: RegExp, name: string][] = [
  [/iPhone|iPad/, 'iOS'],
  [/Android/, 'Android'],
  [/Windows/, 'Windows'],
  [/Mac OS X/, 'macOS'],
  [/Linux/, 'Linux'],
]

/** Browsers no longer reveal the device model, and report a fixed system version that may be wrong. */
export function appInfo(): AppInfo {
  return {
    name: Constants.expoConfig?.name ?? null,
    version: Constants.expoConfig?.version ?? null,
    build: null,
    model: null,
    system: systems.find(([pattern]) => pattern.test(navigator.userAgent))?.[1] ?? null,
    systemVersion: null,
  }
}
