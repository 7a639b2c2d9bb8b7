/*
 * Lists the events from finding a store to placing, tracking and repeating an order, with the
 * fields for the providers that hear of them. One event fans out over the routes under its name,
 * and a route may rename what it takes: localisationView reads orderType and hands it to GA4 as
 * disposition. Routes to EnhancedBraze and mParticle often ask for eventType, which the GTM routes
 * do not list. Some location fields are shared through one string, and the check-in time comes
 * from a helper instead of from the caller.
 */
import { brazeGenericLogFn } from '../providers/braze';

import { localisationFinishParams } from './branchEvents';
import { getCurrentFormattedTime } from './getCurrentFormattedTime';
import {
  Branch,
  Braze,
  braze,
  EnhancedBraze,
  events,
  fields,
  FullStory,
  GA4,
  GTM,
  MParticle,
  userAttributes,
} from './notation';

/** Where the customer's order comes from, and how they have chosen it. */
const place = 'postLocalisation storeID disposition postCode localisationType city storeName state';

/** Read when the customer checks in, not when the catalogue is made. */
const checkInTime = {
  // A getter runs on each read, so two check-ins in one session can carry different times. Copying
  // this object with a spread or Object.assign would run the getter once and store its result, and
  // later check-ins through that copy would repeat the first time. That is why checkIn hands the
  // object itself to fields, and why a plain property would not do here.
  get checkInTime() {
    return getCurrentFormattedTime();
  },
};

/**
 * In localisationFinish the Branch, Braze and FullStory routes take the shared place string, while
 * GTM, GA4 and mParticle have their own lists, with event or eventType added. A new location field
 * therefore belongs in place and in those three lists. The Braze route also sets user attributes
 * under other names: a store in city 'Perth' gives homeCity 'Perth', and storeName becomes
 * franchiseName. There braze(brazeGenericLogFn) picks the log function, where localisationStart
 * uses plain Braze. Routes with a Branch provider state their eventName, so renaming the key does
 * not rename what Branch is given.
 */
export const orderingEvents = events({
  useMyLocation: [
    { providers: [GTM, GA4] },
    { providers: [EnhancedBraze, MParticle], data: fields('eventType') },
  ],
  localisationStart: [
    { providers: [GTM], data: fields('event') },
    { providers: [GA4] },
    { providers: [Braze, EnhancedBraze] },
    { providers: [MParticle], data: fields('eventType') },
    { providers: [Branch], eventName: 'localisationStart' },
    { providers: [FullStory] },
  ],
  localisationView: [
    { providers: [GTM] },
    { providers: [GA4], data: fields('viewSelected=%viewType% disposition=%orderType%') },
    {
      providers: [EnhancedBraze, MParticle],
      data: fields('viewType disposition=%orderType% eventType'),
    },
  ],
  localisationViewPWA: [{ providers: [GTM], data: fields('event viewSelected disposition') }],
  localisationSignIn: [
    { providers: [GTM, GA4], data: fields('event') },
    { providers: [EnhancedBraze, MParticle], data: fields('eventType') },
  ],
  localisationFinish: [
    {
      providers: [GTM],
      data: fields(
        'event disposition postLocalisation storeID postCode localisationType city',
        'storeName state',
      ),
    },
    {
      providers: [GA4],
      data: fields(
        'postLocalisation storeID disposition postCode localisationType eventType city',
        'storeName state',
      ),
    },
    {
      providers: [MParticle],
      data: fields(
        'postLocalisation storeID disposition postCode eventType localisationType city',
        'storeName state',
      ),
    },
    {
      providers: [Branch],
      eventName: 'localisationFinish',
      data: fields(place, { eventParams: localisationFinishParams }),
    },
    {
      providers: [braze(brazeGenericLogFn), EnhancedBraze],
      data: fields(place),
      ...userAttributes(
        fields('storeID homeCity=%city% province=%state% franchiseName=%storeName%'),
      ),
    },
    {
      providers: [FullStory],
      data: fields(place),
    },
  ],
  localisationError: [
    { providers: [MParticle], data: fields('eventType') },
    { providers: [GTM] },
    { providers: [FullStory] },
  ],
  selectOrderType: [
    { providers: [GTM], data: fields('event disposition userType') },
    { providers: [GA4], data: fields('disposition=%OrderType% userType') },
    { providers: [EnhancedBraze, MParticle], data: fields('disposition=%OrderType% eventType') },
  ],
  orderType: [{ providers: [GTM] }],
  startOrder: [
    { providers: [GTM], data: fields('event') },
    { providers: [GA4] },
    { providers: [EnhancedBraze, MParticle], data: fields('eventType') },
  ],
  orderNow: [
    { providers: [GTM], data: fields('event') },
    { providers: [GA4] },
    { providers: [EnhancedBraze, MParticle], data: fields('eventType') },
  ],
  orderLater: [
    { providers: [GA4], data: fields('disposition') },
    { providers: [GTM], data: fields('event disposition') },
    { providers: [EnhancedBraze, MParticle], data: fields('eventType disposition') },
  ],
  orderForLater: [{ providers: [GTM] }],
  changeStore: [
    { providers: [GTM, GA4] },
    { providers: [EnhancedBraze, MParticle], data: fields('eventType') },
  ],
  storeClose: [{ providers: [MParticle], data: fields('eventType') }, { providers: [GTM] }],
  keepOrder: [{ providers: [MParticle], data: fields('eventType keepOrder') }],
  keepOrderSettings: [
    { providers: [GTM] },
    {
      providers: [MParticle],
      data: fields('eventType keepOrder storeID storeName postCode state city disposition'),
    },
    {
      providers: [GA4],
      data: fields('keepOrder storeID storeName postCode state city disposition'),
    },
  ],
  ChangeOrderSettings: [
    { providers: [GA4], data: fields('disposition storeID') },
    { providers: [MParticle], data: fields('eventType disposition storeID') },
  ],
  plpView: [{ providers: [MParticle], data: fields('eventType disposition') }],
  openSecretMenu: [{ providers: [MParticle], data: fields('eventType keepOrder') }],
  submittedVehicleDetails: [{ providers: [EnhancedBraze] }],
  pickupMethod: [{ providers: [MParticle], data: fields('eventType pickupOption') }],
  checkIn: [
    { providers: [GTM] },
    {
      providers: [MParticle],
      data: fields('eventType checkInLocation', checkInTime, 'disposition'),
    },
  ],
  take_away_checkin: [{ providers: [GA4], data: fields('order_id') }],
  trackOrder: [{ providers: [GTM] }, { providers: [MParticle], data: fields('eventType') }],
  cancelOrder: [
    { providers: [GTM], data: fields('event') },
    { providers: [GA4] },
    {
      providers: [MParticle],
      data: fields('eventType disposition transaction_id=%transactionId%'),
    },
  ],
  reorder: [
    { providers: [GTM] },
    { providers: [GA4], data: fields('orderName') },
    { providers: [EnhancedBraze, MParticle], data: fields('orderName eventType') },
  ],
});
