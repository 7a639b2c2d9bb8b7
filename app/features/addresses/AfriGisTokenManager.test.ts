/*
 * Runs the token manager against a fake backend and a fresh test store, to pin down when a token
 * is reused, replaced or refused.
 */
import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { testStore } from '@/store/testing/testStore';

import { AfriGisTokenManager } from './AfriGisTokenManager';
import { addressesSubsystem } from './store';

let answer: FakeAnswer;
/**
 * The backend reads the answer at the time of each request, so a test can change it midway.
 */
const sent = fakeBackend(() => answer);
const token = () => AfriGisTokenManager.getInstance().checkAndGetAfriGisToken();

beforeEach(() => {
  sent.length = 0;
  answer = { body: { access_token: 'A', expires_in: 3600 } };
  configureApi();
  testStore([addressesSubsystem]);
});

afterEach(() => jest.restoreAllMocks());

// 3600 seconds are 3,600,000 ms, less the margin of 60,000: at 3,539,999 the token still serves,
// at 3,540,000 it is replaced.
test('a token serves until a minute before it runs out', async () => {
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
  expect(await token()).toBe('A');
  clock.mockReturnValue(now + 3_539_999);
  expect(await token()).toBe('A');
  expect(sent).toHaveLength(1);
  answer = { body: { access_token: 'B', expires_in: 3600 } };
  clock.mockReturnValue(now + 3_540_000);
  expect(await token()).toBe('B');
});

test('requests that start together share the token that comes', async () => {
  expect(await Promise.all([token(), token()])).toEqual(['A', 'A']);
});

test.each([
  ['refused', { status: 503, body: {} }],
  ['answered without a token', { body: { expires_in: 3600 } }],
  ['answered with one that has run out', { body: { access_token: 'A', expires_in: 60 } }],
])('nobody waits once the request was %s', async (_case, reply) => {
  answer = reply;
  // Staying under one second shows that the answer ended the wait, not the 10 second timeout. In
  // the last case a life of 60 seconds equals the margin, so the token counts as expired on
  // arrival.
  const started = Date.now();
  await expect(token()).rejects.toThrow('AfriGis token is not available');
  expect(Date.now() - started).toBeLessThan(1000);
});
