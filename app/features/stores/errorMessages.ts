import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

/*
 * The errors that keep a customer from a store or a time, in the words of each order type. Screens
 * store the kind of an error and read its texts as they draw, so that these follow the language.
 */

interface Row {
  header: string;
  message?: string;
  confirmButton?: string;
  cancelButton?: string;
  /** What the buttons can do besides trying again. */
  buttonAction?: 'showMap' | 'useAddress' | 'switchDisposition';
  /** The order type to switch to. */
  disposition?: string;
  /** A question, not a failure: drawn in the country's own look. */
  acceptTenantStyle?: boolean;
  /** The first button is the way on: it stands out. */
  toggleButtons?: boolean;
  /** Set for errors that the pickers of day and time show themselves. */
  errorType?: 'orderCapacityError' | 'orderCapacityTimeSlotError';
}

const orMap = (header: string, message?: string): Row => ({
  header,
  message,
  confirmButton: 'retry',
  cancelButton: 'viewMapErrorButton',
  buttonAction: 'showMap',
});

const orPickup = (header: string, cancelButton: string): Row => ({
  header,
  confirmButton: 'switchToTakeaway',
  cancelButton,
  buttonAction: 'switchDisposition',
  disposition: 'pickup',
  toggleButtons: true,
});

const orDelivery = (header: string): Row => ({
  header,
  confirmButton: 'switchToDelivery',
  buttonAction: 'switchDisposition',
  disposition: 'delivery',
});

const common = {
  locationServiceError: {
    header: 'googleApiError',
    confirmButton: 'retry',
    buttonAction: 'showMap',
  },
  noTimeslotsErrorMessage: { header: 'noTimeSlotsMessage' },
  somethingWentWrongMessage: { header: 'somethingWentWrong' },
  orderPastTime: { header: 'orderPastTime' },
} satisfies Record<string, Row>;

const capacity = {
  orderCapacityError: { header: 'noTimeSlotsSelectAnother', errorType: 'orderCapacityError' },
  orderCapacityTimeSlotError: {
    header: 'pleaseSelectNewTime',
    errorType: 'orderCapacityTimeSlotError',
  },
} satisfies Record<string, Row>;

const atTheStore = {
  ...common,
  noSuggestionError: { header: 'noVynNearYou' },
  noStoresFound: { header: 'noVynNearYou' },
  noStoresWithSelectedDisposition: orDelivery('noStoresWithPickupHeader'),
  sTranslatePickupNotAvailable: { header: 'storeClosePickupOrderMode' },
  storesWithoutAnyService: { header: 'pickupStoresWithoutAnyServiceHeader' },
  storeClosed: { header: 'takeawayStoreClosed' },
} satisfies Record<string, Row>;

const table = {
  delivery: {
    ...common,
    ...capacity,
    invalidAddress: orMap('invalidAddressHeader'),
    addressSuggestion: {
      header: 'addressSuggestionHeader',
      confirmButton: 'retry',
      cancelButton: 'useAddress',
      buttonAction: 'useAddress',
      acceptTenantStyle: true,
    },
    unidentifiedAddress: orMap('Oops', 'unidentifiedAddressMessage'),
    noStoresFound: orMap('Oops', 'deliveryNoStoresFoundMessage'),
    noStoresWithSelectedDisposition: orPickup('noStoresWithDeliveryHeader', 'retry'),
    noStoresWithSwitchDisposition: orPickup(
      'noStoresWithDeliveryHeaderError',
      'searchDiffAddressText',
    ),
    noSuggestionError: orMap('invalidAddressHeader'),
    sTranslateDeliveryNotAvailable: { header: 'storeCloseDeliveryOrderMode' },
    storesWithoutAnyService: { header: 'deliverystoresWithoutAnyServiceHeader' },
    storeClosed: { header: 'deliveryStoreClosed' },
  },
  pickup: { ...atTheStore, ...capacity },
  'dine-in': {
    ...atTheStore,
    noStoresWithSelectedDisposition: orDelivery('noStoresWithDineInHeader'),
    sTranslateDineInNotAvailable: { header: 'storeUnavailableForDineIn' },
  },
  event: {
    ...atTheStore,
    ...capacity,
    sTranslateEventNotAvailable: { header: 'storeCloseEventOrderMode' },
  },
} satisfies Record<string, Record<string, Row>>;

type OrderType = keyof typeof table;

export type ErrorKind = { [Type in OrderType]: keyof (typeof table)[Type] }[OrderType];

/** An error with its texts in the customer's language. Tell errors apart by `kind`. */
export interface ErrorDescriptor extends Row {
  kind: ErrorKind;
  show: true;
}

type ErrorMessages = Partial<Record<ErrorKind, ErrorDescriptor>>;

function describe(kind: ErrorKind, row: Row, useAfriGis: boolean): ErrorDescriptor {
  const isAfriGis = useAfriGis && kind === 'locationServiceError';
  return {
    ...row,
    kind,
    show: true,
    header: translate(isAfriGis ? 'afriGisApiError' : row.header),
    message: row.message && translate(row.message),
    confirmButton: row.confirmButton && translate(row.confirmButton),
    cancelButton: row.cancelButton && translate(row.cancelButton),
  };
}

/** The errors of an order type; undefined for an unknown type. */
export function getErrorMessage(orderType: string, useAfriGis = false): ErrorMessages | undefined {
  if (!Object.hasOwn(table, orderType)) return undefined;
  const rows = Object.entries(table[orderType as OrderType]) as [ErrorKind, Row][];
  return Object.fromEntries(rows.map(([kind, row]) => [kind, describe(kind, row, useAfriGis)]));
}

/** One error in this country's words, if the order type has it. */
export const errorOf = (orderType: string, kind: ErrorKind): ErrorDescriptor | undefined =>
  getErrorMessage(orderType, tenantOption('useAfriGis', false))?.[kind];

const notAvailable: Record<string, ErrorKind> = {
  pickup: 'sTranslatePickupNotAvailable',
  'dine-in': 'sTranslateDineInNotAvailable',
  event: 'sTranslateEventNotAvailable',
};

/** The error of a store that cannot take an order of this type. */
export const notAvailableKind = (orderType: string): ErrorKind =>
  notAvailable[orderType] ?? 'sTranslateDeliveryNotAvailable';
