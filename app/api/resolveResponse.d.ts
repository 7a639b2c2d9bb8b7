declare module 'contentful-resolve-response' {
  interface Options {
    /** The fields of an item in which to look for links; all fields if left out. */
    itemEntryPoints?: string[];
  }

  /** The items of an entries reply, every link replaced by the record that the reply includes. */
  export default function resolveResponse<Entry>(reply: unknown, options?: Options): Entry[];
}
