/*
 * Tests enquiries, their tokens and the FAQ addresses against the whole server, using `inject` so
 * that no port is opened. Each test gets a new server, so tokens and enquiries do not carry over.
 */
import type { FastifyInstance } from 'fastify';

import { type Enquiry, enquiryBody } from '@/features/more/rules/enquiry';

import { buildServer } from '../server';
import { tenantRecord } from '../shared/tenants';
import { newEnquiries } from './enquiries';

let server: FastifyInstance;
beforeEach(async () => {
  server = await buildServer();
});
// The real clock comes back before the server closes.
afterEach(() => {
  jest.restoreAllMocks();
  return server.close();
});

const newToken = async (): Promise<string> =>
  (await server.inject({ method: 'POST', url: '/recaptcha/tokens' })).json().token;

const written = (changes: Partial<Enquiry>) =>
  enquiryBody(
    {
      message: 'Is the curry hot?',
      category: 'food',
      firstName: 'Asha',
      lastName: 'Rao',
      phone: '9876543210',
      email: 'asha@example.com',
      token: '',
      ...changes,
    },
    'en-US',
  );

async function send(payload: object, tenantId = tenantRecord('in').tenantId) {
  const url = '/ordering/in/v1/enquiries';
  const headers = { 'x-tenant-id': tenantId };
  return (await server.inject({ method: 'POST', url, headers, payload })).statusCode;
}

test('an enquiry needs its country, its records and a known category; its token serves once', async () => {
  const token = await newToken();
  const good = written({ token });
  expect(await send(good, 'other')).toBe(400);
  // The enquiry with its first record left out.
  expect(await send({ ...good, data: good.data.slice(1) })).toBe(400);
  expect(await send(written({ token, category: 'weather' }))).toBe(400);
  expect(await send(written({ token: 'made up' }))).toBe(400);

  // Also shows that the refusals above did not spend the token, though three of them carried it.
  expect(await send(good)).toBe(201);
  expect(await send(good)).toBe(400);
  expect(server.memory.of(newEnquiries)).toHaveLength(1);
});

test('a token ends after two minutes', async () => {
  const token = await newToken();
  // The argument is worked out while `Date.now` still gives the real time, so the clock then
  // stands one millisecond past the 120,000 that a token lasts.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 120_001);
  expect(await send(written({ token }))).toBe(400);
});

test.each(['/faq/Paying/true?language=en-US', '/faq/true/Paying?language=en-AU'])(
  '%s shows that topic alone',
  async (url) => {
    const { body } = await server.inject(url);
    // The lazy `.*?` stops at the first closing tag, so two headings would give two matches and
    // fail the test.
    expect(body.match(/<h2>.*?<\/h2>/g)).toEqual(['<h2>Paying</h2>']);
  },
);
