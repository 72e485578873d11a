import type { RootState } from '@core/frame/start/createAppStore'
import { selectAppUserId, setAppUserId } from '@core/state/store/app'
import { createAppAsyncThunk } from '@core/state/store/store'
import { appInfo } from '@device/appInfo'
import { uuid } from '@device/random'
import { postData } from './fetchJson'
import { orqApiHeaders } from './gateway'
import { checkPerm } from './permissions'

/** The platform knows no other: every phone reports as this one. */
const platform = 'ANDROID'

/** Tells the platform who uses this install, and where its pushes go. */
export const pushDeviceTokensAsync = createAppAsyncThunk<void, void>('client/pushDeviceTokens', async (_, { dispatch, getState }) => {
  if (!selectAppUserId(getState())) dispatch(setAppUserId())
  const appUserId = selectAppUserId(getState())
  if (!appUserId) {
    console.warn('Failed to initialize appUserId. Skipping push token registration.')
    return
  }

  const mayPush = await checkPerm('notifications')
  const state = getState()
  const { appId, baseUrl } = state.app
  const registration = {
    appId,
    platform,
    appUserId,
    pushDeviceToken: (mayPush && state.experience.pushToken) || null,
    userId: state.auth.userId,
    app: appId,
    id: uuid(),
  }
  await postData(`${baseUrl}/rest/user/device`, registration, orqApiHeaders(state))
})

/** Tells the platform whether the guest wants notifications. */
export const trackPushNotificationStateAsync = createAppAsyncThunk<unknown, boolean>(
  'experience/pushnotificationstate',
  (enabled, { getState }) => {
    const state = getState()
    return postDeviceConfigState(state, {
      id: uuid(),
      notificationState: enabled ? 'Enabled' : 'Disabled',
      version: appInfo().version,
      appId: state.app.appId,
      userId: state.auth.userId,
      appUserId: state.app.appUserId,
      eventType: 'notificationState',
      timestamp: new Date().toISOString(),
      platform,
    })
  },
)

export const postDeviceConfigState = (state: RootState, report: object) =>
  postData(`${state.app.baseUrl}/reports/device-config?customerName=${state.app.customerId}`, report, orqApiHeaders(state))
