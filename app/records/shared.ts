/** A text in one language; lists of these name the app's language first. */
export interface LocalisedText {
  lang?: string;
  value: string;
}

/** An open list of properties, as the back end attaches them to many records. */
export interface KeyValue<T = string> {
  key: string;
  value: T;
}

/** A position in degrees. */
export interface Coordinates {
  latitude: number;
  longitude: number;
}

/**
 * Within how many metres a phone's own position is right. Other points have none: somebody has chosen
 * them, or they belong to an address.
 */
export interface Accuracy {
  accuracy?: number | null;
}

/** A position as addresses hold it: the numbers may be texts, or missing. */
export type WrittenPosition = Partial<Record<keyof Coordinates, number | string>>;
