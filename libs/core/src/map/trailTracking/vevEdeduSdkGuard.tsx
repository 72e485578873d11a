import type { ComponentType, PropsWithChildren } from 'react'

/** The guest's user account in the tracking SDK. */
export type VevEdeduRemoteUser = {
  externalUserId: string
  externalUserEmail: string
  nickName: string
  avatar?: string
  providerName: 'HalvoAuth'
  /** undefined at the brand level */
  providerId?: string
}

export type TrailTrackingPoint = {
  latitude: number
  longitude: number
  altitude: number | null
  accuracy: number | null
  bearing: number | null
  /** in m/s */
  speed: number | null
  /** in ms since 1970 */
  timestamp: number
}

export type VevEdeduTrackingConfig = {
  /** the app records the positions, not the SDK */
  source: 'host'
  isRecording: boolean
  durationSeconds: number
  enableDiagnosticLogging: true
  backgroundPermission: 'always'
}

export type VevEdeduMapProps = {
  tracking: VevEdeduTrackingConfig
  zoomLevel: number
  /** longitude and latitude in degrees */
  centerCoordinate?: [number, number]
  showUserLocation: boolean
  terrainEnabled: boolean
  terrainExaggeration: number
  callbacks: {
    onMapReady: () => void
    onAuthenticationError: (error: unknown) => void
    onAuthenticationSuccess: () => void
    onRecordingStart: () => void
    onRecordingStop: () => void
    onRealtimeError: (error: unknown) => void
    onLocationError: (error: unknown) => void
    onLocationData: () => void
    onError: (error: Error, context?: string) => void
    onRegionChange: (feature?: { id?: string | number }) => void
  }
}

type Saved = { count: number; uploaded?: number; error?: string; reason?: string }

type Sdk = {
  Map: ComponentType<VevEdeduMapProps>
  LeaderboardView: ComponentType<object>
  VevEdeduThemeProvider: ComponentType<PropsWithChildren>
  authenticate: (request: { user: VevEdeduRemoteUser }) => Promise<{ success: boolean; accountId?: string; error?: string }>
  isAuthenticated: () => boolean
  getAuthState: () => object
  logout: () => Promise<void>
  saveAndUploadLocations: (userId: string, points: TrailTrackingPoint[], ...more: unknown[]) => Promise<Saved>
  getBufferCount: (...given: unknown[]) => Promise<number>
  sendHeartbeat: (...given: unknown[]) => Promise<void>
  /** for the map's tiles */
  setMapAccessToken?: (token: string) => Promise<void>
}

const renderNothing = () => null

/** Fallback for apps without the SDK: sign-in fails, points are dropped, and components render nothing. */
const fallbackSdk: Sdk = {
  Map: renderNothing,
  LeaderboardView: renderNothing,
  VevEdeduThemeProvider: ({ children }) => children,
  authenticate: async () => ({ success: false, error: 'VevEdedu not available' }),
  isAuthenticated: () => false,
  getAuthState: () => ({
    isAuthenticated: false,
    isLoading: false,
    user: null,
    accountId: null,
    sessionToken: null,
    supabaseToken: null,
    error: null,
  }),
  logout: async () => {},
  saveAndUploadLocations: async () => ({ count: 0 }),
  getBufferCount: async () => 0,
  sendHeartbeat: async () => {},
}

/** Third-party package that only some customers' apps include. Inside `try`, the bundler accepts that it is missing. */
function loadSdk(): Sdk {
  try {
    return require('vev-ededu-sdk')
  } catch {
    return fallbackSdk
  }
}

const sdk = loadSdk()

export { SdkMap as Map }

const { Map: SdkMap } = sdk
export const {
  LeaderboardView,
  VevEdeduThemeProvider,
  authenticate,
  isAuthenticated,
  getAuthState,
  logout,
  saveAndUploadLocations,
  getBufferCount,
  sendHeartbeat,
  setMapAccessToken,
} = sdk
