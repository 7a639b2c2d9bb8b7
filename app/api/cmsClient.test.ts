import { newCmsClient } from './cmsClient';
import { fakeBackend, type FakeAnswer } from './testing/fakeBackend';

let answers: FakeAnswer[];
const sent = fakeBackend(() => answers.shift() ?? { status: 404 });
const client = newCmsClient({
  host: 'https://cms/',
  space: 'vyn',
  environment: 'live',
  accessToken: 'token',
});

beforeEach(() => {
  sent.length = 0;
});

test('entries come with what they link, also in a circle', async () => {
  const link = (id: string) => ({ sys: { type: 'Link', linkType: 'Entry', id } });
  const sys = (id: string) => ({ type: 'Entry', id });
  const home = { sys: sys('home'), fields: { image: link('banner') } };
  const banner = {
    sys: sys('banner'),
    fields: { icon: link('home'), logo: link('gone') },
  };
  answers = [{ body: { total: 1, items: [home], includes: { Entry: [banner] } } }];

  const query = { content_type: 'page', 'sys.id[in]': 'a,b', include: '5', locale: undefined };
  const reply = await client.getEntries(query);
  const [entry] = reply.items as { fields: { image: typeof banner } }[];
  expect(entry.fields.image.fields.icon).toBe(entry);
  expect(entry.fields.image.fields.logo).toEqual(link('gone'));
  expect(sent).toEqual([
    expect.objectContaining({
      url: 'https://cms/spaces/vyn/environments/live/entries?content_type=page&sys.id%5Bin%5D=a%2Cb&include=5',
      headers: { Authorization: 'Bearer token' },
    }),
  ]);
});

test('a request that was started ahead serves once, unless it failed or has grown old', async () => {
  const query = { content_type: 'page' };
  const page = (total: number) => ({ body: { total, items: [] } });
  answers = [page(1), page(2), { status: 401 }, page(3), page(4), page(5)];
  client.fetchAhead(query);
  expect(await client.getEntries(query)).toMatchObject({ total: 1 });
  expect(await client.getEntries(query)).toMatchObject({ total: 2 });
  client.fetchAhead(query);
  expect(await client.getEntries(query)).toMatchObject({ total: 3 });
  client.fetchAhead(query);
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  expect(await client.getEntries(query)).toMatchObject({ total: 5 });
  clock.mockRestore();
});

test('what may pass is asked again, a refusal is not', async () => {
  jest.useFakeTimers();
  answers = [{ answers: 'none' }, { status: 503 }, { status: 429 }, { body: { name: 'Vyn' } }];
  const space = client.getSpace();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await space).toEqual({ name: 'Vyn' });
  expect(sent).toHaveLength(4);

  answers = [{ status: 401 }, { body: {} }];
  await expect(client.getSpace()).rejects.toMatchObject({ response: { status: 401 } });

  answers = Array.from({ length: 9 }, () => ({ status: 500 }));
  const failing = expect(client.getSpace()).rejects.toMatchObject({ response: { status: 500 } });
  await jest.advanceTimersByTimeAsync(60_000);
  await failing;
  expect(answers).toHaveLength(3);

  // Whoever asks next hears at once that the CMS is silent, until it has answered.
  await expect(client.getSpace()).rejects.toMatchObject({ response: { status: 500 } });
  expect(answers).toHaveLength(2);
  answers = [{ body: {} }, { status: 500 }, { body: { name: 'Vyn' } }];
  await client.getSpace();
  const again = client.getSpace();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await again).toEqual({ name: 'Vyn' });
  jest.useRealTimers();
});
