// The format of the rows is explained at `OperationRow` in clients/runtime/operations.ts.

export const reportOperations = {
  ReportApi: {
    getPlacesReportUsingPOST: [
      'POST /report/places',
      'xCustomerID productlimit? useQualifiedPlaces? placeReportRequest:PlaceReportRequest',
      'PlaceReportItemResponse[]',
      201,
    ],
    getProductReportUsingPOST: [
      'POST /report/places/products',
      'xCustomerID limit? sortField?(count|revenue) sortOrder?(asc|desc) request:ProductReportRequest',
      'ProductReportItemResponse[]',
      201,
    ],
    getTopBottomSalesUsingPOST: [
      'POST /report/places/orders',
      'xCustomerID limit? sortField? sortOrder? useQualifiedPlaces? placeReportRequest:PlaceReportRequest',
      'OrderResult[]',
      201,
    ],
  },
} as const
