/*
 * Renders the sheet with a full set of handlers and checks which of them each control runs. `open`
 * draws it with defaults that a test overrides, a press follows, and `called` reads the shared
 * mocks back as a list of names. The mocks live for the whole file, so they are cleared before
 * each test.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { renderInApp } from '../testing/renderInApp';
import { ModalViewComponent, type ModalViewProps } from './ModalViewComponent';

const calls = { cancel: jest.fn(), submit: jest.fn(), close: jest.fn() };
beforeEach(() => jest.clearAllMocks());

const open = (props: ModalViewProps) =>
  renderInApp(
    <ModalViewComponent
      isVisibleModal
      descriptionView={<Text>Remove the item?</Text>}
      submitText="Remove"
      cancelConfirmation={calls.cancel}
      submitConfirmation={calls.submit}
      closeModal={calls.close}
      {...props}
    />,
  );

/**
 * Names come in the order of `calls`, not of the presses, and a handler that ran twice is listed
 * once.
 */
const called = () =>
  Object.entries(calls).flatMap(([name, call]) => (call.mock.calls.length ? [name] : []));

test('asks with two buttons that answer for themselves', () => {
  open({});
  expect(screen.getByText('Remove the item?')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Cancel'));
  expect(called()).toEqual(['cancel']);
  fireEvent.press(screen.getByText('Remove'));
  expect(called()).toEqual(['cancel', 'submit']);
});

describe('the X', () => {
  // An explicit `undefined` overrides the default from `open`: without a cancel handler and a
  // Cancel button the X submits, but with the handler still there it cancels.
  test.each<[string, ModalViewProps, string[]]>([
    ['cancels a question', {}, ['cancel']],
    ['cancels where the caller says so', { closeModalAction: null }, ['cancel']],
    ['acknowledges', { showSingleButton: true, cancelText: 'OK' }, ['cancel']],
    ['is the only button', { showCancelButton: false, cancelConfirmation: undefined }, ['submit']],
    ['leaves a single action undone', { showCancelButton: false }, ['cancel']],
    ['does what its caller gave it to do', { shouldCloseModal: true }, ['close']],
    ['does nothing without it', { shouldCloseModal: true, closeModal: undefined }, []],
  ])('%s', (_, props, expected) => {
    open(props);
    fireEvent.press(screen.getByRole('button', { name: 'close' }));
    expect(called()).toEqual(expected);
  });
});

test('an acknowledgement has one button', () => {
  open({ showSingleButton: true, cancelText: 'Got it' });
  expect(screen.getByRole('button', { name: 'Got it' })).toBeOnTheScreen();
  expect(screen.queryByText('Remove')).toBeNull();
});

test('a submit button that waits for input takes no press', () => {
  open({ disableSaveButton: true, submitAccessibilityLabel: 'disabled' });
  // The two blanks surround the order name, which is left out here.
  fireEvent.press(screen.getByRole('button', { name: 'Remove  disabled' }));
  expect(called()).toEqual([]);
});
