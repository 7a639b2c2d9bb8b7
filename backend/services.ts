import type { FastifyPluginAsync } from 'fastify';

import { cms } from './cms';
import { configuration } from './configuration';
import { fonts } from './fonts';
import { i18n } from './i18n';
import { identity } from './identity';
import { pictures } from './pictures';

/** Every service that this back end plays. A new one is a folder and a line here. */
export const services: FastifyPluginAsync[] = [configuration, i18n, identity, cms, pictures, fonts];
