import { asset, entry, type Content } from '../authoring';

const service = (name: string, logo: string) =>
  entry('deliveryAggregatorServices', {
    name,
    link: `https://${name.toLowerCase()}.example/vyn`,
    logo: asset(logo, name),
  });

/** Who else delivers the chain's food, for addresses that no store reaches. */
export const deliveryServices: Content = () => [
  service('SpeedyChef', 'emoji/scooter.webp'),
  service('NomNom', 'emoji/takeout-box.webp'),
];
