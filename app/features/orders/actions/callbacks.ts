export type Callback<Given extends unknown[] = []> = ((...given: Given) => unknown) | null;

/** The creator of a request that takes its payload and, if the caller likes, both callbacks. */
export const requestOf =
  <Payload, Reply>(type: string) =>
  (payload: Payload, successCallback?: Callback<[Reply]>, errorCallback?: Callback) => ({
    type,
    payload,
    successCallback,
    errorCallback,
  });

/** The same for a request whose body stands beside its payload. */
export const postOf =
  <Payload, Body, Reply>(type: string) =>
  (
    payload: Payload,
    postBody: Body,
    successCallback?: Callback<[Reply]>,
    errorCallback?: Callback,
  ) => ({ type, payload, postBody, successCallback, errorCallback });
