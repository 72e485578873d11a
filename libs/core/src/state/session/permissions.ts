import type { RootState } from '@core/frame/start/createAppStore'
import { selectAppFeatures } from '@core/state/store/app'
import type { AppFeature } from '@core/state/store/features'
import { sliceModule } from '@core/state/store/sliceModule'
import { createAppAsyncThunk } from '@core/state/store/store'
import { askPermission, checkPermission, type DevicePermission } from '@device/permission'
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

export type PermissionKind = 'location' | 'locationAlways' | 'bluetooth' | 'camera' | 'cameraroll' | 'notifications'

/** The device permission for each kind. Bluetooth has none, because the app does not use it. */
const devicePermissions: Partial<Record<PermissionKind, DevicePermission>> = {
  location: 'location',
  locationAlways: 'locationAlways',
  camera: 'camera',
  cameraroll: 'photos',
  notifications: 'notifications',
}

/** With `askPermission`, the phone may ask the guest. */
async function isGranted(kind: PermissionKind, checkOrAsk: typeof checkPermission): Promise<boolean> {
  const permission = devicePermissions[kind]
  return permission !== undefined && (await checkOrAsk(permission)) === 'granted'
}

/** Only checks, without asking the guest. */
export const checkPerm = (kind: PermissionKind) => isGranted(kind, checkPermission)
export const requestPerm = (kind: PermissionKind) => isGranted(kind, askPermission)
export const checkAndRequestPermissions = async (kind: PermissionKind) => (await checkPerm(kind)) || requestPerm(kind)

/** The permissions that each feature needs, in the order of the requests. */
export const FEATURE_PERMISSIONS: Record<AppFeature, PermissionKind[]> = {
  EXPERIENCE: ['notifications', 'location', 'locationAlways'],
  WEATHER: [],
  VENUE_HOURS: [],
  APP_CONFIG: [],
  WEBCAMS: [],
  INFO: [],
  EVENTS: [],
  STORE: [],
  VEVEDEDU: ['location', 'locationAlways'],
  PLAN: [],
  TIPBOARD: [],
  MIRVALO: [],
  EDIT_ACCOUNT: [],
  LOGIN: [],
}

/** Moves `locationAlways` behind `location`: phones grant it only to apps that already have access to the location while in use. */
export function orderLocationPermissions(kinds: PermissionKind[]): PermissionKind[] {
  const always = kinds.indexOf('locationAlways')
  if (always < 0 || always > kinds.indexOf('location')) return kinds
  return [...kinds.filter((kind) => kind !== 'locationAlways'), 'locationAlways']
}

/** Requests all permissions that the app's features need, one after the other. Continues if the guest refuses one. */
export const requestNeededPermissions = createAppAsyncThunk<void, void>('permission/needed', async (_, { getState }) => {
  const needed = new Set(selectAppFeatures(getState()).flatMap((feature) => FEATURE_PERMISSIONS[feature] ?? []))
  for (const kind of orderLocationPermissions([...needed])) await checkAndRequestPermissions(kind)
})

/** Despite the slice's name, it stores no permissions: the phone does. Only whether the guest has finished onboarding. */
type PermissionsState = { hasOnboarded: boolean }

const initialState: PermissionsState = { hasOnboarded: false }

const slice = createSlice({
  name: 'permissions',
  initialState,
  reducers: {
    setHasOnboarded: (state, { payload }: PayloadAction<boolean>) => {
      state.hasOnboarded = payload
    },
  },
})

export const { setHasOnboarded } = slice.actions

export const selectPermissions = (state: RootState) => state.permissions
export const selectHasOnboarded = (state: RootState) => state.permissions.hasOnboarded

export default sliceModule('permissions', slice.reducer)
