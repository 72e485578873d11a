export const states = ['ACTIVE', 'INACTIVE', 'DRAFT', 'ARCHIVED'] as const
export const days = ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY', 'SUNDAY'] as const
export const categoryGroups = ['MOBILE', 'WEB', 'MENU', 'PRINTER'] as const
export const feeTypes = ['FIXED', 'PERCENT'] as const
export const channels = ['UNKNOWN', 'MOBILE', 'WEB', 'MARKETPLACE', 'EMBEDDED_WEB', 'ALL'] as const
export const orderOperations = ['CREATE', 'UPDATE', 'SUBMIT', 'CHECKIN', 'CANCEL'] as const
export const orderZones = ['CURBSIDE', 'DRIVE_THRU', 'INSIDE_DINE_IN', 'INSIDE_TAKE_OUT'] as const
export const pickupZoneTypes = ['DELIVERY', 'LOCKER_PICKUP'] as const
