/*
 * Renders the customization with a sold-out option already chosen, while the group's default is
 * hidden, and checks that pressing the option asks for quantity 0.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';

import { group, mealAfter, option, soldOut } from '../testing/meal';
import { PDPCustomization } from './PDPCustomization';

test('a choice that has run out can be taken back where a default that nobody sees returns', () => {
  const plain = option('plain', 0, { isDefault: true, isHidden: true });
  const groups = [group('bun', 1, 1, [plain, option('seeded')])];
  const onChange = jest.fn();
  renderInApp(
    <PDPCustomization
      accordionList={mealAfter([['bun', 'seeded', 1]], [], groups)}
      initialData={mealAfter([], [], groups)}
      productTitle="Burger"
      exclusions={soldOut('seeded')}
      onChange={onChange}
      setLimitToast={jest.fn()}
    />,
    { storesReducer: { store: { id: 'S' } } },
  );
  // The group starts closed, and its option rows exist only once it is open, so this press has to
  // come first.
  fireEvent.press(screen.getByTestId('touchable-bun'));
  fireEvent.press(screen.getByTestId('btn-itemModifierName'));
  // The component only reports the move; the mock changes no selection.
  expect(onChange).toHaveBeenCalledWith({ groupKey: 'bun', optionId: 'seeded', quantity: 0 });
});
