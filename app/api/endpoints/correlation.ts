import { randomUUID } from 'expo-crypto';

import environment from '@/config/environment';
import { HEADER_REQUEST_ID, HEADER_SESSION_ID } from '@/store/actionTypes';

/** Headers that let a request be found again in the back end's records. */
export const getXCorelationHeader = () => ({
  [HEADER_REQUEST_ID]: randomUUID(),
  [HEADER_SESSION_ID]: environment.envVars.xCorrelationSessionId,
  'app-source': environment.envVars.channel ?? 'mobile',
});
