import type { FastifyInstance } from 'fastify';

import { Refusal } from '../shared/errors';
import { type TenantCode, tenantCodes, tenantRecord } from '../shared/tenants';

export interface GiftCard {
  tenantCode: TenantCode;
  /** Also the code that is typed into a basket. */
  number: string;
  pin: string;
  type: 'GIFTCARD' | 'VOUCHER';
  /** Minor units. */
  balance: number;
  isActive: boolean;
  /** Shown on the control page. */
  note: string;
  /** In Japan: the member to whose account the card belongs. */
  ownerId?: string;
}

/** Roughly what a soft drink costs, in major units. */
const DRINK: Record<TenantCode, number> = { au: 4, ca: 3, za: 20, in: 60, jp: 250, th: 35 };

export const minorUnits = (tenantCode: TenantCode, major: number) =>
  Math.round(major * (tenantRecord(tenantCode).currencyConversionFactor ?? 1));

export const majorUnits = (tenantCode: TenantCode, minor: number) =>
  minor / (tenantRecord(tenantCode).currencyConversionFactor ?? 1);

export const SAMPLE_PIN = '123456';

/** Every country has these, each with a balance of its own. */
const samples = [
  { number: '6000000000000001', drinks: 100, note: 'rich' },
  { number: '6000000000000002', drinks: 0.5, note: 'nearly empty' },
  { number: '6000000000000003', drinks: 0, note: 'spent' },
  { number: '6000000000000004', drinks: 25, note: 'inactive', isActive: false },
  { number: '7000000000000001', drinks: 2.5, note: 'voucher', type: 'VOUCHER' as const },
];

const newGiftCards = (): GiftCard[] =>
  tenantCodes.flatMap((tenantCode) =>
    samples.map(({ drinks, ...sample }) => ({
      tenantCode,
      pin: SAMPLE_PIN,
      type: 'GIFTCARD' as const,
      isActive: true,
      balance: minorUnits(tenantCode, drinks * DRINK[tenantCode]),
      ...sample,
    })),
  );

export const giftCardsOf = (server: FastifyInstance, tenantCode: TenantCode): GiftCard[] =>
  server.memory.of(newGiftCards).filter((card) => card.tenantCode === tenantCode);

export const findGiftCard = (server: FastifyInstance, tenantCode: TenantCode, number: string) =>
  giftCardsOf(server, tenantCode).find((card) => card.number === number.replace(/[\s-]/g, ''));

/** Takes an amount off a card, for an order that is being paid. */
export function spendGiftCard(card: GiftCard, amount: number): void {
  const refuse = (code: string, message: string) =>
    new Refusal(409, code, message, { errors: { message } });
  if (!card.isActive) throw refuse('GIFT_CARD_INACTIVE', 'This gift card is not active');
  if (card.balance < amount) throw refuse('GIFT_CARD_SHORT', 'This gift card holds too little');
  card.balance -= amount;
}

export function issueGiftCard(
  server: FastifyInstance,
  details: Pick<GiftCard, 'tenantCode' | 'balance' | 'note' | 'ownerId'>,
): GiftCard {
  const cards = server.memory.of(newGiftCards);
  const card: GiftCard = {
    number: `61${String(cards.length).padStart(14, '0')}`,
    pin: String(100_000 + Math.floor(Math.random() * 900_000)),
    type: 'GIFTCARD',
    isActive: true,
    ...details,
  };
  cards.push(card);
  return card;
}

/** A member's own card. It is made when it is first needed. */
export const ownGiftCard = (server: FastifyInstance, tenantCode: TenantCode, ownerId: string) =>
  giftCardsOf(server, tenantCode).find((card) => card.ownerId === ownerId) ??
  issueGiftCard(server, {
    tenantCode,
    ownerId,
    balance: minorUnits(tenantCode, 20 * DRINK[tenantCode]),
    note: "a member's own",
  });
