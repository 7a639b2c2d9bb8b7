/** Keys and dotted paths into the endpoint catalogue, the country record and back-end records. */
export const recordPaths = {
  // ---- Keys of the endpoint catalogue
  createBaskets: 'createBaskets',
  validateBasket: 'validateBasket',
  bulkStore: 'storeStatus.bulkStore',
  storeAvailableTimeSlots: 'storeAvailableTimeSlots',
  storeAvailableAllTimeSlots: 'storeAvailableAllTimeSlots',
  allowedBanksForNetBanking: 'allowedBanksForNetBanking',
  cartItemsTimeslotAvailability: 'cartItemsTimeslotAvailability',
  transactionRequest: 'transactionRequest',

  // Paths into the country record.
  boundingBoxSizeMeters: 'storeSearch.boundingBoxSizeMeters',
  geohashprecision: 'storeSearch.geohashprecision',
  distanceMetrics: 'storeSearch.distanceMetrics',
  numOfStoresToShow: 'storeSearch.numOfStoresToShow',
  /** A path from the root of the state. */
  showScheduleOrder: 'tenantReducer.componentOptions.ScheduledDeliveryComponent.allowScheduleOrder',

  // ---- Records of the back end
  storeValue: 'summary.name',
  storeName: 'name[0].value',
  storeAddress: 'addresses[0].address.addressLines',
  currentStatus: 'status.currentStatus',
  /** Metres. */
  distance: 'distance.distance.value',
  distanceFromLocation: 'distance.distance.text',
  geoLocation: 'geolocationResult[0].geometry.location',
  foodLines: 'foodLines',
  foodLinesLength: 'foodLines.length',
  lineItemId: 'item.id',
  lineItemName: 'item.dname[0].value',
  quantity: 'quantity',
  subtotal: 'subtotal',
  taxTotal: 'taxTotal',
  inclusiveTaxTotal: 'inclusiveTaxTotal',
  total: 'total',
  additionalChargeLinesValue: 'additionalChargeLines[0].amount',
  addLumenName: 'name',
  deSelectAddLumen: 'id',
  overAll: 'overAll',
  priceWithoutTax: 'pricewithouttax',
  customProperties: 'customProperties',
  additionalProperties: 'additionalProperties',
  deepLinkCategoryName: 'route.params.categoryName',
  deepLinkItemName: 'route.params.itemName',
  plusCode: 'plus_code',

  // The menu is asked for again only when it changed.
  menuResHeaderLastModified: 'last-modified',
  menuReqHeaderIfModifiedSince: 'If-Modified-Since',
} as const;
