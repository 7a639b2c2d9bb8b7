import { needsMember } from '../customers';
import { needsToken } from '../identity/tokens';

export const base = '/api/v1/jp-loyalty';

/** These calls contain no country and no customer, so they need a member's token. */
export const forMembers = { preHandler: [needsToken, needsMember] };

/** The same, with a body of these texts. */
export const withTexts = (...required: string[]) => ({
  ...forMembers,
  schema: {
    body: {
      type: 'object',
      required,
      properties: Object.fromEntries(required.map((name) => [name, { type: 'string' }])),
    },
  },
});
