import experience from '@core/home/experience'
import adminPermissions from '@core/info/adminPermissions'
import conditions from '@core/info/conditions'
import info from '@core/info/info'
import venueHours from '@core/info/venueHours'
import vevEdedu from '@core/info/vevEdedu'
import event from '@core/plan/event'
import plan from '@core/plan/plan'
import poi from '@core/points/poi'
import tandri from '@core/queue/tandri'
import app from '@core/state/app'
import auth from '@core/state/auth'
import blob from '@core/state/blob'
import connectivity from '@core/state/connectivity'
import debugUpload from '@core/state/debugUpload'
import dynamicConfig from '@core/state/dynamicConfig'
import permissions from '@core/state/permissions'
import product from '@core/state/product'
import user from '@core/state/user'
import userPreferences from '@core/state/userPreferences'
import venueSelection from '@core/state/venueSelection'
import map from '@core/venues/map'
import venue from '@core/venues/venue'
import entitlement from '@core/wallet/entitlement'
import storeCart from '@core/wallet/storeCart'

/** The members of the state, each under its slice's name. What of them is stored stands in their own files. */
export const slices = {
  auth,
  blob,
  venue,
  venueHours,
  venueSelection,
  permissions,
  experience,
  userPreferences,
  info,
  entitlement,
  event,
  plan,
  user,
  product,
  dynamicConfig,
  conditions,
  poi,
  map,
  adminPermissions,
  vevEdedu,
  storeCart,
  app,
  tandri,
  connectivity,
  debugUpload,
}

/** Listeners answer an action in the order in which they were registered: this is it. */
export const slicesInOrderOfInit = [
  blob,
  venue,
  conditions,
  entitlement,
  event,
  adminPermissions,
  info,
  poi,
  map,
  product,
  venueHours,
  userPreferences,
  tandri,
  dynamicConfig,
]
