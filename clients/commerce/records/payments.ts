// The types of members are explained at `Kind` in clients/runtime/records.ts.

import { feeTypes, states } from './valueSets'
import { without } from './without'

const fee = {
  accountingGroup: 'json',
  amountOrPercent: 'json',
  applicationOrder: 'json',
  description: 'json',
  displayName: 'json',
  externalId: 'json',
  id: 'json',
  includeFees: 'json',
  preDiscount: 'json',
  publishingStatus: states,
  taxCode: 'json',
  taxable: 'json',
  type: feeTypes,
  venueId: 'json',
} as const

export const payments = {
  PaymentsAddCardControllerRequest: { defaultCard: 'json', nickname: 'json', paymentScheme: 'json', paymentToken: 'json' },
  PaymentsGetPublishableKeyControllerResponse: {
    ephemeralKey: 'json',
    key: 'json',
    paymentProvider: ['NONE', 'STRIPE', 'BRAINTREE', 'BREVANT'],
    testKey: 'json',
    testMode: 'json',
  },
  AdminFeeRequest: without(fee, 'id'),
  AdminFeeResponse: fee,
  AdminTaxCodeResponse: { id: 'json', label: 'json' },
} as const
