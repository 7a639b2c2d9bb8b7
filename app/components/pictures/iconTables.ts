/*
 * Two lookup tables that tie a key from the shared constants to a drawing, one for the amenities
 * of a store and one for card brands. The amenity rows hold translation keys instead of words, and
 * AMENITIES translates them anew at each call, so its labels follow the language of that moment.
 * Card brands carry no label, and both functions build a new array per call.
 */
import { sharedConstants as words } from '@/config/sharedConstants';
import { type Drawing, Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

interface IconRow {
  key: string;
  image: Drawing;
}

/**
 * Several keys may share a drawing and a label: driveThru and driveThruOnly both give the
 * drive-through picture, wifi and wifiOnly both give "freeWifi". A list that shows both keys of
 * such a pair therefore shows the same entry twice.
 */
const amenities: [key: string, image: Drawing, labelKey: string][] = [
  [words.roundTheClock, Images.roundTheClockDark, 'roundTheClock'],
  [words.phc, Images.accessibilityDark, 'phcWheelChairAccess'],
  [words.birthday, Images.birthdayDark, 'birthday'],
  [words.breakfast, Images.breakfastDark, 'breakfast'],
  [words.contactless, Images.contactlessDark, 'contactless'],
  [words.driveThru, Images.drivethruDark, 'driveThru'],
  [words.driveThruOnly, Images.drivethruDark, 'driveThru'],
  [words.restroom, Images.restroomDark, 'restroom'],
  [words.wifiOnly, Images.wifiDark, 'freeWifi'],
  [words.kiosks, Images.kiosksDark, 'kiosks'],
  [words.parking, Images.parkingDark, 'parking'],
  [words.playground, Images.playgroundDark, 'playground'],
  [words.refill, Images.refillDark, 'refill'],
  [words.restRoom, Images.restroomDark, 'restroom'],
  [words.terraces, Images.terracesDark, 'terraces'],
  [words.wifi, Images.wifiDark, 'freeWifi'],
  [words.foodCourt, Images.foodCourtDark, 'foodCourt'],
  [words.accessibility, Images.accessibilityDark, 'phcWheelChairAccess'],
  [words.brimly, Images.vodedaDark, 'brimly'],
];

/** What a store may offer, with labels in the current language. */
export const AMENITIES = (): (IconRow & { label: string })[] =>
  amenities.map(([key, image, labelKey]) => ({ key, image, label: translate(labelKey) }));

/** The card brands that have an icon. */
export const CARD_TYPES = (): IconRow[] => [
  { key: words.cardTypeVisa, image: Images.cardTypeVisa },
  { key: words.cardTypeAmex, image: Images.cardTypeAmex },
  { key: words.cardTypeMaster, image: Images.cardTypeMaster },
  { key: words.cardTypeDinersClub, image: Images.cardTypeDinersClub },
  { key: words.cardTypeDiscover, image: Images.cardTypeDiscover },
  { key: words.cardTypeJCB, image: Images.cardTypeJCB },
];
