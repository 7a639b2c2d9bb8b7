/*
 * Checks that on Android the share sheet gets the message even when a picture comes with it.
 */
import { Platform, Share } from 'react-native';

import { share } from './index';

test('on Android a friend gets the invitation with its link, also where there is a picture', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const sheet = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'sharedAction' });
  const message = 'Join me: https://www.vyn.example';
  await share({
    title: 'Vyn',
    message,
    picture: { uri: 'https://p.example/won.png', name: 'won' },
  });
  // The promise resolves even if the sheet fails, so only this call shows what was handed over.
  expect(sheet).toHaveBeenCalledWith(expect.objectContaining({ message }));
});
