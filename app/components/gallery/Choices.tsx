/*
 * Shows radio buttons, check boxes, dropdowns and a switch with sample data that can be operated
 * in place. The dropdowns and the switch are controlled: their callbacks store the choice in local
 * state, which returns to them as a prop. The radio group and the boxes get no callback here and
 * manage their marks without one.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';

import { CheckBoxComponent } from '../choices/CheckBoxComponent';
import { RadioButtonWrapper } from '../choices/RadioButtonWrapper';
import { SearchableDropdownComponent } from '../choices/SearchableDropdownComponent';
import { Switch } from '../choices/Switch';
import { Example, Section } from './Section';

/**
 * A function rather than a constant, because the radio group marks the choice inside the records
 * it receives. Each mounted gallery thus starts from fresh records, with the first option
 * selected.
 */
const deliveryOptions = () => [
  {
    id: 'hand',
    label: 'Hand it to me',
    description: 'The rider rings and waits at your door.',
    selected: true,
    showCheckbox: true,
    checkboxDesc: 'The rider takes cards and cash.',
  },
  { id: 'door', label: 'Leave it at my door' },
  { id: 'lobby', label: 'Leave it in the lobby', disabled: true },
];

export function Choices() {
  // Passing the function itself lets React call it once, on mount. Calling it in the body of the
  // component would build new records at each render and put the choice back to “Hand it to me”.
  const [options] = useState(deliveryOptions);
  return (
    <Section id="choices" title="Choices">
      <Example name="One of several, one not to be had, a box under the first">
        <RadioButtonWrapper options={options} isCheckboxEnabled />
      </Example>
      <Example name="Boxes: empty, ticked, disabled, with a link in its label">
        <CheckBoxComponent label="Make this my default address" labelStyle={styles.ink} />
        <CheckBoxComponent
          selected
          label="Save this address"
          description="You find it again under your account."
          source={Images.tickBox}
          labelStyle={styles.ink}
        />
        <CheckBoxComponent
          selected
          disabled
          label="Order updates by text"
          labelStyle={styles.ink}
        />
        <CheckBoxComponent
          isLabelTouchable={false}
          label={
            <>
              I have read the{' '}
              <Text accessibilityRole="link" style={styles.link}>
                terms of use
              </Text>
              .
            </>
          }
          labelStyle={styles.ink}
        />
      </Example>
      <Dropdowns />
      <Switches />
    </Section>
  );
}

/**
 * Plain strings come back from the dropdown as they are, which is why `setSuburb` can serve
 * directly as the selection callback.
 */
const suburbs = [
  'Balmain',
  'Bondi Beach',
  'Glebe',
  'Manly',
  'Newtown',
  'North Sydney',
  'Surry Hills',
];
/**
 * Records come back whole, so the callback picks out `title`. The entry with `isDisabled` is
 * listed but cannot be chosen.
 */
const slots = [
  { id: '1800', title: '18:00 – 18:15' },
  { id: '1815', title: '18:15 – 18:30 (full)', isDisabled: true },
  { id: '1830', title: '18:30 – 18:45' },
];

function Dropdowns() {
  // Starts equal to `dropdownTitleText`, which the dropdown takes as nothing chosen yet. Choosing
  // “Manly” makes the two differ, and the title moves to the caption above the row.
  const [suburb, setSuburb] = useState('Suburb');
  // Starts with a real entry, so this dropdown opens the gallery in its chosen state. The text
  // repeats the title of the third slot and should change with it.
  const [slot, setSlot] = useState('18:30 – 18:45');
  return (
    <Example name="Lists to choose from, with a search and without" style={styles.column}>
      <SearchableDropdownComponent
        dropdownList={suburbs}
        dropdownTitleText="Suburb"
        selectedText={suburb}
        enableSearch
        onDropdownSelection={setSuburb}
      />
      <SearchableDropdownComponent
        dropdownList={slots}
        dropdownTitleText="Time"
        selectedText={slot}
        onDropdownSelection={({ title }) => setSlot(title)}
        whiteMode
      />
    </Example>
  );
}

function Switches() {
  // 1 stands for on and 2 for off, the same numbers that `onSelectSwitch` reports. Without storing
  // them here, the switch would not move when pressed.
  const [mode, setMode] = useState(1);
  return (
    <Example name="On or off">
      <View style={styles.switch}>
        <Switch
          selectionMode={mode}
          toogleTextOn="On"
          toogleTextOff="Off"
          onSelectSwitch={setMode}
        />
      </View>
    </Example>
  );
}

const styles = StyleSheet.create({
  column: { gap: 16 },
  ink: { color: colors.BRAND_BLACK },
  link: { textDecorationLine: 'underline' },
  switch: { width: 120 },
});
