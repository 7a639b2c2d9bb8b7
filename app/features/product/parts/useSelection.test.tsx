import { act } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';
import type { BasketModifierGroup } from '@/records/basket';

import { group, option, soldOut } from '../testing/meal';
import { RunOutNotice } from './useLimitToast';
import { useSelection } from './useSelection';

test('what has run out of an edited line is named in each size, but nothing that nobody sees', () => {
  const hidden = option('binder', 0, { isDefault: true, isHidden: true });
  const modgrps = [group('extras', 0, 3, [option('cheese'), option('egg'), hidden])];
  const modifiers = ['cheese', 'egg', 'binder'].map((id) => ({ id, quantity: 1, isAdded: true }));
  const inLine = [{ id: 'extras', modifiers }] as BasketModifierGroup[];
  let choices = {} as ReturnType<typeof useSelection>;
  function Page({ size }: { size: string }) {
    choices = useSelection({ id: size, modgrps }, size === 'regular' ? inLine : undefined, 0);
    return <RunOutNotice options={choices.ranOut} />;
  }
  const exclusionsResponse = soldOut('cheese', 'binder').map((one) => ({
    ...one,
    startDateInEpoch: 0,
    endDateInEpoch: 4e9,
  }));
  const { getByText, rerender } = renderInApp(<Page size="regular" />, {
    menuReducer: { exclusionsResponse },
  });
  getByText('cheese: currentlyUnavailable');
  act(choices.holdChoices);
  rerender(<Page size="large" />);
  getByText('cheese: currentlyUnavailable');
  expect(choices.selection[0].modifiers.map(({ quantity }) => quantity)).toEqual([0, 1, 0]);
});
