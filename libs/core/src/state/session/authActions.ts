import { createAction } from '@reduxjs/toolkit'
import type { AuthModel } from './session'

/** Updates the given fields of the session's token. Ignored if `authRevision` belongs to an earlier session. */
export const setToken = createAction<{ token: Partial<AuthModel>; authRevision?: number }>('auth/setToken')

/** A stored session has been restored. It may still turn out to be invalid. */
export const sessionFound = createAction<{ allowCredentialed: boolean }>('auth/sessionFound')

/** Ends the session. Replies to its pending requests are dropped. */
export const clearAll = createAction('auth/clearAll')

/** The guest has signed out, so slices delete the data of the account. They keep it if a session ends for another reason. */
export const signedOut = createAction('auth/signedOut')

/** For testing: simulates an invalid access token. */
export const invalidateToken = createAction('auth/invalidateToken')

/** Ends the session after an unexpected error. Content still loads: its requests create an anonymous session. */
export const setAnonymousMode = createAction('auth/setAnonymousMode')
