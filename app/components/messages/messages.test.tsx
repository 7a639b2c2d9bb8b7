import { fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { CardLoader, ContentLoader } from '../loading/ContentLoader';
import { InlineAlertComponent } from './InlineAlertComponent';

test('alerts are announced without interrupting', () => {
  render(<InlineAlertComponent type="unheard-of" message="Wrong code" />);
  expect(screen.getByLabelText('alert Wrong code')).toHaveProp('accessibilityLiveRegion', 'polite');
});

test('iOS, which knows no live regions, is told of each message once', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  announce.mockClear();
  const { rerender } = render(<InlineAlertComponent message="Wrong code" />);
  rerender(<InlineAlertComponent message="Wrong code" showCloseIcon />);
  rerender(<InlineAlertComponent message="Too late" />);
  expect(announce.mock.calls).toEqual([
    ['alert Wrong code', { queue: true }],
    ['alert Too late', { queue: true }],
  ]);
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
