import { defineEndpoints } from './types';

/** A country's settings on the server, and the feedback form. */
export const tenantEndpoints = defineEndpoints({
  tenantConfigUpdate: {
    name: 'Tenant Config Update',
    httpMethod: 'GET',
    url: 'v1/configuration',
    isXCorelationEnabled: true,
    skipLanguage: true,
  },
  submitFeedback: {
    name: 'Submit Feedback',
    httpMethod: 'POST',
    url: 'v1/enquiries',
    isXCorelationEnabled: true,
  },
});
