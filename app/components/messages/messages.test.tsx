/*
 * Tests how messages reach screen readers, how an inline alert is closed and how loading skeletons
 * are built. Announcements are observed through a spy on AccessibilityInfo, which sees the calls
 * that useAnnouncement finally leads to, so the tests cover the hook together with the components
 * that use it. The spy's calls are cleared before they are counted, since earlier tests may have
 * added some.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ContextType, ReactNode } from 'react';
import { AccessibilityInfo } from 'react-native';

import { CardLoader, ContentLoader } from '../loading/ContentLoader';
import { InlineAlertComponent } from './InlineAlertComponent';
import { LiveText } from './LiveText';
import { PassingToast } from './PassingToast';
import { useAnnouncement } from './useAnnouncement';

test('alerts are announced without interrupting', () => {
  // An unknown type has no ground and no icon, but its message is announced all the same.
  render(<InlineAlertComponent type="unheard-of" message="Wrong code" />);
  expect(screen.getByLabelText('alert Wrong code')).toHaveProp('accessibilityLiveRegion', 'polite');
});

test('iOS, which knows no live regions, is told of each message once', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  announce.mockClear();
  const { rerender } = render(<InlineAlertComponent message="Wrong code" />);
  // Only the button changes; the text stays the same, so the hook's effect does not run again.
  rerender(<InlineAlertComponent message="Wrong code" showCloseIcon />);
  rerender(<InlineAlertComponent message="Too late" />);
  expect(announce.mock.calls).toEqual([
    ['alert Wrong code', { queue: true }],
    ['alert Too late', { queue: true }],
  ]);
});

describe('on an iPhone', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  const said = () => announce.mock.calls.map(([words]) => words);
  beforeEach(() => announce.mockClear());

  test('a page that is covered stays silent, and says its news on the return', () => {
    const returns = new Set<() => void>();
    // Reports itself as covered throughout; the focus listeners it collects are run by hand.
    const page = {
      isFocused: () => false,
      addListener: (_: string, run: () => void) => {
        returns.add(run);
        return () => returns.delete(run);
      },
    } as unknown as ContextType<typeof NavigationContext>;
    const onPage = (text: string) => (
      <NavigationContext value={page}>
        <LiveText>{text}</LiveText>
      </NavigationContext>
    );
    const { rerender } = render(onPage('We have your order'));
    // The new text removes the listener of the old one, so only the latest news waits for the
    // return.
    rerender(onPage('Your food is ready'));
    expect(said()).toEqual([]);
    // Each listener removes itself as it runs, so the second visit finds none left.
    for (let visits = 0; visits < 2; visits++) act(() => returns.forEach((run) => run()));
    expect(said()).toEqual(['Your food is ready']);
  });

  test('a passing toast is said once, also if a sheet over its page soon says the same', () => {
    const toast = <PassingToast message="Offer added" onOver={jest.fn()} />;
    const onPageAnd = (sheet?: ReactNode) => (
      <>
        {toast}
        {sheet}
      </>
    );
    const { rerender, unmount } = render(onPageAnd());
    // The sheet's toast is another part saying the same text within two seconds, so it is dropped.
    rerender(onPageAnd(toast));
    expect(said()).toEqual(['Offer added']);
    // Unmounting the part that spoke deletes its entry, so the same words count as new right
    // afterwards.
    unmount();
    render(toast);
    expect(said()).toEqual(['Offer added', 'Offer added']);
  });

  test('a count is said when it changes, not when its page opens', () => {
    const Count = ({ count }: { count: number }) => {
      useAnnouncement(`Burger: ${count}`, { isNewsAtFirst: false });
      return null;
    };
    const { rerender } = render(<Count count={1} />);
    rerender(<Count count={2} />);
    // The first count comes back, yet it is said: only the first drawing is exempt, not its text.
    rerender(<Count count={1} />);
    expect(said()).toEqual(['Burger: 2', 'Burger: 1']);
  });
});

test('an alert is closed by its caller', () => {
  const hideAlert = jest.fn();
  const { rerender } = render(<InlineAlertComponent type="warning" hideAlert={hideAlert} />);
  expect(screen.queryByTestId('close-icon')).toBeNull();
  rerender(<InlineAlertComponent type="warning" hideAlert={hideAlert} showCloseIcon />);
  fireEvent.press(screen.getByTestId('close-icon'));
  expect(hideAlert).toHaveBeenCalledTimes(1);
});

test('skeletons have as many bars as asked for, three at least', () => {
  const bars = () => screen.queryAllByTestId('cl-rect-test-id', { includeHiddenElements: true });
  const { rerender } = render(<ContentLoader loaderCount={2} barCount={1} />);
  // Two loaders with the minimum of three bars each, although one was asked for: 2 × 3 = 6.
  expect(bars()).toHaveLength(6);
  rerender(<ContentLoader loaderCount={1} barCount={5} />);
  expect(bars()).toHaveLength(5);
});

test('skeleton cards can be told apart', () => {
  render(<CardLoader loaderCount={2} />);
  const cards = screen.getAllByTestId(/^ContentLoaderCard-/, { includeHiddenElements: true });
  expect(cards.map((card) => card.props.testID)).toEqual([
    'ContentLoaderCard-0',
    'ContentLoaderCard-1',
  ]);
});
