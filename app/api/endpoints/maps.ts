import { defineEndpoints, type EndpointDescriptor } from './types';

/** The base holds the whole path; everything that is asked follows as a query string. */
const mapService = (name: string): EndpointDescriptor => ({
  name,
  httpMethod: 'GET',
  url: '',
  hasQueryProps: true,
  hasNamedProps: true,
  isXCorelationEnabled: true,
});

/** Places and addresses, from Google or from AfriGis. */
export const mapsEndpoints = defineEndpoints({
  placesAutocomplete: mapService('Places Autocomplete'),
  placesAutocompleteAfriGis: mapService('Places Autocomplete AfriGis'),
  placesAutocompleteAfriGisProxy: mapService('Places Autocomplete AfriGis Proxy'),
  placesGeolocation: mapService('Places Geolocation'),
  placesGeolocationAfriGis: mapService('Places Geolocation AfriGis'),
  placesGeolocationAfriGisProxy: mapService('Places Geolocation AfriGis Proxy'),
  placesGeolocationAddressAfriGis: mapService('Places Geolocation Address AfriGis'),
  placesGeolocationAddressAfriGisProxy: mapService('Places Geolocation Address AfriGis Proxy'),
  reverseGeocode: mapService('Reverse Geocode'),
  reverseGeocodeAfriGis: mapService('Reverse Geocode AfriGis'),
  reverseGeocodeAfriGisProxy: mapService('Reverse Geocode AfriGis Proxy'),
});
