/** `npm start`: the development back end and the app, for browsers and phones. */
import { createRequire } from 'node:module';

import { answers, installPackages, isFree, networkAddress, start, tool } from './tasks.mjs';

installPackages();

const tenant = (process.env.TENANT_CODE ?? 'au').toLowerCase();
const backEndPort = process.env.BACKEND_PORT ?? '8100';
const appPort = process.env.PORT ?? '8081';
const developmentKeys = createRequire(import.meta.url)('../backend/webApp/developmentKeys.json');
/**
 * Later entries win: a variable of the shell replaces a development key, but the tenant and port
 * worked out above replace the shell's, so `TENANT_CODE=AU` reaches both children as `au`.
 */
const env = {
  ENVIRONMENT: 'DEV',
  ...developmentKeys,
  ...process.env,
  TENANT_CODE: tenant,
  BACKEND_PORT: backEndPort,
  EXPO_NO_TELEMETRY: '1',
  EXPO_OFFLINE: process.env.EXPO_OFFLINE ?? '1',
};

// Checked before either child starts, so a taken port ends the script with nothing to clean up.
for (const [key, port] of Object.entries({ PORT: appPort, BACKEND_PORT: backEndPort })) {
  if (await isFree(port)) continue;
  console.error(`Port ${port} is taken. End what runs there, or set ${key} to another one.`);
  process.exit(1);
}

const children = [
  start(tool('tsx'), ['watch', '--clear-screen=false', 'backend/main.ts'], { env }),
  start(tool('expo'), ['start', '--port', appPort], { env }),
];

function stop(code) {
  children.forEach((child) => child.kill());
  process.exit(code);
}
// Neither runs without the other: when one ends, the other is killed and its exit code becomes the
// script's. The code is null after a signal, which counts as 0.
children.forEach((child) => child.on('exit', (code) => stop(code ?? 0)));
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

/**
 * Any HTTP response counts, even an error status.
 */
const up = await Promise.all([
  answers(`http://localhost:${backEndPort}`, 120),
  answers(`http://localhost:${appPort}`, 120),
]);
if (up.includes(false)) {
  console.error('The back end or the app did not start within two minutes.');
  stop(1);
}

const phone = `exp://${await networkAddress()}:${appPort}`;
console.log(`
Vyn (${tenant})
  in a browser   http://localhost:${appPort}
  on a phone     scan this code with the stock Expo client, in the same network (${phone})
  back end       http://localhost:${backEndPort}`);

/**
 * Imported only here, since a static import would be resolved before `installPackages` could run.
 */
const { default: qrcode } = await import('qrcode');
console.log(await qrcode.toString(phone, { type: 'terminal', small: true }));
