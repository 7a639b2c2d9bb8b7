import type { Accuracy, KeyValue, WrittenPosition } from './shared';

/** A delivery address; every function that changes one makes a new record. */
export interface DeliveryAddress {
  name?: string;
  addressLines: string[];
  city: string;
  state: string;
  pinCode: string;
  /** The country as geocoder or form gives it: a name, not a code. */
  country: string;
  location?: WrittenPosition | null;
  customProperties?: KeyValue[];
}

/** An address in the customer's address book. */
export interface SavedAddress extends DeliveryAddress {
  id: string;
  placeId?: string;
  isPrimary?: boolean;
  deliveryOptions?: string;
  deliveryInstructions?: string;
}

export interface AddressComponent {
  long_name: string;
  short_name: string;
  types: string[];
}

export interface Point extends Accuracy {
  lat: number;
  lng: number;
}

/** One result of a geocoder; other geocoders' answers are reshaped to this form. */
export interface GeocodeResult {
  address_components: AddressComponent[];
  formatted_address: string;
  geometry: {
    location: Point;
    location_type?: string;
    bounds?: unknown;
    /** The box that holds the whole place: a street's is as long as the street. */
    viewport?: { northeast?: Point; southwest?: Point };
  };
  place_id: string;
  types: string[];
}

/** A place in the order context: a geocoder's result with the address that the app parsed from it. */
export interface OrderPlace extends Partial<GeocodeResult> {
  deliveryAddress?: DeliveryAddress;
  customProperties?: KeyValue[];
  /** The customer has chosen it for a delivery, not to find a store near it. */
  isHome?: boolean;
}

/** A suggestion while the customer types an address. */
export interface PlacePrediction {
  description: string;
  place_id: string;
  structured_formatting?: { main_text: string; secondary_text?: string };
  types: string[];
}
