/*
 * Checks that consent outlives a new start, and what happens when storing it fails.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { consentManager, consentView } from './index';

const all = (isAllowed: boolean) => ({ C0003: isAllowed, C0002: isAllowed, C0004: isAllowed });
const start = () => consentManager.startSDK('consent.example', 'key', 'en');
/**
 * One category is enough to look at, because `all` gives the three the same answer.
 */
const performance = () => consentManager.getConsentStatusForCategory('C0002');

test('an answer lasts; one that cannot be stored is asked for again, not replaced by an older', async () => {
  await start();
  expect([consentView.current(), await performance()]).toEqual(['banner', -1]);

  await consentView.decide(all(true));
  await start();
  expect([consentView.current(), await performance()]).toEqual(['closed', 1]);

  // Only this one write fails. `decide` then removes the stored key, so the refusal holds in
  // memory (0) but the next start finds nothing (-1), not the earlier consent (1).
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('The storage is full'));
  await consentView.decide(all(false));
  expect(await performance()).toBe(0);
  await start();
  expect([consentView.current(), await performance()]).toEqual(['banner', -1]);
});
