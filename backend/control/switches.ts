/*
 * Defines the situations that can be switched on and off, keyed by the name used in the control
 * routes. A switch keeps no state of its own: isOn works it out from records in server.memory, and
 * set writes to those records. Simple cases come from two builders, one for version numbers and
 * one for values in the tenant's record, while the others are written out. Some switches share a
 * flag or setting, so setting one can change what another reports.
 */
import type { FastifyInstance } from 'fastify';

import { storeTime } from '../availability/clock';
import { editContent, newEdits } from '../cms';
import { menuSwitches } from '../catalogue/changes';
import { newKeyOverrides } from '../configuration';
import { newTenantSettings } from '../configuration/tenantSettings';
import { newFlags } from '../flags';
import { newCardsAboveFood } from '../marketing/cards';
import { offerSwitches } from '../offers/switches';
import { newGiftCardSettings } from '../giftCards/settings';
import { type TenantCode, tenantRecord } from '../shared/tenants';
import { hasRegular, setRegular } from '../stores/regular';
import { newWaitingRoom } from '../waitingRoom';
import { newBuildKeys } from '../webApp';

/** A situation that tests and the control page can switch on and off. */
export interface Switch {
  title: string;
  /** When the app notices. */
  notice: string;
  /**
   * Must agree with set: the control page reads this to choose the value that its button sends
   * next.
   */
  isOn: (server: FastifyInstance) => boolean;
  /**
   * Gets the wanted state, not a toggle, so it may be called with the state that already holds.
   */
  set: (server: FastifyInstance, on: boolean) => void;
}

const maintenanceFlag = 'rnaShowMaintenancePage';
// Higher than the versions of all platforms, of which Android's begin with the year.
const farAway = '9999.0.0';

/** The maintenance texts, in the languages of the countries. */
const notices: Record<string, [header: string, body: string]> = {
  ca: [
    'Back soon\nDe retour bientôt',
    'Our kitchen is getting a quick clean. Please try again in a few minutes.\n\nUn petit ménage en cuisine. Réessayez dans quelques minutes.',
  ],
  jp: ['メンテナンス中です', 'ご迷惑をおかけします。\nしばらくしてから、もう一度お試しください。'],
  th: ['เดี๋ยวเรากลับมา', 'ครัวของเรากำลังทำความสะอาด โปรดลองอีกครั้งในอีกไม่กี่นาที'],
  others: [
    'We will be back soon',
    'Our kitchen is getting a quick clean. Please try again in a few minutes.',
  ],
};

/**
 * Builds a switch that raises one pair of version settings, for iOS and Android. With 'major' it
 * writes iosmajorversion and androidmajorversion and leaves the minor pair alone, so both kinds
 * can be on together.
 */
function updateSwitch(title: string, kind: 'major' | 'minor'): Switch {
  return {
    title,
    notice: 'when the app comes back to the foreground',
    // Only the iOS value is compared; set keeps Android's equal to it.
    isOn: (server) => server.memory.of(newTenantSettings)[`ios${kind}version`] === farAway,
    set: (server, on) => {
      // The usual version comes from a freshly made record, because the one in memory may hold the
      // raised number. Off thus gives 1.0.0 again, and on gives 9999.0.0.
      const version = on ? farAway : newTenantSettings()[`ios${kind}version`];
      Object.assign(server.memory.of(newTenantSettings), {
        [`ios${kind}version`]: version,
        [`android${kind}version`]: version,
      });
    },
  };
}

/**
 * Counted from today and including both ends: if today is the 10th, the event runs from the 11th
 * to the 15th, which is five dates.
 */
const EVENT_DAYS = 5;
/**
 * The first of these is also the flag of the order-capacity switch, so setting the special event
 * in either direction sets that switch too.
 */
const eventFlags = [
  'enableOrderCapacityManagement',
  'isSpecialEventEnabled',
  'enableMagicButton',
  'capacityPerformanceTimeslotSearch',
];

/** An event that begins tomorrow. Its orders have time slots only if events can be scheduled. */
function setSpecialEvent(server: FastifyInstance, on: boolean): void {
  const tenantCode = server.settings.tenantCode as TenantCode;
  const flags = server.memory.of(newFlags);
  // The usual list is read from the tenant's record and not from the flag, so switching on twice
  // still adds 'event' only once.
  const { allowScheduleOrderForDispositions: usual } =
    tenantRecord(tenantCode).componentOptions.app.scheduledDelivery;
  for (const name of eventFlags) flags[name] = on;
  flags['componentOptions.app.scheduledDelivery.allowScheduleOrderForDispositions'] = on
    ? [...usual, 'event']
    : usual;

  // The dates follow the tenant's clock, not the server's, so around midnight "tomorrow" is right
  // for the stores. storeTime is given seconds, hence the division.
  const today = storeTime(Date.now() / 1000, tenantCode);
  const inDays = (days: number) => (on ? today.add(days, 'day').format('DD-MM-YYYY') : '');
  Object.assign(server.memory.of(newTenantSettings), {
    eventstartdate: inDays(1),
    eventenddate: inDays(EVENT_DAYS),
  });
}

/** Sets values in the country's record. Switching off restores the record's own. */
function flagsSwitch(title: string, values: Record<string, unknown>): Switch {
  const entries = Object.entries(values);
  // Follows a dotted path through the tenant's record, one name at a time:
  // 'componentOptions.pdp.redirectAllergyNutritionInfo' takes three steps. A missing part gives
  // undefined instead of an error.
  const ownValue = (server: FastifyInstance, path: string) =>
    path
      .split('.')
      .reduce<unknown>(
        (part, name) => (part as Record<string, unknown> | undefined)?.[name],
        tenantRecord(server.settings.tenantCode as TenantCode),
      );
  return {
    title,
    notice: 'within seconds',
    // On only if every flag holds its value. The comparison is strict, so values must be texts,
    // numbers or booleans; an equal list or record sent by a test would not count.
    isOn: (server) => entries.every(([path, value]) => server.memory.of(newFlags)[path] === value),
    set: (server, on) => {
      for (const [path, value] of entries) {
        // Switching off writes a value too and never deletes the flag. Where the record has
        // nothing at that path, or null, the flag becomes false.
        server.memory.of(newFlags)[path] = on ? value : (ownValue(server, path) ?? false);
      }
    },
  };
}

/**
 * The order here is the order on the control page. Of two entries with the same name the later one
 * counts, which matters for the groups spread in below.
 */
export const switches: Record<string, Switch> = {
  maintenance: {
    title: 'Maintenance',
    notice: 'within seconds',
    // The flag is a JSON text such as {"ENABLED":true,...}, so a search for 'true' is enough while
    // no notice contains that word. A missing flag reads as 'undefined' and counts as off.
    isOn: (server) => String(server.memory.of(newFlags)[maintenanceFlag]).includes('true'),
    set: (server, on) => {
      // Switching off also sends a value: removing the flag would leave nothing in its place.
      const [HEADER, BODY] = notices[server.settings.tenantCode] ?? notices.others;
      // HEADER and BODY go along in both states. A tenant without an entry in notices, such as au,
      // gets the texts under others.
      server.memory.of(newFlags)[maintenanceFlag] = JSON.stringify({ ENABLED: on, HEADER, BODY });
    },
  },
  'offline-page': {
    title: 'Page that covers the app while it is offline',
    notice: 'within seconds',
    isOn: (server) => server.memory.of(newFlags).enableNoInternetPage === true,
    set: (server, on) => {
      server.memory.of(newFlags).enableNoInternetPage = on;
    },
  },
  'forced-update': updateSwitch('Forced update', 'major'),
  'optional-update': updateSwitch('Optional update', 'minor'),
  'waiting-room': {
    title: 'Waiting room',
    notice: 'when the app comes back to the foreground',
    isOn: (server) => server.memory.of(newWaitingRoom).open,
    set: (server, on) => {
      // Two records change together: the room itself and the app's key, which is a text like the
      // other keys. isOn reads only the room, so a key laid over by hand does not show here.
      server.memory.of(newWaitingRoom).open = on;
      server.memory.of(newKeyOverrides).QUEUEIT_APP_ENABLED = String(on);
    },
  },
  'order-capacity': {
    title: 'Order capacity',
    notice: 'within seconds',
    // Shared with the special event, which sets this flag as well.
    isOn: (server) => server.memory.of(newFlags).enableOrderCapacityManagement === true,
    set: (server, on) => {
      server.memory.of(newFlags).enableOrderCapacityManagement = on;
    },
  },
  'special-event': {
    title: 'Special event',
    notice: 'at the next start',
    // Looks at one flag only. Turning order capacity off during an event therefore still leaves
    // the event shown as on.
    isOn: (server) => server.memory.of(newFlags).isSpecialEventEnabled === true,
    set: setSpecialEvent,
  },
  'event-menu': flagsSwitch('Event menu', {
    FestiveOrderingShowTextNote: true,
    'componentOptions.PlpProductCard.enableSpecialFestiveOrderingPLPCard': true,
    'componentOptions.PlpProductCard.showAddtoCartBtnForEvent': true,
    'componentOptions.PlpProductCard.showProductDescriptionForEvent': true,
  }),
  'classic-cards': flagsSwitch('Classic cards', {
    'componentOptions.PlpProductCard.newProductCard': false,
  }),
  'plain-cards': {
    title: 'Cards without plus and struck price',
    notice: 'at the next start',
    isOn: (server) => server.memory.of(newEdits).hasPlainCards === true,
    // The state lives among the content edits, so it is changed through editContent and not
    // written to the record here.
    set: (server, on) => editContent(server, { hasPlainCards: on }),
  },
  'size-chooser': flagsSwitch('Size chooser', { upsellModalEnabledSetting: 'plp' }),
  'alternatives-first': flagsSwitch('Alternatives before a product page', {
    upsellModalEnabledSetting: 'pdp',
  }),
  'three-of-a-product': flagsSwitch('At most three of a product', { maxItemCountPerLineItem: 3 }),
  'add-on-per-order': flagsSwitch('One restricted add-on an order', {
    addOnLimitedQuantityPerOrder: true,
  }),
  'add-on-per-product': flagsSwitch('One restricted add-on a product', {
    addOnLimitedQuantityPerProduct: true,
  }),
  'nutrition-page': flagsSwitch('Nutrition on a page of the CMS', {
    'componentOptions.pdp.redirectAllergyNutritionInfo': true,
  }),
  'time-before-basket': flagsSwitch('Choose a time before the first add', {
    'componentOptions.app.pdp.navigateToOrderModeAsap': true,
  }),
  'pickup-method-message': flagsSwitch('Linked products ask for an order type', {
    'componentOptions.app.pdp.showPickupMethodMessage': true,
  }),
  'complete-on-till-failure': flagsSwitch('An order stands although the till refuses it', {
    'componentOptions.app.checkout.completeOrderOnPosFail': true,
  }),
  'method-at-checkout': flagsSwitch('Pickup method at checkout', {
    enablePickupMethodDuringCheckout: true,
  }),
  'no-rewards-chat': flagsSwitch('Rewards without the chat', {
    'componentOptions.app.home.hideZAWhatsappRewards': true,
  }),
  'no-special-mission': flagsSwitch('Rewards without the special mission', {
    'componentOptions.app.home.showZASpecialMissionCards': false,
  }),
  'product-links': flagsSwitch('Product links without a store', {
    showDeeplinkPDPForNonLocalizedUsers: true,
  }),
  ...menuSwitches,
  'cards-above-food': {
    title: 'Marketing cards on the menu and in the cart (India, Japan)',
    notice: 'at the next start',
    isOn: (server) => server.memory.of(newCardsAboveFood).isOn,
    set: (server, on) => {
      server.memory.of(newCardsAboveFood).isOn = on;
    },
  },
  ...offerSwitches,
  'delivery-areas': {
    title: 'Delivery areas',
    notice: 'at the next start',
    isOn: (server) => server.memory.of(newTenantSettings).ispolygonrequired,
    set: (server, on) => {
      // The tenant setting and the store search flag change in step, but isOn reads only the
      // setting.
      Object.assign(server.memory.of(newTenantSettings), { ispolygonrequired: on });
      server.memory.of(newFlags)['componentOptions.app.storeSearch.autoSelectDeliveryStore'] = on;
    },
  },
  regular: {
    title: 'The member has saved addresses and favourite stores',
    notice: 'at the next sign-in',
    isOn: hasRegular,
    set: setRegular,
  },
  'miles-second-layout': flagsSwitch('Miles: the second layout', {
    'componentOptions.more.showMorePageUIV2Changes': true,
  }),
  'miles-no-rankings': flagsSwitch('Miles: no rankings', { showAllRanking: false }),
  'rakuten-coming-soon': flagsSwitch('Rakuten is coming soon', { rakutenComingSoon: true }),
  'rakuten-id-hidden': flagsSwitch('Rakuten’s number is hidden', { hideRakutenIdInDetails: true }),
  'own-gift-card-inactive': {
    title: 'Japanese members’ gift cards are inactive',
    notice: 'at the next checkout',
    // On means that the cards do not work, so the value is stored as it comes, without turning it
    // round.
    isOn: (server) => server.memory.of(newGiftCardSettings).isOwnCardInactive,
    set: (server, on) => {
      server.memory.of(newGiftCardSettings).isOwnCardInactive = on;
    },
  },
  consent: {
    title: 'Consent question',
    notice: 'at the next start of the browser version served here',
    // This build key holds the words yes and no, not true and false. A missing key counts as off.
    isOn: (server) => server.memory.of(newBuildKeys).ONETRUST_SDK_ENABLED === 'yes',
    set: (server, on) => {
      // Both platform keys are written in either state, so switching off leaves them in the
      // record.
      Object.assign(server.memory.of(newBuildKeys), {
        ONETRUST_SDK_ENABLED: on ? 'yes' : 'no',
        ONETRUST_IOS_KEY: 'development',
        ONETRUST_ANDROID_KEY: 'development',
      });
    },
  },
};
