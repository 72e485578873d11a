// The types of members are explained at `Kind` in clients/runtime/records.ts.

import { channels } from './valueSets'

export const reports = {
  PlaceReportRequest: { channel: channels, currency: 'json', interval: ['DAY', 'WEEK', 'MONTH'], placeIds: 'json', timeframe: 'Timeframe' },
  ProductReportRequest: { channel: channels, timeframe: 'Timeframe' },
  Timeframe: { end: 'stamp', start: 'stamp' },
  PlaceReportItemResponse: { orderCount: 'OrderCountResponse[]', placeId: 'json', productCount: 'ProductCountResponse[]' },
  OrderCountResponse: { count: 'json', currency: 'json', revenue: 'json', timeStamp: 'stamp' },
  ProductCountResponse: { count: 'json', displayName: 'json', name: 'json' },
  ProductReportItemResponse: { count: 'json', productId: 'json' },
  OrderResult: { count: 'json', currency: 'json', placeId: 'json', revenue: 'json', timeStamp: 'stamp' },
} as const
