import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { BasketLine, LineRequest, RequestedDateTime } from '@/records/basket';
import type { DeliveryAddress } from '@/records/place';

import { shelfOf } from '../catalogue/lookup';
import type { Kitchen } from '../catalogue/menu';
import { callerOf } from '../identity/tokens';
import type { Grant } from '../rewards/programme';
import { Refusal } from '../shared/errors';
import { tenantOf } from '../shared/tenants';
import type { Shop } from '../stores/stores';

export interface KeptLine {
  id: string;
  itemId: string;
  quantity: number;
  asked: LineRequest;
  /** One unit as it was last sold, to show the line at a store that does not sell it. */
  unit: Pick<BasketLine, 'item' | 'unitPrice'> & { net: number };
}

/** What the customer chose. Every price is computed from this whenever the basket is read. */
export interface KeptBasket extends Kitchen {
  id: string;
  language?: string;
  customerId: string;
  isMember: boolean;
  shop: Shop;
  service: string;
  requestedDateTime: RequestedDateTime;
  deliveryAddress: DeliveryAddress | null;
  qrOrder?: { isQROrder: boolean; qrScannedTime: number };
  lines: KeptLine[];
  coupons: string[];
  /** The member's own vouchers and deals behind some of those codes. */
  grants?: Grant[];
  /** Numbers of gift cards and vouchers. */
  cards: string[];
  donation: number;
  /** Ponta points that pay, one for each yen. */
  points?: number;
}

export const newBaskets = () => new Map<string, KeptBasket>();

/** A guest's basket can be read by its id alone: a sign-in reads it before taking it over. */
export function keptBasket(request: FastifyRequest, basketId: string): KeptBasket {
  const kept = request.server.memory.of(newBaskets).get(basketId);
  if (kept?.tenantCode !== tenantOf(request)) {
    throw new Refusal(404, 'UNKNOWN_BASKET', `There is no basket ${basketId}`);
  }
  if (kept.isMember && kept.customerId !== callerOf(request).customerId) {
    throw new Refusal(403, 'NOT_YOURS', 'This basket belongs to another customer');
  }
  const language = request.headers['x-language'];
  if (typeof language === 'string') kept.language = language;
  return kept;
}

export const forgetBasket = (server: FastifyInstance, basketId: string) =>
  server.memory.of(newBaskets).delete(basketId);

export const nowInSeconds = () => Math.floor(Date.now() / 1000);

const momentOf = ({ isForNow, futureDateTime }: RequestedDateTime) =>
  isForNow ? nowInSeconds() : futureDateTime;

export const shelfFor = (server: FastifyInstance, kept: KeptBasket) =>
  shelfOf(server, {
    tenantCode: kept.tenantCode,
    origin: kept.origin,
    storeId: kept.shop.id,
    channel: 'app',
    service: kept.service,
    at: momentOf(kept.requestedDateTime),
    language: kept.language,
  });
