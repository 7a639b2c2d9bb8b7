/*
 * Runs the options sections with real selection rules and checks what a screen reader is given:
 * the label of a fold, the checked state of the cards and the announcement when one choice
 * replaces another.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo } from 'react-native';

import { renderInApp } from '@/components/testing/renderInApp';

import { changeSelection, quantityAfterPress } from '../rules/choices';
import { mealAfter } from '../testing/meal';
import { ProductCustomizationAccordion } from './ProductCustomizationAccordion';

/**
 * Serves both as the starting selection and as the defaults that changeSelection is given.
 */
const asItComes = mealAfter([]);

function Options() {
  const [groups, setGroups] = useState(asItComes);
  return (
    <ProductCustomizationAccordion
      accordionList={groups}
      exclusions={[]}
      onPress={(group, option) => {
        // Where the rules allow no change the result is undefined, and the present quantity is
        // then sent again.
        const quantity = quantityAfterPress(group, option) ?? option.quantity;
        const move = { groupKey: group.key, optionId: option.id, quantity };
        setGroups(changeSelection(groups, move, asItComes));
      }}
    />
  );
}

test('who cannot see the options learns what is chosen, and what a choice replaces', () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  renderInApp(<Options />, { country: 'in' });
  screen.getByLabelText('side, fries, expanded');
  expect(screen.getByRole('radio', { name: 'fries' })).toBeChecked();

  fireEvent.press(screen.getByRole('radio', { name: /^salad/ }));
  // The salad press alone must also clear fries, with a single announcement for the swap.
  expect(screen.getByRole('radio', { name: 'fries' })).not.toBeChecked();
  screen.getByLabelText(/^side, salad \(\+.+\), expanded$/);
  expect(announce).toHaveBeenCalledTimes(1);

  // Only the first section starts open, so the extras need a press before their cards exist.
  fireEvent.press(screen.getByTestId('touchable-extras'));
  screen.getByRole('checkbox', { name: /^cheese/ });
});
