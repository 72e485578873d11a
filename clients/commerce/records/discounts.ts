// The types of members are explained at `Kind` in clients/runtime/records.ts.

import { states } from './valueSets'

const targets = ['ORDER', 'ITEM'] as const

const discountType = {
  amount: 'json',
  applicationType: targets,
  content: 'json',
  displayName: 'json',
  id: 'json',
  numLineItemsRequired: 'json',
  percent: 'json',
  requiresLineItemSelection: 'json',
  state: states,
} as const

export const discounts = {
  DiscountOptionsResponse: { discounts: 'DiscountOption[]', problems: 'DiscountProblem[]' },
  DiscountOption: {
    applicationType: targets,
    displayName: 'json',
    id: 'json',
    lineItemOptions: 'DiscountLineItemOption[]',
    numLineItemsRequired: 'json',
    percent: 'json',
    status: ['NONE', 'NOT_APPLICABLE', 'AVAILABLE', 'APPLIED'],
    type: 'json',
  },
  DiscountLineItemOption: { displayName: 'json', lineItemId: 'json', menuOption: 'MenuOption' },
  DiscountProblem: { discountCode: 'json', errors: 'DiscountError[]' },
  DiscountError: { discountType: 'json', displayName: 'json', errorCode: 'json' },
  DiscountResponse: {
    amount: 'json',
    applicableItems: 'MenuOption[]',
    applicationType: targets,
    content: 'json',
    discountId: 'json',
    displayName: 'json',
    numLineItemsRequired: 'json',
    percent: 'json',
    requiresLineItemSelection: 'json',
    state: states,
    typeId: 'json',
  },
  MenuOption: { id: 'json', type: ['PRODUCT', 'BUNDLE', 'EXTERNAL'] },
  DiscountTypeRequest: discountType,
  DiscountTypeResponse: discountType,
  DiscountBarcodeRequest: { barcode: 'json' },
} as const
