import { gunzipSync } from 'node:zlib';

import type { Event } from '@sentry/react-native';
import type { FastifyInstance } from 'fastify';

import { Refusal } from '../shared/errors';
import { html } from '../shared/page';
import { eventsIn } from './envelope';

const KEY = 'development';
const MOST_KEPT = 200;

export const newErrorReports = (): Event[] => [];

/** What the build key `SENTRY_DSN` says for this back end. */
export const monitoringAddress = (origin: string) =>
  `${origin.replace('://', `://${KEY}@`)}/monitoring/1`;

/** The error-monitoring service: takes the envelopes of its vendor's client and keeps their events. */
export async function monitoring(server: FastifyInstance) {
  // A browser calls its envelope plain text; a phone gives it a type of its own, and packs it.
  server.removeAllContentTypeParsers();
  server.addContentTypeParser('*', { parseAs: 'buffer' }, (_request, body, done) =>
    done(null, body),
  );

  server.post<{ Body: Buffer; Querystring: { sentry_key?: string } }>(
    '/monitoring/api/1/envelope',
    async ({ body, headers, query }) => {
      const key = query.sentry_key ?? /sentry_key=(\w+)/.exec(`${headers['x-sentry-auth']}`)?.[1];
      if (key !== KEY) throw new Refusal(401, 'UNKNOWN_KEY', `The key of this project is "${KEY}"`);

      let events: Event[];
      try {
        events = eventsIn(headers['content-encoding'] === 'gzip' ? gunzipSync(body) : body);
      } catch {
        throw new Refusal(400, 'INVALID_ENVELOPE', 'An envelope is a header and items');
      }
      const reports = server.memory.of(newErrorReports);
      reports.push(...events);
      reports.splice(0, reports.length - MOST_KEPT);
      return { id: events[0]?.event_id };
    },
  );
}

export function reportsPanel(server: FastifyInstance) {
  const lines = server.memory
    .of(newErrorReports)
    .map(({ message, exception }) => html`${message ?? exception?.values?.at(-1)?.value}<br />`);
  return html`<div class="setting">
    <span><b>Error reports</b><br /><small>${lines}</small></span>
  </div>`;
}
