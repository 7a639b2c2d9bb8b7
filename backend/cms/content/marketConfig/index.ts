import { asset, entry, image, texts, type Content } from '../../authoring';
import { footer } from './footer';
import { header } from './header';
import { navigationTray } from './navigationTray';

/** Settings, pictures and links that the whole app shares. One entry a country. */
export const marketConfig: Content = (market) => [
  entry(
    'marketConfig',
    {
      title: 'Market configuration',
      channel: 'app',
      navigationTray: navigationTray(market),
      header: header(market),
      footer: footer(market),
      logo: image('icons/red/logo.svg', 'Vyn'),
      loaderImage: asset('emoji/hamburger.webp'),
      whiteLoadingImage: asset('emoji/hamburger.webp'),
      giftImage: asset('emoji/gift.webp'),
      addLumenImage: asset('emoji/seedling.webp', 'Lumen'),
      addLumenLogo: asset('emoji/heart.webp', 'Lumen'),
      minAgeRequirement: 16,
      mintsBeforePickupCheckinEnabled: 30,
      // Metres around the customer in which the first search looks for a store.
      autodetectDistance: 5000,
      contactUsInformation: entry('contactUsInformation', {
        contactUsNumber: '1800 000 896',
        contactUsDisplayText: texts('Call us', 'Appelez-nous', 'お電話ください', 'โทรหาเรา'),
      }),
      account: entry('accountPage', {
        pageLink: [entry('link', { desktopImage: asset('icons/red/logo.svg', 'Vyn') })],
      }),
      secretMenu: entry('secretMenu', {
        productCardLockerIcon: image('emoji/lock.webp'),
      }),
    },
    'market-config',
  ),
];
