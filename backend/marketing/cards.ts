/*
 * Turns a fixed list of marketing cards into the content cards that the app receives. cardsFor
 * settles the language once for the request, reads the switch for places above the food from the
 * server's memory, and maps each card to the app's shape. The text, picture address, places and
 * times are all worked out per request; the list itself is never changed.
 */
import type { FastifyRequest } from 'fastify';

import type { ContentCard } from '@/platform/marketing/types';

import { texts, type Texts } from '../cms/authoring';
import { originOf } from '../shared/requests';
import { type TenantCode, tenantRecord } from '../shared/tenants';
import { toldLanguage } from './subscriptions';

interface Card {
  id: string;
  title: Texts;
  description: Texts;
  /** A path of the pictures service. */
  picture: string;
  type?: 'Classic' | 'ImageOnly';
  /** Places of the app, with nothing but a comma between them. */
  locations?: string;
  /** A place above the food. The card is shown there only if a switch is on. */
  aboveFood?: string;
  /** 1 to 4. */
  template?: number;
  /**
   * The label of the link, sent as the card's domain; url is where it leads.
   */
  link: Texts;
  url: string;
}

const order = texts('Order now', 'Commander', '今すぐ注文', 'สั่งเลย');

/**
 * The order counts: cardsFor derives each card's age from its position, so a new card belongs at
 * the top. Moving a card changes its times.
 */
const cards: Card[] = [
  {
    id: 'new',
    title: texts('New on the menu', 'Nouveau au menu', '新作登場', 'เมนูใหม่มาแล้ว'),
    description: texts(
      'Something hot has arrived. Be among the first to try it.',
      'Une nouveauté toute chaude. Goûtez-la en premier.',
      '熱々の新作ができました。いち早くお試しください。',
      'ของใหม่ร้อน ๆ มาแล้ว ลองก่อนใคร',
    ),
    picture: 'dishes/mushroom-burger',
    locations: 'HOME_A',
    aboveFood: 'MENU',
    template: 4,
    link: order,
    url: 'vyn://menu',
  },
  {
    id: 'sweet',
    title: texts(
      'Room for dessert?',
      'Une place pour le dessert?',
      '食後の甘味',
      'ของหวานสักหน่อยไหม',
    ),
    description: texts(
      'Add something sweet before you pay.',
      'Ajoutez une douceur avant de payer.',
      'お会計の前に、甘いものをひとつ。',
      'เพิ่มของหวานก่อนชำระเงิน',
    ),
    picture: 'dishes/soft-ice-cream',
    aboveFood: 'CART',
    template: 1,
    link: order,
    url: 'vyn://menu',
  },
  {
    id: 'welcome',
    title: texts('Nice to see you', 'Ravis de vous voir', 'ようこそ', 'ยินดีต้อนรับ'),
    description: texts(
      'Save your favourite meal and order it again with one tap.',
      'Enregistrez votre repas préféré et recommandez-le d’un geste.',
      'お気に入りを保存すれば、ワンタップで再注文できます。',
      'บันทึกเมนูโปรดไว้ แล้วสั่งซ้ำได้ในแตะเดียว',
    ),
    picture: 'emoji/heart',
    locations: 'HOME_A',
    template: 3,
    link: order,
    url: 'vyn://menu',
  },
];

/** A switch, because cards above the food leave no dish on a small phone's first screen. */
export const newCardsAboveFood = () => ({ isOn: false });

const HOUR = 60 * 60 * 1000;
const newest = Date.parse('2026-01-05T08:00:00Z');

/** The country's cards, newest first, in the member's language, the app's or the country's. */
export function cardsFor(tenantCode: TenantCode, request: FastifyRequest): ContentCard[] {
  // The first language found wins: what toldLanguage knows, then the query, then the tenant's
  // default. The default makes sure that there is always one to pass on.
  const language =
    toldLanguage(request) ??
    (request.query as { language?: string }).language ??
    tenantRecord(tenantCode).basic.defaultLanguage.key;
  const say = (text: Texts) => text.in(language);
  const { isOn } = request.server.memory.of(newCardsAboveFood);
  // The places are joined without gaps: "new" gets "HOME_A,MENU" with the switch on and "HOME_A"
  // with it off. "sweet" has no other place, so with the switch off it is still sent, but with an
  // empty CARD_LOCATION. Times step back an hour per position, which puts the third card two hours
  // behind the first. The tenant code in the id keeps the same card apart between countries.
  return cards.map(({ id, picture, locations, template, type = 'Classic', ...card }, index) => ({
    id: `${tenantCode}-${id}`,
    type,
    title: say(card.title),
    cardDescription: say(card.description),
    image: `${originOf(request)}/pictures/${picture}.webp`,
    imageAspectRatio: 1,
    domain: say(card.link),
    url: card.url,
    extras: {
      CARD_LOCATION: [locations, isOn && card.aboveFood].filter(Boolean).join(),
      ...(template && { TEMPLATE: String(template) }),
    },
    viewed: false,
    created: newest - index * HOUR,
    updated: newest - index * HOUR,
  }));
}
