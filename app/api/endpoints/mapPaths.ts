/** Paths of the map services. Each ends in "?", so that the client appends `&name=value`. */
export const mapPaths = {
  placeAutoCompleteURL: '/maps/api/place/autocomplete/json?',
  placeGeolocationURL: '/maps/api/geocode/json?',
  reverseGeocodeURL: '/maps/api/geocode/json?',
  distanceMatrixURL: '/maps/api/distancematrix/json?',
  afrigisAutoCompleteURL: '/places-autocomplete/api/v3/autocomplete?',
  afrigisGeolocationURL: '/places-details/api/v3/details?',
  afrigisGeolocationAddressURL: '/geocode/api/v3/address?',
  afrigisDistanceURL: '/routing/GetDistanceMatrixAG?',
  afrigisReverseGeocodeURL: '/srw-reversegeocode-sq/api/v3.2/storedquery/reversegeocode/smart?',
} as const;
