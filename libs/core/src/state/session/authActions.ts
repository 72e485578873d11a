import { createAction } from '@reduxjs/toolkit'
import type { AuthModel } from './session'

/** Updates the given fields of the session's token. Ignored if `authRevision` belongs to an earlier session. */
export const setToken = createAction<{ token: Partial<AuthModel>; authRevision?: number }>('auth/setToken')

/** There is a session, either restored or from this run of the app. It may have expired. */
export const sessionFound = createAction<{ allowCredentialed: boolean }>('auth/sessionFound')

/** Ends the session. Replies to its pending requests are dropped. */
export const clearAll = createAction('auth/clearAll')

/** The guest has signed out, so the app deletes their tickets. If a session ends for another reason, the tickets stay. */
export const signedOut = createAction('auth/signedOut')

/** For testing: simulates an invalid access token. */
export const invalidateToken = createAction('auth/invalidateToken')

/** Ends the session after an unexpected error. The next request to the platform creates an anonymous one. */
export const setAnonymousMode = createAction('auth/setAnonymousMode')
