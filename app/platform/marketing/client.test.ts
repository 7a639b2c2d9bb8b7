/*
 * Drives the real client against a mocked `fetch` and reads the request bodies it sends. The
 * client's state lives in its module and carries over from one test to the next.
 */
import { client } from './client';

/** Answers the kit's requests as the marketing platform does, or not at all. */
const answer = jest.spyOn(globalThis, 'fetch');
const reply = (body: object) => ({ ok: true, json: async () => body }) as Response;
const bodies = () => answer.mock.calls.map(([, options]) => JSON.parse(String(options?.body)));
const settle = () => new Promise(process.nextTick);

beforeAll(() => client.initialize('key', 'https://marketing.example'));
// Resets the answers alone: the second test still begins with kai as the user.
beforeEach(() => answer.mockReset());

test('what could not be sent is told later, and of the customer whom it was about', async () => {
  answer.mockRejectedValueOnce(new Error('offline')).mockResolvedValue(reply({}));
  client.changeUser('mia');
  client.setHomeCity('Perth');
  client.requestImmediateDataFlush();
  await settle();
  client.changeUser('kai');
  client.requestImmediateDataFlush();
  // The failed calls go back in front of newer ones, each with the user noted when it was made.
  expect(bodies()[1].calls).toEqual([
    { userId: 'mia', call: 'changeUser', details: ['mia'] },
    { userId: 'mia', call: 'setHomeCity', details: ['Perth'] },
    { userId: 'kai', call: 'changeUser', details: ['kai'] },
  ]);
});

test("cards that arrive late do not become the next customer's", async () => {
  await settle();
  let arrive: (answer: Response) => void = () => undefined;
  answer.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  const late = client.getContentCards();
  // Lets the request leave for kai before the user changes; the client then drops the answer.
  await settle();
  client.changeUser('mia');
  arrive(reply({ cards: [{ id: 'for kai' }] }));
  expect(await late).toEqual([]);
  expect(await client.getCachedContentCards()).toEqual([]);
});
