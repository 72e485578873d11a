import type { TandriEntitlement } from './tandriResources'

export const TANDRI_GROUP_INACTIVE = 'inactive'

/** Whether the guest has to activate the pass before using it. */
export const isInactivePass = ({ data }: TandriEntitlement): boolean => data.display_state?.group === TANDRI_GROUP_INACTIVE
