import type { FastifyRequest } from 'fastify';

import type { ContentCard } from '@/platform/marketing/types';

import { originOf } from '../shared/requests';
import type { TenantCode } from '../shared/tenants';

/** Two cards, so that the feed and its badge have something to show. */
export function cardsFor(tenantCode: TenantCode, request: FastifyRequest): ContentCard[] {
  const picture = (name: string) => `${originOf(request)}/pictures/emoji/${name}.webp`;
  const created = Date.parse('2026-01-05T08:00:00Z');
  return [
    {
      id: `${tenantCode}-welcome`,
      type: 'Captioned',
      title: 'Nice to see you',
      cardDescription: 'Save your favourite meal and order it again with one tap.',
      image: picture('heart'),
      imageAspectRatio: 1,
      extras: {},
      viewed: false,
      created,
      updated: created,
    },
    {
      id: `${tenantCode}-new`,
      type: 'Captioned',
      title: 'New on the menu',
      cardDescription: 'Something hot has arrived. Be among the first to try it.',
      image: picture('fire'),
      imageAspectRatio: 1,
      extras: {},
      viewed: false,
      created,
      updated: created,
    },
  ];
}
