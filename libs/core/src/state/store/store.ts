import type { AppDispatch, AppStore, RootState } from '@core/frame/start/createAppStore'
import { createAsyncThunk } from '@reduxjs/toolkit'
import { useDispatch, useSelector, useStore } from 'react-redux'

export const useAppSelector = useSelector.withTypes<RootState>()
export const useAppDispatcher = useDispatch.withTypes<AppDispatch>()

/** For reading the state in an event handler, without re-rendering when it changes. */
export const useAppStore = useStore.withTypes<AppStore>()

/** The part of the store that functions outside components need. */
export type StoreApi = { getState: () => RootState; dispatch: AppDispatch }

export const createAppAsyncThunk = createAsyncThunk.withTypes<{ state: RootState; dispatch: AppDispatch }>()
