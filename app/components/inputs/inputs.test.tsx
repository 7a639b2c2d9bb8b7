/*
 * Renders the text fields and checks what users, screen readers and callers notice: the text
 * shown, the values reported, the clear buttons and the errors. One table holds all the fields to
 * the same privacy class and empty value, and the groups after it treat one kind of field each.
 * Many tests rerender with other props to play the caller, since what a field shows after typing
 * depends on whether its caller passes a new `value`. `useCursor` is tested apart from any field,
 * by recording each drawing.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { type ComponentType, useState } from 'react';

import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';

import { TextInputWithRightImageComponent } from './TextInputWithRightImageComponent';
import { useCursor } from './useCursor';
import { VynInput } from './VynInput';
import { VyninputSecondary } from './VyninputSecondary';
import { VynTextInputMask } from './VynTextInputMask';
import VynTextInputWithImage from './VynTextInputWithImage';
import VynTextInputWithSecondaryImage from './VynTextInputWithSecondaryImage';

const cross = { imageSourceCrossIcon: Images.darkCancel, isSvgImage: true };
/**
 * A function and not a stored element, so that each use searches the current tree. It throws when
 * the field is missing.
 */
const field = () => screen.getByTestId('txt-textInput');
/**
 * Gives `null` when there is no clear button, which lets tests assert its absence.
 */
const clear = () => screen.queryByRole('button', { name: 'clearSearch' });

/**
 * The common shape through which the table below renders each component with nothing but `value`.
 * The casts are for components whose own props don't fit it, such as the address field with its
 * two required pictures.
 */
type AnyField = ComponentType<{ value?: string | null }>;

// `null` is passed on purpose: the input itself must get an empty text instead. The masked field
// is the one row that expects `fs-exclude` in place of `fs-mask`.
test.each<[string, AnyField, string]>([
  ['standard', VynInput, 'fs-mask'],
  ['search', VynTextInputWithImage as AnyField, 'fs-mask'],
  ['address', VynTextInputWithSecondaryImage as AnyField, 'fs-mask'],
  ['code', VyninputSecondary, 'fs-mask'],
  ['form', TextInputWithRightImageComponent, 'fs-mask'],
  ['masked', VynTextInputMask as AnyField, 'fs-exclude'],
])('the %s field keeps its text out of recordings and bears no value', (_, Member, fsClass) => {
  render(<Member value={null} />);
  const input = screen.getByDisplayValue('');
  expect(input.props).toMatchObject({ fsClass, value: '', autoCorrect: false });
});

describe('the standard field', () => {
  // The `value` is still "a" when "ab" shows, so the field displays typed text by itself. A new
  // `value` then replaces whatever was typed.
  test('shows what is typed until its caller says otherwise', () => {
    const onChangeText = jest.fn();
    const { rerender } = render(<VynInput value="a" onChangeText={onChangeText} />);
    fireEvent.changeText(field(), 'ab');
    expect(field()).toHaveDisplayValue('ab');
    rerender(<VynInput value="from the caller" onChangeText={onChangeText} />);
    expect(field()).toHaveDisplayValue('from the caller');
  });

  // With `updateValue` off, the typed "1x" is only reported. As the caller here never passes it
  // back, "1" stays.
  test('leaves the text to a caller that wants to decide', () => {
    const onChangeText = jest.fn();
    render(<VynInput value="1" onChangeText={onChangeText} updateValue={false} />);
    fireEvent.changeText(field(), '1x');
    expect(onChangeText).toHaveBeenCalledWith('1x');
    expect(field()).toHaveDisplayValue('1');
  });

  // An empty field has no cross, but a filled one has it even when disabled. The press only calls
  // `onCloseCrossIcon`; "a" remains because `value` has not changed.
  test('lets its caller clear it', () => {
    const onClear = jest.fn();
    const { rerender } = render(<VynInput {...cross} onCloseCrossIcon={onClear} />);
    expect(clear()).toBeNull();
    rerender(<VynInput value="a" isDisabled {...cross} onCloseCrossIcon={onClear} />);
    fireEvent.press(clear()!);
    expect(onClear).toHaveBeenCalledTimes(1);
    expect(field()).toHaveDisplayValue('a');
  });

  // No picture for the cross is given here, so a filled field must not offer a button that nobody
  // can see.
  test('has no clear icon for readers while it has none for eyes', () => {
    render(<VynInput value="a" />);
    expect(screen.queryByRole('button')).toBeNull();
  });

  test('turns red over any colour that its caller gave', () => {
    render(<VynInput value="a" errorFlag inputStyle={{ color: 'blue' }} />);
    expect(field()).toHaveStyle({ color: colors.RED_ORANGE });
  });
});

describe('the form field', () => {
  // While the field is empty its name appears only as the placeholder, with an asterisk. Once
  // filled, the name stands as a text of its own without the asterisk.
  test('carries its name into the filled field, and tells its error', () => {
    const { rerender } = render(<TextInputWithRightImageComponent placeHolderText="E-mail" />);
    expect(screen.getByPlaceholderText('E-mail*')).toBeOnTheScreen();
    expect(screen.queryByText('E-mail')).toBeNull();

    rerender(
      <TextInputWithRightImageComponent
        placeHolderText="E-mail"
        value="name@"
        errorFlag
        errorMessage="No such address"
      />,
    );
    expect(screen.getByText('E-mail')).toBeOnTheScreen();
    expect(screen.getByLabelText('error No such address')).toBeOnTheScreen();

    // The flag alone, without a message, must not leave an empty error for screen readers to
    // announce.
    rerender(<TextInputWithRightImageComponent placeHolderText="E-mail" value="" errorFlag />);
    expect(screen.queryByLabelText(/^error/)).toBeNull();
  });
});

test('a field takes the apostrophe that iPhones type as a straight one', () => {
  const change = jest.fn();
  render(<VynInput onChangeText={change} />);
  fireEvent.changeText(screen.getByTestId('txt-textInput'), 'O’Neil');
  expect(change).toHaveBeenCalledWith("O'Neil");
});

describe('the code field', () => {
  // The last column says whether the cross is expected. An error brings it to an empty field, but
  // a field that is not editable has none, even with both a text and an error.
  test.each([
    ['filled', { value: 'A' }, true],
    ['empty', { value: '' }, false],
    ['empty and wrong', { value: '', errorFlag: true, errorMessage: 'Which?' }, true],
    ['not editable', { value: 'A', editable: false, errorFlag: true }, false],
  ])('%s', (_, props, isClearable) => {
    render(<VyninputSecondary {...cross} {...props} />);
    expect(clear() !== null).toBe(isClearable);
  });

  test('shows a currency with room around it', () => {
    render(<VyninputSecondary value="5" currencySymbol="$" />);
    // By default the query trims texts and joins their spaces, which would hide the very spaces
    // under test. The identity normalizer keeps them.
    expect(screen.getByText(' $ ', { normalizer: (text) => text })).toBeOnTheScreen();
  });
});

describe('the search fields', () => {
  test('can be cleared while they are filled', () => {
    const onClear = jest.fn();
    const search = (value: string) => (
      <VynTextInputWithImage
        value={value}
        imageSource={Images.searchWhiteIcon}
        isSvgImage
        isAllowClearText
        onClearText={onClear}
      />
    );
    const { rerender } = render(search(''));
    expect(screen.queryByTestId('btn-clearText')).toBeNull();
    rerender(search('burger'));
    fireEvent.press(screen.getByTestId('btn-clearText'));
    expect(onClear).toHaveBeenCalledTimes(1);
  });

  // Every place is followed by a drawing without one. The hook starts at 0 and its effect clears
  // that; moving to 6 brings two more drawings, hence four entries.
  test('a place for the cursor holds for one drawing', () => {
    const places: unknown[] = [];
    const { result } = renderHook(() => {
      const [place, move] = useCursor({ start: 0 });
      places.push(place?.start);
      // Handing out only the mover lets the test call it through `result.current`.
      return move;
    });
    act(() => result.current({ start: 6 }));
    expect(places).toEqual([0, undefined, 6, undefined]);
  });
});

describe('the masked field', () => {
  // Plays a caller that stores the bare digits and not the formatted text, so each change passes
  // through the mask again on its way back. It starts with nine digits, which leaves one of the
  // ten slots free.
  function Phone({ onChange, isPhone }: { onChange?: jest.Mock; isPhone?: boolean }) {
    const [digits, setDigits] = useState('415555013');
    return (
      <VynTextInputMask
        mask="[000]-[000]-[0000]"
        isPhone={isPhone}
        value={digits}
        onChangeText={(formatted, extracted) => {
          onChange?.(formatted, extracted);
          setDigits(extracted);
        }}
      />
    );
  }

  test('shows digits in groups and reports both forms', () => {
    const onChange = jest.fn();
    render(<Phone onChange={onChange} />);
    const input = screen.getByDisplayValue('415-555-013');
    fireEvent.changeText(input, '415-555-0132');
    expect(onChange).toHaveBeenCalledWith('415-555-0132', '4155550132');
    // Eleven digits meet ten slots, so the final 9 is dropped.
    fireEvent.changeText(input, '415-555-01329');
    expect(input).toHaveDisplayValue('415-555-0132');
  });

  // The same mask with `isPhone` keeps the eleventh digit: "00141555501" fills the ten slots as
  // "001-415-5550" and the last 1 follows directly.
  test('drops no digit of a phone number', () => {
    render(<Phone isPhone />);
    const input = screen.getByDisplayValue('415-555-013');
    fireEvent.changeText(input, '0014155550');
    fireEvent.changeText(input, '001-415-55501');
    expect(input).toHaveDisplayValue('001-415-55501');
  });

  test('takes the digits of every keyboard, as other fields for numbers do', () => {
    const change = jest.fn();
    const { getByTestId } = render(
      <>
        <Phone onChange={change} />
        <VynInput value="" onChangeText={change} type="decimal-pad" testID="tip" />
        <VynInput value="" onChangeText={change} testID="street" />
      </>,
    );
    // Ten digits from several scripts, among them Arabic, Bengali, Thai, Devanagari and full-width
    // ones, which together read 4155550132.
    fireEvent.changeText(screen.getByDisplayValue('415-555-013'), '٤١٥۵۵৫๐१３٢');
    fireEvent.changeText(getByTestId('tip'), '१.५');
    fireEvent.changeText(getByTestId('street'), '१-२');
    // The three fields share one mock, so this also fixes the order of calls. The masked field
    // reports two forms, the others one; the street field has no numeric type and keeps its digits
    // as typed.
    expect(change.mock.calls).toEqual([['415-555-0132', '4155550132'], ['1.5'], ['१-२']]);
  });
});
