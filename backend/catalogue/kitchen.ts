import type { FastifyRequest } from 'fastify';

import type { Texts } from '../cms/authoring';
import { folderOf } from '../pictures/folders';
import { originOf } from '../shared/requests';
import { tenantOf, type TenantCode } from '../shared/tenants';
import { newMenuChanges, type MenuChanges } from './changes';
import { named } from './dishes/dish';
import { localised } from './localised';

/** Everything that a menu depends on. */
export interface Kitchen {
  tenantCode: TenantCode;
  /** The address under which callers reach the pictures: answers name it in full. */
  origin: string;
  language?: string;
  /** Decides the store, and so the prices. The country's own menu if left out. */
  catalogName?: string;
  changes?: MenuChanges;
}

export const kitchenOf = (request: FastifyRequest): Kitchen => ({
  tenantCode: tenantOf(request),
  origin: originOf(request),
  language: request.headers['x-language']?.toString() || undefined,
  changes: request.server.memory.of(newMenuChanges),
});

/** A text in the country's languages, the caller's first. */
export const written = ({ tenantCode, language }: Kitchen, text: Texts | string) =>
  localised(typeof text === 'string' ? named(text) : text, tenantCode, language);

export const pictureOf = ({ origin }: Kitchen, name: string) => ({
  imageName: [{ value: name || 'no-image' }],
  image: name ? { mainImage: `${origin}/pictures/${folderOf(name)}/${name}.webp` } : undefined,
});
