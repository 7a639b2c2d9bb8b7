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

/** A position as addresses hold it: the numbers may be texts, or missing. */
export type WrittenPosition = Partial<Record<keyof Coordinates, number | string>>;
