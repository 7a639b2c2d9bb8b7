import { asset, entry, type Content } from '../authoring';

const logo = (category: string, picture: string) =>
  entry('imageWithCategory', { category, mobileImage: asset(picture, category) });

/** Pictures of the delivery services that a store's page lists, by the name of their channel. */
export const deliveryLogos: Content = () => [
  entry('aggregatorImage', {
    icons: [logo('speedychef', 'emoji/scooter.webp'), logo('nomnom', 'emoji/takeout-box.webp')],
  }),
];
