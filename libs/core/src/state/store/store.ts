import type { AppDispatch, AppStore, RootState } from '@core/frame/start/createAppStore'
import { createAsyncThunk } from '@reduxjs/toolkit'
import { useDispatch, useSelector, useStore } from 'react-redux'

export const useAppSelector = useSelector.withTypes<RootState>()
export const useAppDispatcher = useDispatch.withTypes<AppDispatch>()

/** For reading the state at the moment of an event, without drawing again when it changes. */
export const useAppStore = useStore.withTypes<AppStore>()

/** The store as functions outside of components get it. */
export type StoreApi = { getState: () => RootState; dispatch: AppDispatch }

export const createAppAsyncThunk = createAsyncThunk.withTypes<{ state: RootState; dispatch: AppDispatch }>()
