/*
 * Shows the quantity control in its plain form and in the form for a menu card. The controls that
 * have handlers share one state, so a press on one of them changes the number on its twin in the
 * other example too.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { VynQuantityModifier } from '../choices/VynQuantityModifier';
import { Example, Section } from './Section';

export function Quantities() {
  // Starts at 2, between the control without a quantity and the one whose quantity of 3 equals its
  // maximum of 3.
  const [quantity, setQuantity] = useState(2);
  return (
    <Section id="quantities" title="Quantities">
      <Example name="At its lowest, in between, at its limit, not to be ordered" style={styles.row}>
        <VynQuantityModifier productName="Cheeseburger" />
        <VynQuantityModifier quantity={quantity} onAdd={setQuantity} onRemove={setQuantity} />
        <VynQuantityModifier quantity={3} maxQuantity={3} />
        <VynQuantityModifier disabledAddToCart />
      </Example>
      <Example name="On a card of the menu">
        <View style={styles.row}>
          <VynQuantityModifier
            quantity={quantity}
            onAdd={setQuantity}
            onRemove={setQuantity}
            isFromPLP
            useNewDesign
          />
          <VynQuantityModifier isFromPLP useNewDesign />
        </View>
      </Example>
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 24 },
});
