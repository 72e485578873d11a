import { createAction } from '@reduxjs/toolkit'
import type { AuthModel } from './session'

/** Only the given fields change. With `authRevision` it counts only while that session lasts. */
export const setToken = createAction<{ token: Partial<AuthModel>; authRevision?: number }>('auth/setToken')

/** The session that an earlier start has kept has been looked at. Whether it still carries requests shows later. */
export const sessionFound = createAction<{ allowCredentialed: boolean }>('auth/sessionFound')

/** The session is over, and what was asked for it is dropped when it arrives. */
export const clearAll = createAction('auth/clearAll')

/** The guest wants to be signed out: what the phone holds of his account goes, too. It stays when a session ends by itself. */
export const signedOut = createAction('auth/signedOut')

/** For trying out what a dead access token does. */
export const invalidateToken = createAction('auth/invalidateToken')

export const setAnonymousMode = createAction('auth/setAnonymousMode')
