declare module 'contentful-resolve-response' {
  interface Options {
    /** Where in an item links stand; anywhere unless given. */
    itemEntryPoints?: string[];
  }

  /** The items of an entries reply, every link replaced by the record that the reply includes. */
  export default function resolveResponse<Entry>(reply: unknown, options?: Options): Entry[];
}
