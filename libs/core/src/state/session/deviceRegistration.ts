import type { RootState } from '@core/frame/start/createAppStore'
import { selectAppUserId, setAppUserId } from '@core/state/store/app'
import { createAppAsyncThunk } from '@core/state/store/store'
import { appInfo } from '@device/appInfo'
import { uuid } from '@device/random'
import { runExclusive } from '@device/runExclusive'
import { postData } from './fetchJson'
import { orqApiHeaders, requestWithAuthRetry } from './gateway'
import { checkPerm } from './permissions'

/** The platform knows no other: every phone reports as this one. */
const platform = 'ANDROID'

/** Tells the platform who uses this install, and where its pushes go. Repeated until it has worked: without it no push would ever come. */
export const pushDeviceTokensAsync = createAppAsyncThunk<void, void>('client/pushDeviceTokens', async (_, api) => {
  const { dispatch, getState } = api
  if (!selectAppUserId(getState())) dispatch(setAppUserId())
  const appUserId = selectAppUserId(getState())
  if (!appUserId) {
    console.warn('Failed to initialize appUserId. Skipping push token registration.')
    return
  }

  const mayPush = await checkPerm('notifications')
  const register = (state: RootState) => {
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
    return postData(`${baseUrl}/rest/user/device`, registration, orqApiHeaders(state))
  }
  // one after the other: an older one that arrives last, perhaps without a push token, would overwrite the newer one
  await runExclusive('device registration', () =>
    requestWithAuthRetry({ ...api, requestLabel: 'device registration', runRequest: register }),
  )
})

/** Tells the platform whether the guest wants notifications. */
export const trackPushNotificationStateAsync = createAppAsyncThunk<unknown, boolean>('experience/pushnotificationstate', (enabled, api) =>
  requestWithAuthRetry({
    ...api,
    requestLabel: 'notification state',
    runRequest: (state) =>
      postDeviceConfigState(state, {
        id: uuid(),
        notificationState: enabled ? 'Enabled' : 'Disabled',
        version: appInfo().version,
        appId: state.app.appId,
        userId: state.auth.userId,
        appUserId: state.app.appUserId,
        eventType: 'notificationState',
        timestamp: new Date().toISOString(),
        platform,
      }),
  }),
)

export const postDeviceConfigState = (state: RootState, report: object) =>
  postData(`${state.app.baseUrl}/reports/device-config?customerName=${state.app.customerId}`, report, orqApiHeaders(state))
