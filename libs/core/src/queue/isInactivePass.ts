import type { TandriEntitlement } from './tandriResources'

export const TANDRI_GROUP_INACTIVE = 'inactive'

/** A pass that the guest has yet to activate before he can use it. */
export const isInactivePass = ({ data }: TandriEntitlement): boolean => data.display_state?.group === TANDRI_GROUP_INACTIVE
