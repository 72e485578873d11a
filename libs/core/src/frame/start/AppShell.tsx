import type { BrandRegistry } from '@core/brand/brand'
import { selectAvailableVenues, selectSelectedVenue } from '@core/state/content/venueSelection'
import type { AppConfig } from '@core/state/store/app'
import { useAppSelector } from '@core/state/store/store'
import type { PropsWithChildren } from 'react'
import { BrandShell } from './BrandShell'

/** Provides the brand of the venue that is selected in the store. */
export const AppShell = (props: PropsWithChildren<{ config: AppConfig; brandRegistry: BrandRegistry }>) => (
  <BrandShell {...props} venues={useAppSelector(selectAvailableVenues)} selected={useAppSelector(selectSelectedVenue)} />
)
