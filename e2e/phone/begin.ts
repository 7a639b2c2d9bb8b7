import { renameSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';

import { buildSync } from 'esbuild';
import { getConfig } from 'expo/config';
import { type Browser, chromium, type Page } from 'playwright-core';

import { buildServer } from '../../backend/server';
import { buildKeysOf } from '../../backend/webApp';
import { sameClock } from '../clock';
import { Customer } from '../journeys/customer';
import { hurry } from '../journeys/hurry';
import type { Journey } from '../journeys/table';
import { Phone } from './phone';

const root = join(__dirname, '../..');
const locale = 'en-AU';
const { timeZone } = Intl.DateTimeFormat().resolvedOptions();

/** The native side as a single script, because the engine knows no modules. */
function buildNativeSide(): string {
  const script = join(root, 'e2e/output/phone.js');
  // Written under another name first, because others may be reading the file.
  const outfile = `${script}.${process.pid}`;
  buildSync({ entryPoints: [join(__dirname, 'native/index.ts')], bundle: true, outfile });
  renameSync(outfile, script);
  return script;
}

let nativeSide: string | undefined;
let browser: Promise<Browser> | undefined;

/**
 * A customer with a phone on which the app has just been installed. `PHONE_ENGINE` names the engine,
 * and `PHONE_BUNDLE` the bundle, whose folder has the name of its platform.
 */
export async function beginOnPhone({ tenant }: Journey): Promise<{
  customer: Customer;
  phone: Phone;
  close: () => Promise<void>;
}> {
  browser ??= chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
  nativeSide ??= buildNativeSide();
  const server = await buildServer({ tenantCode: tenant });
  const address = await server.listen({ port: 0, host: '127.0.0.1' });
  hurry(server);

  const { exp: manifest } = getConfig(root, { isPublicConfig: true });
  manifest.extra = { ...manifest.extra, build: buildKeysOf(server, tenant, address) };
  const session = await (
    await browser
  ).newContext({ viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true, locale });
  const bundle = process.env.PHONE_BUNDLE ?? '';
  const phone = new Phone(session, {
    program: process.env.PHONE_ENGINE ?? '',
    scripts: [nativeSide, bundle],
    platform: basename(dirname(bundle)) === 'ios' ? 'ios' : 'android',
    start: { locale, manifest, timeZone },
  });
  await phone.addInitScript({ content: sameClock() });
  phone.run();

  const close = async () => {
    phone.close();
    await session.close();
    await server.close();
  };
  const page = phone as unknown as Page;
  const photograph = async () => {};
  const customer = new Customer({
    page,
    server,
    address,
    problems: phone.problems,
    photograph,
    close,
  });
  return { customer, phone, close };
}
