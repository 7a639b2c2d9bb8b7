import type { FastifyPluginAsync } from 'fastify';

import { configuration } from './configuration';
import { fonts } from './fonts';
import { i18n } from './i18n';
import { identity } from './identity';

/** Every service that this back end plays. A new one is a folder and a line here. */
export const services: FastifyPluginAsync[] = [configuration, i18n, identity, fonts];
