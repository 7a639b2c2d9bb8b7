/*
 * Covers the update prompts from the bottom up: comparing versions, choosing the prompt that is
 * due, storing the minimum versions, and the two prompts as the user meets them. The first three
 * are plain function calls on tables of values. The prompts are rendered with a replaced CMS
 * client and a spied `Linking.openURL`, so no test reaches a network or a shop.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { Linking } from 'react-native';
import mockSafeArea from 'react-native-safe-area-context/jest/mock';

import { renderInApp } from '@/components/testing/renderInApp';
import { CMSManager } from '@/content/CMSManager';
import { tenantConfigUpdateSuccess, updateCurrentVersion } from '@/store/tenant/actions';

import { appUpdateReducer } from './appUpdateReducer';
import { MajorUpdateComponent } from './MajorUpdateComponent';
import { MinorUpdateComponent } from './MinorUpdateComponent';
import { dueUpdate } from './useAppUpdate';
import { isLowerVersion } from './versions';

// Jest lifts this call above the imports and refuses factories that use outside variables, except
// those whose names begin with `mock`.
jest.mock('react-native-safe-area-context', () => mockSafeArea);

// Numbers are compared as numbers, so 9 comes before 10 and beta.2 before beta.11, which a
// comparison of texts would reverse. The four-part version and 'latest' can't be parsed, and the
// answer is then false whatever the other side is.
test.each([
  ['5.9.0', '5.10.0', true],
  ['5.10', '5.10.0', false],
  ['5.10.0-beta.2', '5.10.0', true],
  ['5.10.0-beta.2', '5.10.0-beta.11', true],
  ['5.10.0', '5.9.9', false],
  ['2608.0.1', '2608.0.1', false],
  ['5.10.0.1', '6.0.0', false],
  ['5.9.0', 'latest', false],
])('%s comes before %s: %p', (version, other, expected) => {
  expect(isLowerVersion(version, other)).toBe(expected);
});

/** The installed version is 5.10.0, and so is the noted one unless an offer was turned down. */
test.each([
  ['nothing while both are met', '5.10.0', '5.10.0', '5.10.0', undefined],
  ['an optional update', '5.10.0', '5.0.0', '5.11', 'MinorUpdate 5.11'],
  ['no offer that was turned down', '5.11.0', '5.0.0', '5.11.0', undefined],
  ['the next offer', '5.11.0', '5.0.0', '5.12.0', 'MinorUpdate 5.12.0'],
  ['a forced update first', '5.12.0', '5.11.0', '5.12.0', 'MajorUpdate 5.11.0'],
  ['nothing while one minimum is missing', '5.10.0', '9.0.0', undefined, undefined],
])('shows %s', (_, currentAppVersion, majorVersion, minorVersion, expected) => {
  // In the fifth row 5.12.0 is already noted, yet the installed 5.10.0 is below 5.11.0, so turning
  // down offers doesn't avert a forced update. In the last row 9.0.0 alone would force one, but
  // nothing is decided until both minimums are there.
  const due = dueUpdate({ installed: '5.10.0', currentAppVersion, majorVersion, minorVersion });
  expect(due && `${due.updateComponentName} ${due.nextAppVersion}`).toBe(expected);
});

test('the minimum versions are those of the platform that asked', () => {
  // The Android minor version is left out on purpose of the second expectation: it must come out
  // undefined rather than fall back to the iOS value.
  const versions = {
    iosmajorversion: '5.0.0',
    iosminorversion: '5.1.0',
    androidmajorversion: '2600.0.0',
  };
  // An undefined state makes the reducer start from its initial one, so neither call sees the
  // other's result.
  const after = (platform: string) =>
    appUpdateReducer(undefined, tenantConfigUpdateSuccess({ ...versions, platform } as never));
  expect(after('ios').appUpdate).toEqual({ majorVersion: '5.0.0', minorVersion: '5.1.0' });
  expect(after('android').appUpdate).toEqual({ majorVersion: '2600.0.0', minorVersion: undefined });
});

describe('the prompts', () => {
  // The entry has a shop address for iOS alone, so the prompts appear only where `Platform.OS` is
  // 'ios'.
  const fields = {
    updateDescription: { fields: { longText: 'Get the new Vyn', headline: 'A better Vyn' } },
    updateButton: { fields: { buttonText: 'Update' } },
    cancelButton: { fields: { buttonText: 'Not now' } },
    appStoreUrl: 'https://shop.test/vyn',
  };
  const getEntries = jest.fn();
  const openURL = jest.spyOn(Linking, 'openURL');

  // Each drawing gets a new query client; otherwise an entry cached by one test could answer the
  // request of the next.
  const draw = (prompt: React.ReactElement) =>
    renderInApp(
      <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { gcTime: 0 } } })}>
        {prompt}
      </QueryClientProvider>,
      { orderHistoryReducer: {} },
    );

  beforeEach(() => {
    // Opening the shop fails by default, so the tests that press the update button also show that
    // the rejection is caught.
    openURL.mockReset().mockRejectedValue(new Error('no shop'));
    getEntries.mockReset().mockResolvedValue({ items: [{ fields }] });
    jest.spyOn(CMSManager, 'getInstance').mockReturnValue({ client: { getEntries } } as never);
  });

  test('a forced update leads to the shop and stays', async () => {
    await draw(<MajorUpdateComponent />);
    await fireEvent.press(await screen.findByTestId('btn-update'));
    expect(openURL).toHaveBeenCalledWith('https://shop.test/vyn');
    // Still finding the title after the press shows that the prompt has stayed open.
    expect(screen.getByTestId('title').props.children).toBe('Get the new Vyn');
    expect(getEntries).toHaveBeenCalledWith(
      expect.objectContaining({ content_type: 'appUpdate', 'fields.updateStatus': 'major' }),
    );
  });

  test.each([
    ['cancel-button', 0],
    ['close-button', 0],
    ['submit-button', 1],
  ])('an optional update goes with its %s and is not offered again', async (button, visits) => {
    const { dispatched } = await draw(<MinorUpdateComponent nextAppVersion="5.11.0" />);
    await fireEvent.press(await screen.findByTestId(button));
    // Exactly one action is expected, whichever button closes the sheet; the number of visits to
    // the shop is what tells the buttons apart.
    expect(dispatched).toEqual([updateCurrentVersion('5.11.0')]);
    expect(openURL).toHaveBeenCalledTimes(visits);
    expect(screen.queryByTestId(button)).toBeNull();
  });

  test('without an entry in the CMS there is no prompt', async () => {
    getEntries.mockResolvedValue({ items: [] });
    await draw(<MajorUpdateComponent />);
    // Without this wait the button would be absent merely because the CMS had not been asked yet.
    await waitFor(() => expect(getEntries).toHaveBeenCalled());
    expect(screen.queryByTestId('btn-update')).toBeNull();
  });
});
