declare module 'contentful-resolve-response' {
  /** The items of an entries reply, every link replaced by the record that the reply includes. */
  export default function resolveResponse<Entry>(reply: unknown): Entry[];
}
