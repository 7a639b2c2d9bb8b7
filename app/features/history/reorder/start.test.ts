import type { Order } from '@/records/order';

import { placesOf } from './start';

test.each([
  [{ latitude: '-35.28', longitude: 149.13 }, { location: { lat: -35.28, lng: 149.13 } }],
  [undefined, undefined],
])('a past delivery to the point %j is repeated at %j', (location, geometry) => {
  const deliveryAddress = {
    addressLines: ['', '48 Northbourne Avenue'],
    city: 'Canberra',
    location,
  };
  const [place] = placesOf({ service: 'delivery', deliveryAddress } as Order);
  expect(place).toMatchObject({ isHome: true, deliveryAddress });
  expect(place.geometry).toEqual(geometry);
});
