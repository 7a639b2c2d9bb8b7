/*
 * Builds two workers that request an access token and report the outcome as actions. They share
 * the endpoint, the headers and the test for a good reply, and differ only in their success and
 * failure actions.
 */
import { randomUUID } from 'expo-crypto';

import endpointCatalogue from '@/api/endpoints';
import { apiWorker, is200WithBody } from '@/api/worker';
import * as actions from '@/auth/actions';
import { buildKey, TENANT_CODE } from '@/config/build';
import { deploymentFields } from '@/config/tenants/deployment';
import { HEADER_REQUEST_ID, HEADER_SESSION_ID } from '@/store/actionTypes';

import type { AfriGisTokenReply } from '../slices/afriGisToken';

/** South Africa's tenant: the one for which the ordering service hands out these tokens. */
const { tenantId } = deploymentFields('za', TENANT_CODE === 'za' ? buildKey : undefined);

/** One pair for all token requests of a run. */
const headers = {
  [HEADER_REQUEST_ID]: randomUUID(),
  [HEADER_SESSION_ID]: randomUUID(),
  'x-tenant-id': tenantId,
};

const tokenWorker = (
  success: (reply: unknown) => { type: string },
  failure: () => { type: string },
) =>
  apiWorker<{ type: string }, AfriGisTokenReply>({
    endpoint: endpointCatalogue.afriGisAccessToken,
    // Hands back the object made when the module loads, so both ids stay the same from one request
    // to the next.
    headers: () => headers,
    handles: 'all',
    succeeds: is200WithBody,
    success,
    failure,
  });

export const fetchAfriGisToken = tokenWorker(
  actions.getAfriGisTokenSuccess,
  actions.getAfriGisTokenFailure,
);
/**
 * Sends the same request as the first fetch; its own actions tell the outcomes apart.
 */
export const refreshAfriGisToken = tokenWorker(
  actions.renewAfriGisTokenSuccess,
  actions.renewAfriGisTokenFailure,
);
