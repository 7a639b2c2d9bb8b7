/*
 * Posts each envelope to a server of its own and checks both the status and the kept reports,
 * which also proves that a refused envelope leaves nothing behind.
 */
import { gzipSync } from 'node:zlib';

import { buildServer } from '../server';
import { newErrorReports } from '.';

const event = JSON.stringify({ event_id: 'e1', message: '注文できません' });
const plain = `{}\n{"type":"event"}\n${event}`;
/**
 * The length counts bytes, not characters: each Japanese character of the message takes three in
 * UTF-8. The attachment's content has a line break inside, so a reader that ignored the length
 * would cut it after "a".
 */
const packed = gzipSync(
  `{}\n{"type":"attachment","length":3}\na\nb\n` +
    `{"type":"event","length":${Buffer.byteLength(event)}}\n${event}\n`,
);
const ofPhone = {
  'content-type': 'application/x-sentry-envelope',
  'content-encoding': 'gzip',
  'x-sentry-auth': 'Sentry sentry_version=7,sentry_key=development',
};
const ofBrowser = { 'content-type': 'text/plain;charset=UTF-8' };

test.each([
  ["a browser's envelope", '?sentry_key=development', ofBrowser, plain, 200],
  ["a phone's envelope", '', ofPhone, packed, 200],
  ['another key', '?sentry_key=other', ofBrowser, plain, 401],
  ['half an envelope', '?sentry_key=development', ofBrowser, plain.slice(0, -4), 400],
])('%s', async (_name, query, headers, payload, status) => {
  const server = await buildServer();
  const url = `/monitoring/api/1/envelope/${query}`;
  const answer = await server.inject({ method: 'POST', url, headers, payload });
  expect(answer.statusCode).toBe(status);
  expect(server.memory.of(newErrorReports)).toEqual(status === 200 ? [JSON.parse(event)] : []);
  await server.close();
});
