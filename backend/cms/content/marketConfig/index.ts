import { asset, entry, image, type Content, texts } from '../../authoring';
import { disposition } from './disposition';
import { footer } from './footer';
import { header } from './header';
import { navigationTray } from './navigationTray';
import { preferences } from './preferences';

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
      disposition: disposition(),
      logo: image('icons/red/logo.svg', 'Vyn'),
      loaderImage: asset('dishes/classic-burger.webp'),
      whiteLoadingImage: asset('dishes/classic-burger.webp'),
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
      communicationPreferences: preferences(),
      deliveryMapPin: asset('icons/red/map-pin.svg'),
      plpBackgroundImage: asset('scenes/table.webp'),
      pdpBackgroundImage: asset('scenes/table.webp'),
      plpEventBackgroundImage: asset('scenes/warm-table.webp'),
      pdpEventBackgroundImage: asset('scenes/warm-table.webp'),
      secretMenu: entry('secretMenu', {
        bannerBackgroundType: market.tenantCode === 'ca' ? 'video' : 'image',
        bannerVideo: entry('video', { mp4File: asset('films/meal.webm') }),
        bannerImage: asset('icons/white/secret-sparks.svg'),
        bannerLockerIcon: image('emoji/lock.webp'),
        productCardLockerIcon: image('emoji/lock.webp'),
      }),
    },
    'market-config',
  ),
];
