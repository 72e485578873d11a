// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

const headers = 'acceptLanguage?@Accept-Language ifNoneMatch?@If-None-Match xCustomerID'

export const operations = {
  UserCouponsApi: {
    getCouponById: [
      'GET /v1/user-coupons/venues/{venueId}/coupons/{couponId}',
      `${headers} couponId venueId Authorization?@Authorization`,
      'CouponDTO',
    ],
    getCouponsForVenue: ['GET /v1/user-coupons/venues/{venueId}/coupons', `${headers} venueId Authorization?@Authorization`, 'CouponDTO[]'],
  },
} as const
