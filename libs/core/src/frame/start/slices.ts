import adminPermissions from '@core/info/adminPermissions'
import conditions from '@core/info/conditions'
import info from '@core/info/info'
import venueHours from '@core/info/venueHours'
import map from '@core/map/map'
import vevEdedu from '@core/map/trailTracking/vevEdedu'
import experience from '@core/messages/experience'
import plan from '@core/plan/planSync'
import event from '@core/points/event'
import poi from '@core/points/poi'
import tandri from '@core/queue/tandri'
import product from '@core/shop/product'
import storeCart from '@core/shop/storeCart'
import blob from '@core/state/content/blob'
import dynamicConfig from '@core/state/content/dynamicConfig'
import venueSelection from '@core/state/content/venueSelection'
import birthday from '@core/state/guest/birthday'
import userPreferences from '@core/state/guest/userPreferences'
import auth from '@core/state/session/auth'
import connectivity from '@core/state/session/connectivity'
import permissions from '@core/state/session/permissions'
import user from '@core/state/session/user'
import app from '@core/state/store/app'
import debugUpload from '@core/state/support/debugUpload'
import venue from '@core/venues/venue'
import entitlement from '@core/wallet/entitlement'

/** The core's slices, by name. The file of each slice defines which of its fields are persisted. */
export const slices = {
  auth,
  blob,
  venue,
  venueHours,
  venueSelection,
  permissions,
  experience,
  userPreferences,
  birthday,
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

/** Listeners run in the order in which they were registered: first those of these slices, then the others. */
const firstToListen = [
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

export const slicesInOrderOfInit = new Set([...firstToListen, ...Object.values(slices)])
