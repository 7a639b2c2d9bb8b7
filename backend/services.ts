import type { FastifyPluginAsync } from 'fastify';

import { configuration } from './configuration';
import { i18n } from './i18n';

/** Every service that this back end plays. A new one is a folder and a line here. */
export const services: FastifyPluginAsync[] = [configuration, i18n];
