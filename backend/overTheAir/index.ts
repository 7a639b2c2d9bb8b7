/*
 * Answers one route with a fixed list of deployments for whichever app the path names. Nothing is
 * stored: only the keys and the download addresses depend on the request.
 */
import type { FastifyInstance } from 'fastify';

import { originOf } from '../shared/requests';

/**
 * The order counts: each release is dated one day (86,400,000 ms) before the one above it.
 */
const releases = [
  { name: 'Staging', label: 'v12', description: 'New basket, faster menu', size: 3_482_112 },
  { name: 'Production', label: 'v9', description: 'Fixes for pickup check-in', size: 3_401_728 },
];

/** The update server's management interface, which the developer menu reads. */
export async function overTheAir(server: FastifyInstance) {
  // The last deployment has no release, so its package is null and a reader must allow for that.
  server.get<{ Params: { app: string } }>('/updates/apps/:app/deployments', async (request) => ({
    deployments: [
      ...releases.map(({ name, ...release }, index) => ({
        name,
        key: `${request.params.app}-${name.toLowerCase()}`,
        package: {
          ...release,
          appVersion: '*',
          blobUrl: `${originOf(request)}/updates/${release.label}`,
          isDisabled: false,
          isMandatory: false,
          packageHash: release.label.padEnd(64, '0'),
          releasedBy: 'release@vyn.example',
          releaseMethod: 'Upload',
          rollout: 100,
          uploadTime: Date.parse('2026-01-12T09:30:00Z') - index * 86_400_000,
        },
      })),
      { name: 'Experiments', key: `${request.params.app}-experiments`, package: null },
    ],
  }));
}
