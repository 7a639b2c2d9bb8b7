/*
 * Renders the address card for South Africa and checks what reaches onChangeAddress when the
 * customer edits a building's name.
 */
import { fireEvent } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';

import { barePlace } from '../rules/place';
import { AdditionalAddressComponent } from './AdditionalAddressComponent';

// The first name loses its apostrophe. The second, cut from 42 characters to 41, is still above
// the limit of 40 and must arrive whole.
test.each([
  ["Rose's Court", "Rose's Court 4", 'Roses Court 4'],
  ['The Old Railway Buildings, Commissioner St', 'The Old Railway Buildings, Commissioner S'],
])('the name of a building, %s, can be changed', async (flat, typed, kept = typed) => {
  const onChangeAddress = jest.fn();
  const place = { ...barePlace({ lat: -26.2, lng: 28 }, '48 Rissik Street'), flat };
  const { findByTestId } = renderInApp(
    <AdditionalAddressComponent {...{ place, onChangeAddress }} submit={jest.fn()} />,
    { country: 'za', storesReducer: {} },
  );
  fireEvent.changeText(await findByTestId('txt-additionalAddressFloor'), typed);
  expect(onChangeAddress).toHaveBeenCalledWith({ flat: kept });
});
