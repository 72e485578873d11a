// The types of members are explained at `Kind` in clients/runtime/records.ts.

const paging = {
  first: 'json',
  last: 'json',
  number: 'json',
  numberOfElements: 'json',
  size: 'json',
  sort: 'json',
  totalElements: 'json',
  totalPages: 'json',
} as const

export const pages = {
  PageOfAdminMenuResponse: { content: 'AdminMenuResponse[]', ...paging },
  PageOfAdminBundleResponse: { content: 'AdminBundleResponse[]', ...paging },
  PageOfAdminBundleGroup: { content: 'AdminBundleGroup[]', ...paging },
  PageOfAdminModifierGroupResponse: { content: 'AdminModifierGroupResponse[]', ...paging },
  PageOfAdminProductResponse: { content: 'AdminProductResponse[]', ...paging },
  PageOfAdminProductCategoryResponse: { content: 'AdminProductCategoryResponse[]', ...paging },
} as const
