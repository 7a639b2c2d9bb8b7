import type { FastifyInstance, HTTPMethods } from 'fastify';

/** Query parameters that distinguish requests to the same route. */
const TELLING = ['content_type'];

/**
 * The name of a request, the same in every country and at every time: `PUT baskets/:basketId`. The
 * app's own files, pictures, fonts and map scripts have no name, because browsers keep them.
 */
export function nameOfCall(server: FastifyInstance, method: string, address: string) {
  const url = new URL(address, 'http://any');
  const path = url.pathname.replace(/\/+/g, '/').replace(/\/$/, '');
  if (method === 'OPTIONS' || /^\/(pictures|tiles|fonts|web-map|packages|__control)\b/.test(path))
    return undefined;
  const params = server.findRoute({ method: method as HTTPMethods, url: path })?.params;
  if (!params || path === '' || params['*'] === path.slice(1)) return undefined;

  const names = new Map(Object.entries(params).map(([name, value]) => [value, `:${name}`]));
  const route = path
    .split('/')
    .map((part) => names.get(decodeURIComponent(part)) ?? part)
    .filter((part) => !['', 'ordering', ':tenantCode', 'v1', 'api'].includes(part));
  const telling = TELLING.flatMap((name) => url.searchParams.get(name) ?? []);
  return `${method} ${[...route, ...telling].join('/')}`;
}

/** Calls that read or change the basket, the order, its payment or its owner. */
export const isAboutTheOrder = (call: string) =>
  /^\w+ (baskets|orders|payment|identity)/.test(call) && !call.endsWith('applicable-coupons');

/** Calls that change what customers have. Their sign-in and the pages of banks are not ours. */
export const changesSomething = (call: string) =>
  /^(POST|PUT|DELETE) (baskets|orders|customers|promotions|jp-loyalty|(payment|giftcard)-service)\b/.test(
    call,
  ) && !/(validated|balance|signed-in|historical-orders)$/.test(call);
