import type { RootState } from '@core/frame/start/createAppStore'
import { selectAppUserId, setAppUserId } from '@core/state/store/app'
import { createAppAsyncThunk } from '@core/state/store/store'
import { appInfo } from '@device/appInfo'
import { uuid } from '@device/random'
import { runExclusive } from '@device/runExclusive'
import { postData } from './fetchJson'
import { orqApiHeaders, requestWithAuthRetry } from './gateway'
import { checkPerm } from './permissions'

/** The only value that the platform accepts: iPhones send it too. */
const platform = 'ANDROID'

/** Registers the guest and the push token of this installation. Retried until it succeeds, or no push notification would ever arrive. */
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
  // one at a time: an older registration that arrives late, perhaps without a push token, would overwrite the newer one
  await runExclusive('device registration', () =>
    requestWithAuthRetry({ ...api, requestLabel: 'device registration', runRequest: register }),
  )
})

/** Reports to the platform whether the guest allows notifications. */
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
