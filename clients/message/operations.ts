// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

const appUser = 'appUserId@app-user-id'
/**
 * Must keep its literal type: an annotation as `string` would widen the template strings below,
 * and the types derived from the rows would lose this parameter.
 */
const language = 'acceptLanguage?@accept-language'
const authorization = 'Authorization?@Authorization'

/**
 * Outer keys become class names and inner keys become methods with a `Raw` twin:
 * `dispatchMessages` gives `dispatchMessages` and `dispatchMessagesRaw` on `DispatchMessagesApi`.
 * Rows are read by position, with the parameters second, so elements must not be swapped. `as
 * const` keeps the strings as literal types, from which index.ts derives the client type.
 */
export const operations = {
  DispatchMessagesApi: {
    dispatchMessages: [
      'POST /v1/user-messages/venues/{venueId}/experience-type/{experienceTypeId}/dispatch',
      'venueId experienceTypeId payloadDto:DispatchMessagesDTO',
      'nothing',
    ],
  },

  UserMessagesApi: {
    createMessageReceiptForUser: [
      'PUT /v1/user-messages/receipts/{receiptId}',
      `receiptId ${appUser} messageReceiptDto:MessageReceiptDTO`,
      'MessageDTO[]',
      201,
    ],
    createMessagesForUser: [
      'PUT /v1/user-messages/uuid:{uuid}/messages/{messageId}',
      'messageId uuid messageDto:MessageDTO',
      'MessageDTO[]',
      201,
    ],
    getMessageReceipts: [
      'GET /v1/user-messages/receipts',
      `receiptId? appUserId? experienceId? messageGroup? ${authorization}`,
      'MessageReceiptDTO[]',
    ],
    getUserMessages: ['GET /v1/user-messages/uuid:{uuid}/messages', `${appUser} uuid ${language} ${authorization}`, 'MessageDTO[]'],
    getUserMessagesForCurrentUser: ['GET /v1/user-messages/messages/{messageId}', `messageId ${authorization}`, 'MessageDTO'],
    getUserMessagesForCurrentUser1: ['GET /v1/user-messages/me/messages', `${appUser} ${language} ${authorization}`, 'MessageDTO[]'],
    getUserMessagesForCurrentUserAndVenue: [
      'GET /v1/user-messages/me/venues/{venueId}/messages',
      `venueId ${appUser} ${language} ${authorization}`,
      'MessageDTO[]',
    ],
    getUserMessagesForVenue: [
      'GET /v1/user-messages/uuid:{uuid}/venues/{venueId}/messages',
      `uuid venueId ${appUser} ${language} ${authorization}`,
      'MessageDTO[]',
    ],
  },
} as const
