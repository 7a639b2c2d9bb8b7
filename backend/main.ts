/*
 * Starts the development back end with settings from environment variables and prints an address
 * for each IPv4 interface, so that other devices on the network can find it.
 */
import { networkInterfaces } from 'node:os';

import { buildServer } from './server';

const port = Number(process.env.BACKEND_PORT ?? 8100);

async function main() {
  const server = await buildServer({
    log: process.env.BACKEND_LOG === 'yes',
    keepSigningKey: true,
    tenantCode: process.env.TENANT_CODE,
    appPort: Number(process.env.PORT ?? 8081),
  });
  await server.listen({ port, host: '0.0.0.0' });

  const addresses = Object.values(networkInterfaces())
    .flatMap((entries) => entries ?? [])
    .filter((entry) => entry.family === 'IPv4')
    .map((entry) => `http://${entry.address}:${port}`);
  console.log(`Development back end: ${addresses.join('  ')}`);
}

// Setting exitCode lets pending output finish, which a direct exit might cut off.
main().catch((problem: unknown) => {
  console.error(problem);
  process.exitCode = 1;
});
