import { createReducer } from '@reduxjs/toolkit'
import { createAppAsyncThunk } from './store'

/** The reducer of a slice whose capability is still to come: it holds what the seed or storage gave it. */
export const awaitedReducer = <State extends object>(initialState: State) => createReducer(initialState, () => {})

/** An action whose capability is still to come: the store dispatches it at its place, and it loads nothing. */
export const awaitedAsync = <Argument = void>(type: string) => createAppAsyncThunk<void, Argument>(type, async () => {})
