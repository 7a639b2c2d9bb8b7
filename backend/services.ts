import type { FastifyPluginAsync } from 'fastify';

import { availability } from './availability';
import { baskets } from './baskets';
import { catalogue } from './catalogue';
import { cms } from './cms';
import { configuration } from './configuration';
import { control } from './control';
import { customers } from './customers';
import { addresses } from './customers/addresses';
import { flags } from './flags';
import { fonts } from './fonts';
import { i18n } from './i18n';
import { identity } from './identity';
import { kiosk } from './kiosk';
import { marketing } from './marketing';
import { miles } from './miles';
import { monitoring } from './monitoring';
import { offers } from './offers';
import { oneTimeCodes } from './oneTimeCodes';
import { orders } from './orders';
import { overTheAir } from './overTheAir';
import { payments } from './payments';
import { pictures } from './pictures';
import { places } from './places';
import { rewards } from './rewards';
import { site } from './site';
import { stores } from './stores';
import { tiles } from './tiles';
import { waitingRoom } from './waitingRoom';
import { webApp } from './webApp';
import { webMap } from './webMap';

/** Every service that this back end plays. A new one is a folder and a line here. */
export const services: FastifyPluginAsync[] = [
  configuration,
  i18n,
  identity,
  customers,
  addresses,
  oneTimeCodes,
  kiosk,
  catalogue,
  offers,
  rewards,
  baskets,
  availability,
  orders,
  payments,
  stores,
  miles,
  places,
  cms,
  site,
  pictures,
  tiles,
  webMap,
  fonts,
  flags,
  waitingRoom,
  marketing,
  monitoring,
  overTheAir,
  control,
  webApp,
];
