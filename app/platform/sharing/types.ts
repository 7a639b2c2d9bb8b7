export interface Shared {
  title: string;
  message: string;
  url?: string;
  /** `name` is that of the file, without an ending. */
  picture?: { uri: string; name: string };
}
