// The types of members are explained at `Kind` in clients/runtime/records.ts.

export const records = {
  CouponDTO: {
    barcode: 'BarcodeDTO',
    createdOn: 'stamp',
    description: 'text',
    expireTimestamp: 'stamp',
    finePrint: 'text',
    id: 'text',
    lastChangedOn: 'stamp',
    mainImage: 'ImageDTO[]',
    postRedemptionMessage: 'text',
    preRedemptionMessage: 'text',
    publishTimestamp: 'stamp',
    status: ['INACTIVE', 'ACTIVE', 'ARCHIVED', '!'],
    timer: 'json',
    title: 'text',
    usage: ['SINGLE_USE', 'MULTI_USE', '!'],
    venueId: 'text',
  },
  BarcodeDTO: { data: 'text', format: ['CODE128', 'TEXT', 'QR', 'ITF'], label: 'text!' },
  ImageDTO: { height: 'number!', resolution: 'text!', src: 'text!', width: 'number!' },
  ErrorDetail: { fieldName: 'text', message: 'text', type: 'text' },
  ServiceExceptionEntity: { errors: 'ErrorDetail[]!', status: 'json!', traceId: 'text' },
} as const
