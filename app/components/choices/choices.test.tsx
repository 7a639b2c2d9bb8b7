/*
 * Renders the choice controls one at a time and drives them as a user would, by pressing and
 * typing, then compares what the callbacks received with what the screen shows. The two may
 * differ: a check box moves on by itself after a press, while the switch stays at the mode its
 * caller passes. A rerender stands for a parent that changes its props, so the order of rerenders
 * within a test matters.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { CheckBoxComponent } from './CheckBoxComponent';
import { DeliveryOptionsSubComponent } from './DeliveryOptionsSubComponent';
import { type RadioOption, RadioButtonWrapper } from './RadioButtonWrapper';
import { SearchableDropdownComponent } from './SearchableDropdownComponent';
import { Switch } from './Switch';

/**
 * Testing Library normally trims a label and joins runs of spaces before it compares. Returning
 * the label untouched makes each space count, so the doubled and trailing blanks in the expected
 * texts below are part of the check.
 */
const exactly = (text: string) => screen.getByLabelText(text, { normalizer: (label) => label });

describe('radio buttons', () => {
  // Builds new records on each call, because a press writes `selected` into them and a shared list
  // would carry one test's choice into the next.
  const options = (): RadioOption[] => [
    { id: 1, label: 'Hand it to me', selected: true, showCheckbox: true },
    { id: 2, label: 'Leave it at my door' },
    { id: 3, label: 'Lobby', disabled: true },
  ];

  test('mark the choice in the caller’s records and tell its name first', () => {
    const calls: unknown[] = [];
    const list = options();
    render(
      <RadioButtonWrapper
        options={list}
        setChoosenDeliveryOption={(label) => calls.push(label)}
        onPress={(option) => calls.push(option)}
      />,
    );
    // Test ids count from zero, so `radio-button-1` is the second option, the one with id 2.
    fireEvent.press(screen.getByTestId('radio-button-1'));
    // Both callbacks push into one array, which makes their order visible: the label comes first,
    // then the record itself.
    expect(calls).toEqual(['Leave it at my door', list[1]]);
    expect(list.map(({ selected }) => selected)).toEqual([false, true, false]);
    expect(screen.getByRole('radio', { checked: true })).toBe(screen.getByTestId('radio-button-1'));

    // The third option is disabled, so the two calls made by the earlier press must remain the
    // only ones.
    fireEvent.press(screen.getByTestId('radio-button-2'));
    expect(calls).toHaveLength(2);
  });

  test('leave records alone that the store holds', () => {
    const onPress = jest.fn();
    // Writing to a frozen object throws in strict code. The press must therefore get by without
    // changing the record and hand on a copy with `selected: true`.
    const list = options().map((option) => Object.freeze(option));
    render(<RadioButtonWrapper options={list} onPress={onPress} />);
    fireEvent.press(screen.getByTestId('radio-button-1'));
    expect(onPress).toHaveBeenCalledWith({ ...list[1], selected: true });
  });

  test('say their state to readers', () => {
    const { rerender } = render(<RadioButtonWrapper options={options()} />);
    expect(exactly('Hand it to me  , checked , required')).toBeOnTheScreen();
    expect(exactly('Lobby , not editabled , unchecked ')).toBeOnTheScreen();
    rerender(<RadioButtonWrapper options={options()} isOptional />);
    expect(exactly('Leave it at my door  , unchecked , Optional')).toBeOnTheScreen();
  });

  test('offer to pay on arrival only where the group allows it', () => {
    const { rerender } = render(<RadioButtonWrapper options={options()} />);
    expect(screen.queryByRole('checkbox')).toBeNull();
    // Of the three options only the first has `showCheckbox`, so allowing boxes for the group
    // yields one box, not three.
    rerender(<RadioButtonWrapper options={options()} isCheckboxEnabled />);
    expect(screen.getAllByRole('checkbox')).toHaveLength(1);
  });
});

describe('a check box', () => {
  // Reduces the mock's calls to the `checked` value in each first argument, so two presses on an
  // empty box would read `[true, false]`.
  const reports = (call: jest.Mock) => call.mock.calls.map(([{ checked }]) => checked);

  test('reports presses alone, and makes nothing of what its caller answers', () => {
    const onPress = jest.fn(() => 'dispatched');
    const { rerender } = render(<CheckBoxComponent selected label="Save" onPress={onPress} />);
    fireEvent.press(screen.getByRole('checkbox'));
    // The `selected` prop is still true here. The label nevertheless says unchecked, since the box
    // keeps its own state after a press and ignores the string that `onPress` returned.
    expect(exactly('Save , unchecked')).toBeOnTheScreen();
    rerender(<CheckBoxComponent selected={false} label="Save" onPress={onPress} />);
    rerender(<CheckBoxComponent selected label="Save" onPress={onPress} />);
    // The rerenders took the prop to false and back to true without a further call. Reporting such
    // changes could send a parent that stores the value round in circles.
    expect(reports(onPress)).toEqual([false]);
  });

  test('to pay on arrival is cleared from outside', () => {
    const onChange = jest.fn();
    const { rerender } = render(<DeliveryOptionsSubComponent onChange={onChange} />);
    fireEvent.press(screen.getByRole('checkbox'));
    // Clearing through the prop empties the box silently: `onChange` still holds just the `true`
    // from the press.
    rerender(<DeliveryOptionsSubComponent onChange={onChange} uncheckCheckbox />);
    expect(reports(onChange)).toEqual([true]);
    expect(screen.getByRole('checkbox')).not.toBeChecked();

    rerender(<DeliveryOptionsSubComponent onChange={onChange} disableCheckbox />);
    fireEvent.press(screen.getByRole('checkbox'));
    expect(reports(onChange)).toHaveLength(1);
  });
});

describe('a dropdown', () => {
  const open = () => fireEvent.press(screen.getByTestId('btn-showDropdownListPicker'));
  // Reads the rows in display order. The `queryAll` form gives an empty array instead of throwing
  // when no row is shown, which lets a closed list be compared with `[]`.
  const entries = () =>
    screen
      .queryAllByTestId('btn-renderDropdownListItem')
      .map((row) => row.props.accessibilityLabel);
  const search = (text: string) =>
    fireEvent.changeText(screen.getByTestId('txt-dropdownListPicker'), text);

  test('finds entries by any part of their text', () => {
    const onDropdownSelection = jest.fn();
    render(
      <SearchableDropdownComponent
        dropdownList={['Surry Hills', 'Manly', 'North Hill']}
        enableSearch
        onDropdownSelection={onDropdownSelection}
      />,
    );
    open();
    search('HILL');
    expect(entries()).toEqual(['Surry Hills', 'North Hill']);
    // A single space is searched for as it stands, not trimmed away: it occurs inside “Surry
    // Hills” and “North Hill” but not in “Manly”.
    search(' ');
    expect(entries()).toEqual(['Surry Hills', 'North Hill']);
    fireEvent.press(screen.getByText('North Hill'));
    expect(onDropdownSelection).toHaveBeenCalledWith('North Hill');
    expect(entries()).toEqual([]);
    // Opening the list again shows all three entries, so the earlier search text must not outlive
    // a choice.
    open();
    expect(entries()).toHaveLength(3);
  });

  test('bears records and missing values, also in a search', () => {
    const onDropdownSelection = jest.fn();
    const full = { title: '18:15', isDisabled: true };
    render(
      <SearchableDropdownComponent
        dropdownList={[{ title: '18:00' }, null, undefined, { title: null }, full]}
        enableSearch
        onDropdownSelection={onDropdownSelection}
      />,
    );
    open();
    // The search has to pass over null, undefined and a null title without failing. Of five
    // entries, the two whose titles contain “18” remain.
    search('18');
    expect(entries()).toEqual(['18:00', '18:15']);
    // A disabled entry is still found and listed, but pressing it must not select it.
    fireEvent.press(screen.getByText('18:15'));
    expect(onDropdownSelection).not.toHaveBeenCalled();
  });

  test('shows its title in the row until something is chosen', () => {
    // Takes the first host `Text` below each of the two test ids, the caption and the row, and
    // gives an empty string where there is none. The result is always the pair caption, row.
    const texts = () =>
      ['txt-selectPreference', 'btn-showDropdownListPicker']
        .map((id) => screen.getByTestId(id).findAll(({ type }) => (type as unknown) === 'Text'))
        .map(([text]) => text?.props.children ?? '');
    const { rerender } = render(
      <SearchableDropdownComponent dropdownTitleText="Time" selectedText="Time" />,
    );
    // A selected text equal to the title counts as nothing chosen, so the title stands in the row
    // and the caption stays empty.
    expect(texts()).toEqual(['', 'Time']);
    open();
    // Opening moves the title up into the caption and leaves the row free for a choice.
    expect(texts()).toEqual(['Time', '']);
    rerender(<SearchableDropdownComponent dropdownTitleText="Time" selectedText="18:00" />);
    expect(texts()).toEqual(['Time', '18:00']);
  });
});

test('a switch reports every press and shows only its caller’s mode', () => {
  const onSelectSwitch = jest.fn();
  render(<Switch toogleTextOn="On" toogleTextOff="Off" onSelectSwitch={onSelectSwitch} />);
  fireEvent.press(screen.getByTestId('btn-switchOFF'));
  fireEvent.press(screen.getByTestId('btn-switchON'));
  // “Off” reports 2 and “On” reports 1, even though “On” was already the mode shown. No
  // `selectionMode` is passed, so neither press moves the mark away from “On”.
  expect(onSelectSwitch.mock.calls).toEqual([[2], [1]]);
  expect(screen.getByRole('switch', { checked: true })).toHaveTextContent('On');
});
