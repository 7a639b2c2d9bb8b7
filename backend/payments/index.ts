import type { FastifyInstance } from 'fastify';

import { giftCardRoutes } from '../giftCards/routes';
import { australiaRoutes } from './australia';
import { answerRoutes } from './dialog';
import { hostedRoutes } from './hostedPages';
import { indiaRoutes, southAfricaRoutes } from './india';
import { japanRoutes } from './japan';
import { thailandRoutes } from './thailand';

/** The payment service, and behind it every gateway with its pages, scripts and test sheets. */
export async function payments(server: FastifyInstance) {
  answerRoutes(server);
  australiaRoutes(server);
  indiaRoutes(server);
  southAfricaRoutes(server);
  hostedRoutes(server);
  japanRoutes(server);
  thailandRoutes(server);
  giftCardRoutes(server);
}
