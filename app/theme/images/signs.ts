/*
 * Builds the app's one-icon signs by handing Lucide icon components to `sign`, adding a colour and
 * options only where a sign departs from what `sign` does by itself. The work happens once, while
 * the module loads, and the exports are constants that share nothing but the palette and one
 * options object. Several names repeat the same call, so changing one of them leaves its twins as
 * they were. Every icon is imported from its own path, so nothing here pulls in the package's
 * index with the whole icon set.
 */
import Accessibility from 'lucide-react-native/icons/accessibility';
import Cake from 'lucide-react-native/icons/cake';
import CalendarClock from 'lucide-react-native/icons/calendar-clock';
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import Car from 'lucide-react-native/icons/car';
import CarFront from 'lucide-react-native/icons/car-front';
import CircleHelp from 'lucide-react-native/icons/circle-question-mark';
import CircleParking from 'lucide-react-native/icons/circle-parking';
import Clock from 'lucide-react-native/icons/clock';
import CookingPot from 'lucide-react-native/icons/cooking-pot';
import Crosshair from 'lucide-react-native/icons/locate-fixed';
import CupSoda from 'lucide-react-native/icons/cup-soda';
import EggFried from 'lucide-react-native/icons/egg-fried';
import CircleEllipsis from 'lucide-react-native/icons/circle-ellipsis';
import GalleryHorizontal from 'lucide-react-native/icons/gallery-horizontal';
import Gem from 'lucide-react-native/icons/gem';
import GlassWater from 'lucide-react-native/icons/glass-water';
import Globe from 'lucide-react-native/icons/globe';
import Hash from 'lucide-react-native/icons/hash';
import Heart from 'lucide-react-native/icons/heart';
import House from 'lucide-react-native/icons/house';
import List from 'lucide-react-native/icons/list';
import Lock from 'lucide-react-native/icons/lock';
import LogIn from 'lucide-react-native/icons/log-in';
import MapSheet from 'lucide-react-native/icons/map';
import MapPin from 'lucide-react-native/icons/map-pin';
import MapPinHouse from 'lucide-react-native/icons/map-pin-house';
import MessageSquare from 'lucide-react-native/icons/message-square-text';
import Minus from 'lucide-react-native/icons/minus';
import Moped from 'lucide-react-native/icons/moped';
import Navigation from 'lucide-react-native/icons/navigation';
import Nfc from 'lucide-react-native/icons/nfc';
import Parasol from 'lucide-react-native/icons/parasol';
import Pencil from 'lucide-react-native/icons/pencil';
import Phone from 'lucide-react-native/icons/phone';
import Plus from 'lucide-react-native/icons/plus';
import RotateCcw from 'lucide-react-native/icons/rotate-ccw';
import RotateCwClock from 'lucide-react-native/icons/rotate-cw-clock';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import Star from 'lucide-react-native/icons/star';
import Store from 'lucide-react-native/icons/store';
import Tablet from 'lucide-react-native/icons/tablet';
import Tag from 'lucide-react-native/icons/tag';
import TicketPercent from 'lucide-react-native/icons/ticket-percent';
import Toilet from 'lucide-react-native/icons/toilet';
import ToyBrick from 'lucide-react-native/icons/toy-brick';
import Trash from 'lucide-react-native/icons/trash-2';
import Undo from 'lucide-react-native/icons/undo-2';
import UserRound from 'lucide-react-native/icons/user-round';
import UsersRound from 'lucide-react-native/icons/users-round';
import Utensils from 'lucide-react-native/icons/utensils';
import UtensilsCrossed from 'lucide-react-native/icons/utensils-crossed';
import Wifi from 'lucide-react-native/icons/wifi';

import { paint, sign } from './art';

/**
 * Read while the module loads, so `./art` must have finished loading first; an import cycle back
 * to this file would break the signs below.
 */
const { red, white, slate } = paint;

// Tab bar
export const homeTab = sign(House);
/**
 * The active tab differs from `homeTab` by colour alone; the shape stays an outline, since no
 * `filled` option is passed.
 */
export const activeHomeTab = sign(House, red);
export const menuTab = sign(Utensils);
export const cartTab = sign(ShoppingBag);
export const moreTab = sign(CircleEllipsis);
export const accountTab = sign(UserRound);

// Favourites
const filled = { filled: true };
/**
 * `filled` is one object shared by the solid hearts and by `exclusive` further down. An option
 * added to it, such as a size, would reach all of them.
 */
export const favorite = sign(Heart, red, filled);
/**
 * No colour is passed, so this outline follows the default of `sign`, just as `unFavourite` and
 * `blackBorderFavouriteIcon` do.
 */
export const favoriteBlack = sign(Heart);
export const unFavourite = sign(Heart);
export const blackBorderFavouriteIcon = sign(Heart);
export const favOrderImage = sign(Heart, red);
/**
 * Ink is passed by name here, so this heart stays ink even if the default colour of `sign`
 * changes.
 */
export const blackFavouriteIcon = sign(Heart, paint.ink, filled);
export const blackHeart = sign(Heart, paint.ink, filled);
/** White hearts stand on black toasts. */
export const whiteFavouriteIcon = sign(Heart, white, filled);
export const whitefavOrderImage = sign(Heart, white, filled);
/**
 * The outlined partner of `whiteFavouriteIcon`: both are white, so only the fill tells the two
 * states apart.
 */
export const unFavouriteWhite = sign(Heart, white);
export const whiteHeartUnFavourite = sign(Heart, white);

// Places and maps
export const place = sign(MapPin);
export const locationDark = sign(MapPin);
export const locationPinGray = sign(MapPin, slate);
export const redLocation = sign(MapPin, red);
export const autocompletePlacePin = sign(MapPin, slate);
export const setLocation = sign(MapPinHouse);
/**
 * `Crosshair` is the local name of Lucide's `locate-fixed`. Lucide also has an icon called
 * `crosshair`, which is a different drawing.
 */
export const blackLocationIcon = sign(Crosshair);
export const locationWhiteIcon = sign(Crosshair, white);
/**
 * Imported as `MapSheet` because a local `Map` would hide the built-in class throughout this
 * module.
 */
export const map = sign(MapSheet);
export const list = sign(List);
export const getDirection = sign(Navigation);
export const postOrderDirection = sign(Navigation);
export const plusLocation = sign(Plus);
export const minusLocation = sign(Minus);
/**
 * The slate pair repeats the icons of `plusLocation` and `minusLocation`, so a new shape has to be
 * set in both pairs.
 */
export const mapPlusGrey = sign(Plus, slate);
export const mapMinusGrey = sign(Minus, slate);

// What a store offers
export const roundTheClockDark = sign(RotateCwClock);
/**
 * Like the rest of this group it names no colour, so the amenities change together when the
 * default of `sign` does.
 */
export const accessibilityDark = sign(Accessibility);
export const birthdayDark = sign(Cake);
export const breakfastDark = sign(EggFried);
export const contactlessDark = sign(Nfc);
export const drivethruDark = sign(Car);
export const kiosksDark = sign(Tablet);
export const parkingDark = sign(CircleParking);
export const playgroundDark = sign(ToyBrick);
export const refillDark = sign(GlassWater);
export const restroomDark = sign(Toilet);
export const terracesDark = sign(Parasol);
export const wifiDark = sign(Wifi);
/**
 * Crossed cutlery keeps this apart from `dineIn` and `menuTab`, which both use the plain
 * `Utensils`.
 */
export const foodCourtDark = sign(UtensilsCrossed);
/** The "brimly" amenity. */
export const vodedaDark = sign(CupSoda);

// Ways to get an order
export const pickUpInStore = sign(Store);
export const pickUpDriveThru = sign(Car);
/**
 * A car seen from the front, because `pickUpDriveThru` and `drivethruDark` already use the one
 * seen from the side.
 */
export const pickUpCurbSide = sign(CarFront);
export const dineIn = sign(Utensils);
export const pickupOnlyIcon = sign(ShoppingBag);
export const deliveryOnlyIcon = sign(Moped);
export const tableNumber = sign(Hash);

// Orders
export const processingOrder = sign(CookingPot);
export const pastOrderScheduled = sign(CalendarClock);
export const calender = sign(CalendarDays);
export const pastOrderRefund = sign(Undo);
/** On a red button. */
export const reorder = sign(RotateCcw, paint.white, { size: 18 });
export const timer = sign(Clock);
export const callBlack = sign(Phone);
export const postOrderCall = sign(Phone);
export const whiteCallIcon = sign(Phone, white);
/**
 * White although the name does not say so: it needs a dark or coloured ground to be seen.
 */
export const sms = sign(MessageSquare, white);

// Offers and menu
export const discount = sign(TicketPercent, red);
export const promoTag = sign(Tag, red);
export const offerTag = sign(TicketPercent);
export const whiteOfferTag = sign(TicketPercent, white);
/**
 * Gold and filled; `recommendations1` is the same star with neither, so both arguments are needed
 * to tell the two apart.
 */
export const exclusive = sign(Star, paint.gold, filled);
export const diamond = sign(Gem);
export const recommendations1 = sign(Star);
export const carouselIcon = sign(GalleryHorizontal);

// Checkout and account
export const addToCartIcon = sign(ShoppingBag, white);
export const checkoutHelp = sign(CircleHelp);
export const checkoutAccount = sign(UserRound);
export const checkoutLock = sign(Lock);
export const lock = sign(Lock);
export const redSignIn = sign(LogIn, red);
export const editPencle = sign(Pencil);
/**
 * `Trash` is Lucide's `trash-2`, as `Undo` above is `undo-2`; the plain names belong to other
 * icons in the set.
 */
export const deleteIcon = sign(Trash);
export const unionIcon = sign(UsersRound);
export const globe = sign(Globe);
