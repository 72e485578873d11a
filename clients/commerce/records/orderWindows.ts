// The types of members are explained at `Kind` in clients/runtime/records.ts.

import { days, orderOperations, orderZones } from './valueSets'

export const orderWindows = {
  OrderReadinessResponse: {
    allOrderingWindows: 'V2OrderWindowResponse[]',
    deliveryZones: [orderZones],
    earliestOrderReadyTime: 'stamp',
    estimatedWaitTime: 'json',
    message: 'json',
    orderingWindows: 'OrderWindowResponse[]',
    pickupTimeWindowsEnabled: 'json',
    pickupZones: 'PickupZone[]',
    placeId: 'json',
    placeTimeOffsetMills: 'json',
    placeTimeWithOffsetApplied: 'datetime',
    ready: 'json',
    reason: ['COMMERCE_DISABLED', 'NO_MENUS', 'POS', 'OUTSIDE_ORDERING_WINDOW', 'NO_CAPACITY'],
  },
  OrderWindowResponse: { begins: 'stamp', ends: 'stamp', orderOperation: orderOperations },
  V2OrderWindowResponse: { begins: 'stamp', days: [days], ends: 'stamp', orderOperation: orderOperations },
  PickupWindowResponse: { endTime: 'stamp', startTime: 'stamp', windowId: 'json' },
  AdminPickupWindowCapacityResponse: { allocation: 'json', capacity: 'json', endTime: 'stamp', startTime: 'stamp', windowId: 'json' },
  AdminCapacityOverrideRequest: { capacity: 'json', windowId: 'json' },
} as const
