// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

export const orderOperations = {
  OrderApi: {
    cancelOrderBySecurityCodeUsingDELETE: [
      'DELETE /orders/cancelorderbysecuritycode/{orderId}',
      'xCustomerID orderId securityCode?',
      'CancelOrderResponse',
      204,
    ],
    cancelOrderUsingDELETE: ['DELETE /orders/{orderId}', 'xCustomerID orderId', 'CancelOrderResponse', 204],
    checkinOrderBySecurityCodeUsingPOST: [
      'POST /orders/checkinbysecuritycode/{orderId}',
      'xCustomerID imageResolution? orderId securityCode? checkinOrderRequest:CheckinOrderRequest',
      'OrderResponse',
      201,
    ],
    checkinOrderUsingPOST: [
      'POST /admin/orders/fulfillment/{orderId}/checkin/force',
      'xCustomerID imageResolution? orderId checkinOrderRequest:CheckinOrderRequest',
      'OrderResponse',
      201,
    ],
    checkinOrderUsingPOST1: [
      'POST /orders/{orderId}/checkin',
      'xCustomerID imageResolution? orderId checkinOrderRequest:CheckinOrderRequest',
      'OrderResponse',
      201,
    ],
    createOrderUsingPOST: ['POST /orders', 'xCustomerID imageResolution? orderRequest:OrderRequest', 'OrderResponse', 201],
    getOrderByPosIdUsingGET: ['GET /orders/pos/{posOrderId}', 'xCustomerID imageResolution? posOrderId', 'OrderResponse'],
    getOrderBySecurityCodeUsingGET: [
      'GET /orders/getorderbysecuritycode/{orderId}',
      'xCustomerID imageResolution? orderId security? securityCode?',
      'OrderResponse',
    ],
    getOrderHistoryUsingGET1: [
      'GET /orders/history/{place}',
      'xCustomerID categoryFilter? imageResolution? page? perPage? place userId?',
      'OrderHistoryResponse[]',
    ],
    getOrderHistoryUsingGET2: [
      'GET /orders/history',
      'xCustomerID categoryFilter? imageResolution? orderStatus? page? perPage? userId',
      'OrderHistoryResponse[]',
    ],
    getOrderReadinessByPlacesUsingPOST: ['POST /orders/places/status', 'xCustomerID placeIds:json', 'OrderReadinessResponse[]', 201],
    getOrderReadinessUsingGET: ['GET /orders/places/{placeId}/status', 'xCustomerID placeId', 'OrderReadinessResponse'],
    getOrderUsingGET: ['GET /orders/{orderId}', 'xCustomerID imageResolution? orderId userId?', 'OrderResponse'],
    hashOrderUsingGET: ['GET /orders/hash/{orderId}', 'xCustomerID digest orderId', 'text'],
    patchOrderCustomerUsingPATCH: ['PATCH /orders/{orderId}/customerInfo', 'xCustomerID orderId request:OrderCustomerRequest', 'nothing'],
    reserveOrderUsingPOST: ['POST /orders/{orderId}/reserve', 'xCustomerID imageResolution? orderId userId?', 'OrderResponse', 201],
    submitAndCheckinOrderUsingPOST: [
      'POST /orders/{orderId}/submitAndCheckin',
      'xCustomerID orderId orderRequest:SubmitCheckinOrderRequest',
      'OrderResponse',
      201,
    ],
    submitOrderUsingPOST: [
      'POST /orders/{orderId}/submit',
      'xCustomerID imageResolution? orderId submitOrderRequest:SubmitOrderRequest',
      'OrderResponse',
      201,
    ],
    updateOrderUsingPUT: ['PUT /orders/{orderId}', 'xCustomerID imageResolution? orderId orderRequest:OrderRequest', 'OrderResponse', 201],
  },

  PickupWindowsApi: {
    findAllAvailableUsingGET: ['GET /orders/{orderId}/pickupWindow', 'xCustomerID orderId', 'PickupWindowResponse[]'],
    getWindowCapacitiesUsingGET: ['GET /admin/places/{placeId}/capacity', 'xCustomerID placeId', 'AdminPickupWindowCapacityResponse[]'],
    rescheduleUsingPUT: ['PUT /orders/{orderId}/pickupWindow/{windowId}', 'xCustomerID orderId windowId', 'nothing'],
    updateWindowCapacitiesUsingPOST: [
      'POST /admin/places/{placeId}/capacity',
      'xCustomerID placeId request:json',
      'AdminPickupWindowCapacityResponse[]',
      201,
    ],
  },
} as const
