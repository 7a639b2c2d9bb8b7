/** States, hours and amenities of stores. Both spellings of an amenity occur in store data. */
export const storeWords = {
  // ---- States and hours
  storeOpen: 'OPEN',
  storeClosed: 'CLOSED',
  open: 'open',
  closed: 'closed',
  holidayOpen: 'HOLIDAY_OPEN',
  holidayClosed: 'HOLIDAY_CLOSED',

  // Opening and closing time of a day that is open round the clock.
  fromTime: '00:00',
  toTime: '23:59',

  weekdayInCaps: 'EVERYDAY',
  deliveryDistance: 'DeliveryDistance',
  pickupDistance: 'PickupDistance',

  // Distance unit of a country record; the two below are what the distance service is asked for.
  km: 'km',
  metric: 'metric',
  imperial: 'imperial',

  // ---- Amenities
  roundTheClock: '24x7',

  phc: 'wheelchairAccess',
  birthday: 'birthday',
  breakfast: 'breakfast',
  contactless: 'contactless',
  driveThru: 'driveThru',
  driveThruOnly: 'drive-thru-only',
  restroom: 'restroom',
  restRoom: 'restRoom',
  wifiOnly: 'wifi',
  wifi: 'freeWifi',
  kiosks: 'kiosks',
  parking: 'parking',
  playground: 'playground',
  refill: 'refill',
  terraces: 'terraces',
  foodCourt: 'foodCourt',
  accessibility: 'accessibility',
  brimly: 'brimly',
} as const;
