// Information about the phone and the app, the app's state, links, screen orientation, and cryptography.

import { createHash, getRandomValues, randomUUID } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { expoModule, SharedObject } from './expo'
import type { App } from './phone'
import { windowSize } from './renderer'

const window = { ...windowSize, scale: 1, fontScale: 1 }
const config = JSON.parse(readFileSync('app.json', 'utf8')).expo
const events = { addListener() {}, removeListeners() {} }

export const systemModules = ({ system, state, initialLink }: App) => ({
  ...(system === 'ios'
    ? {
        PlatformConstants: { getConstants: () => ({ osVersion: '18.0', interfaceIdiom: 'phone' }) },
        DeviceInfo: { getConstants: () => ({ Dimensions: { window, screen: window } }) },
        SourceCode: { getConstants: () => ({ scriptURL: 'file:///app/main.jsbundle' }) },
        LinkingManager: { ...events, getInitialURL: async () => null },
      }
    : {
        PlatformConstants: { getConstants: () => ({ Version: 35, Release: '15', uiMode: 'normal' }) },
        DeviceInfo: { getConstants: () => ({ Dimensions: { windowPhysicalPixels: window, screenPhysicalPixels: window } }) },
        SourceCode: { getConstants: () => ({ scriptURL: 'assets://index.android.bundle' }) },
        IntentAndroid: { getInitialURL: async () => initialLink() },
      }),
  AppState: {
    ...events,
    getConstants: () => ({ initialAppState: state() }),
    getCurrentAppState: (callback: (state: object) => void) => callback({ app_state: state() }),
  },
  ExponentConstants: expoModule({ executionEnvironment: 'bare', manifest: system === 'ios' ? config : JSON.stringify(config) }),
  ExpoApplication: expoModule({ nativeApplicationVersion: '1.0.0' }),
  ExpoDevice: expoModule({}),
  ExpoLinking: expoModule({ getLinkingURL: () => null }),
  ExpoScreenOrientation: expoModule({ async lockAsync() {} }),
  ExpoLocalization: expoModule({
    getLocales: () => [{ languageTag: 'en-US', measurementSystem: 'us', temperatureUnit: 'fahrenheit' }],
    getCalendars: () => [{ uses24hourClock: false, timeZone: 'America/Denver' }],
  }),
  ExpoCrypto: expoModule({
    randomUUID,
    getRandomValues,
    digestStringAsync: async (algorithm: string, text: string, { encoding }: { encoding: 'hex' | 'base64' }) =>
      createHash(algorithm.replace('-', '')).update(text).digest(encoding),
  }),
  // expo-crypto declares subclasses of both as soon as it is imported
  ExpoCryptoAES: expoModule({ EncryptionKey: SharedObject, SealedData: SharedObject }),
})
