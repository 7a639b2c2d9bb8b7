/*
 * Drives the translation module against a mocked fetch and checks which words a key gives when the
 * service answers, fails or is slow. The engine is shared by the tests and keeps the texts it was
 * given, so each test uses languages that no other has loaded. The stored copies and the mocked
 * answers are cleared before each test.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { saveDataToAsync } from '../device/storage';
import { changeLanguage, fetchTextsAhead, getLanguage, initI18N, translate } from './translation';

const english = { hello: 'Hello', left: '{{days}} days left', 'menu.title': 'Menu' };
const french = { hello: 'Bonjour' };

const fetchMock = jest.fn();
const answer = (body: unknown, status = 200) => ({
  ok: status < 400,
  status,
  json: async () => body,
});

beforeEach(async () => {
  await AsyncStorage.clear();
  fetchMock.mockReset();
  global.fetch = fetchMock;
});

test('texts come from the service, with placeholders and defaults', async () => {
  fetchMock.mockResolvedValue(answer(english));

  expect(await initI18N('https://api.test/', 'en-AU')).toMatchObject({ status: true });
  // The slash at the end of the base address is dropped before the path is added.
  expect(fetchMock.mock.calls[0][0]).toBe('https://api.test/api/i18n/dev/en-AU');

  expect(translate('hello')).toBe('Hello');
  expect(translate('menu.title')).toBe('Menu');
  expect(translate('left', { days: 3 })).toBe('3 days left');
  expect(translate('unknown', 'Choose an item')).toBe('Choose an item');
  expect(translate('unknown', { defaultValue: 'Choose' })).toBe('Choose');

  await changeLanguage('cimode');
  expect([getLanguage(), translate('hello')]).toEqual(['cimode', 'hello']);
});

test('the app’s own words serve where the service has none, in the language of the region', async () => {
  fetchMock.mockResolvedValue(answer({ cartTitle: 'Panier' }));
  // The part before the hyphen picks the app's own words, so fr-BE takes the French ones.
  await initI18N('https://api.test', 'fr-BE');
  expect(translate('playVideo')).toBe('Lire la vidéo');

  fetchMock.mockResolvedValue(answer({ playVideo: 'Regarder' }));
  await initI18N('https://api.test', 'fr-CH');
  expect(translate('playVideo')).toBe('Regarder');
});

test('a text that the service has left empty is missing, and an empty default stays empty', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const texts = {
    hello: 'Hello',
    playVideo: '',
    placeOrder: '',
    left_one: '',
    left: '{{count}} left',
  };
  fetchMock.mockResolvedValue(answer(texts));
  await initI18N('https://api.test', 'en-PG');
  expect(translate('playVideo')).toBe('Play video');
  expect(translate('placeOrder')).toBe('Place order');
  // The empty left_one counts as missing, so the lookup goes on to left.
  expect(translate('left', { count: 1 })).toBe('1 left');
  // The default shows, so the app has no words of its own for this key, and "Place order" above
  // was made from the key.
  expect(translate('placeOrder', 'Order {{now}}')).toBe('Order {{now}}');
  expect(translate('placeOrder', { defaultValue: 'Pay {{price}}', price: '$5' })).toBe('Pay $5');
  expect(translate('placeOrder', '')).toBe('');
  warn.mockRestore();
});

test('a text that nobody has is told, and read from its key', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  fetchMock.mockResolvedValue(answer(english));
  await initI18N('https://api.test', 'en-FJ');
  // The key asked for twice is warned about once, as the module remembers it for the whole run.
  // E-17 is not written like viewYourCart, so it comes back unchanged and without a warning.
  expect(['viewYourCart', 'viewYourCart', 'E-17'].map((key) => translate(key))).toEqual([
    'View your cart',
    'View your cart',
    'E-17',
  ]);
  expect(translate('viewYourCart', '')).toBe('');
  expect(warn.mock.calls).toEqual([['No text for the key viewYourCart']]);
  warn.mockRestore();
});

test.each([
  ['refused', () => Promise.resolve(answer({}, 500))],
  ['no texts', () => Promise.resolve(answer(['x']))],
  ['offline', () => Promise.reject(new Error('offline'))],
])('a start without any texts reports it: %s', async (_, reply) => {
  // No copy is stored for this language, so the failed request decides the result.
  fetchMock.mockImplementation(reply);
  const result = await initI18N('https://api.test', 'th-TH');
  expect(result).toMatchObject({ status: false, error: expect.any(String) });
});

test('texts asked for ahead are not asked for again, unless they did not come', async () => {
  fetchMock.mockResolvedValue(answer(english));
  fetchTextsAhead('https://api.test', 'en-NZ');
  // The address is the same once the slash is dropped, so this takes over the loading begun ahead.
  await initI18N('https://api.test/', 'en-NZ');
  expect(fetchMock).toHaveBeenCalledTimes(1);

  fetchMock.mockRejectedValueOnce(new Error('offline'));
  fetchTextsAhead('https://api.test', 'en-GB');
  // The failure has to be noticed first. Until then the request made ahead would be taken over and
  // fail the start.
  await new Promise((resolve) => setTimeout(resolve));
  expect(await initI18N('https://api.test', 'en-GB')).toMatchObject({ status: true });
});

test('an offline start opens with the texts of the last run', async () => {
  await saveDataToAsync('translations:fr-CA', french);
  fetchMock.mockRejectedValue(new Error('offline'));

  expect(await initI18N('https://api.test', 'fr-CA')).toMatchObject({ status: true });
  expect(translate('hello')).toBe('Bonjour');
});

test('a slow service holds the start up only briefly, and its texts serve afterwards', async () => {
  await saveDataToAsync('translations:ja-JP', { hello: 'old' });
  let reply: (value: unknown) => void = () => {};
  fetchMock.mockReturnValue(new Promise((resolve) => (reply = resolve)));
  jest.useFakeTimers();

  const started = initI18N('https://api.test', 'ja-JP');
  // With a stored copy the wait ends after 1,500 ms, while the request itself may take 20,000.
  await jest.advanceTimersByTimeAsync(2_000);
  expect(await started).toMatchObject({ status: true });
  expect(translate('hello')).toBe('old');

  reply(answer({ hello: 'new' }));
  // Advancing by nothing still lets pending promises run, so the late texts replace the old ones.
  await jest.advanceTimersByTimeAsync(0);
  expect(translate('hello')).toBe('new');
  jest.useRealTimers();
});

test('a language whose texts cannot be had leaves the current one in use; the later choice wins', async () => {
  fetchMock.mockResolvedValue(answer(english));
  await changeLanguage('en-ZA');
  fetchMock.mockRejectedValueOnce(new Error('offline'));
  // There is no stored copy of en-CA to fall back on, so the failure reaches the caller.
  await expect(changeLanguage('en-CA')).rejects.toThrow('offline');
  expect(getLanguage()).toBe('en-ZA');

  // The later call has already taken a higher number when en-IN is ready, so en-IN is not brought
  // into use.
  await Promise.all([changeLanguage('en-IN'), changeLanguage('en-US')]);
  expect(getLanguage()).toBe('en-US');
});
