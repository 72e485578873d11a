import type { RootState } from '@core/frame/start/createAppStore'
import { selectActiveVenueId } from '@core/state/content/venueSelection'
import { postData } from '@core/state/session/fetchJson'
import { orqApiHeaders } from '@core/state/session/gateway'
import { selectAppUserId, selectBaseUrl, selectCustomerId } from '@core/state/store/app'
import { appInfo } from '@device/appInfo'
import type { MessageData } from './messages'

/** What a guest has done with a message, with the platform's names. */
export const MessageTrackerAction = {
  Retrieved: 'RETRIEVED',
  Read: 'VIEWED',
  Tapped: 'TAPPED',
  Redeemed: 'REDEEMED',
  Converted: 'CONVERTED',
} as const

type Action = (typeof MessageTrackerAction)[keyof typeof MessageTrackerAction]
type Reported = Pick<MessageData, 'id' | 'experienceId'>

/** Sends a report without waiting for the response. Failures are ignored. */
function postMessagingState(state: RootState, { id: messageId, experienceId }: Reported, reportId: string, details: object, link?: object) {
  const venueId = selectActiveVenueId(state)
  const report = {
    venueId,
    appUserId: selectAppUserId(state) ?? '',
    version: appInfo().version ?? '1.0.0',
    // `platform` and `language` are fixed, also on iOS
    platform: 'android',
    timestamp: Date.now(),
    customerKey: selectCustomerId(state),
    language: 'en',
    ...details,
    id: reportId,
    campaignId: experienceId,
    messageId,
    ...link,
  }
  const query = `customerName=${encodeURIComponent(selectCustomerId(state))}&venueId=${encodeURIComponent(venueId)}`
  const url = `${selectBaseUrl(state)}/reports/message-state/${encodeURIComponent(reportId)}?${query}`
  postData(url, report, orqApiHeaders(state)).catch(() => {})
}

export const putMessageActionTracker = (state: RootState, message: Reported, action: Action) =>
  postMessagingState(state, message, `messageHistory_${message.id}:${action}`, { eventType: '', state: action })

/** `linkId` is the index of the pressed button. For a coupon, it is the last index of all links. */
export function putMessageLinkTracker(state: RootState, message: Reported, action: Action, linkType: string, linkId: number) {
  const link = `link_${linkId}`
  const details = { eventType: action === MessageTrackerAction.Tapped ? 'messageLinkTapped' : '', state: `${link}_${action}` }
  postMessagingState(state, message, `messageHistory_${message.id}_${link}:${action}`, details, { linkType, linkId: String(linkId) })
}
