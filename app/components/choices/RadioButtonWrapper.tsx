import { Fragment, useState } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import type { CheckBoxReport } from './CheckBoxComponent';
import { DeliveryOptionsSubComponent } from './DeliveryOptionsSubComponent';
import { RadioButtonComponent } from './RadioButtonComponent';

/** An option. Fields that a caller adds come back with the choice. */
export interface RadioOption {
  id?: string | number;
  label?: string;
  description?: string;
  /** Written by the group on each choice. */
  selected?: boolean;
  disabled?: boolean;
  /** Offer to pay on arrival under this option. */
  showCheckbox?: boolean;
  checkboxDesc?: string;
}

interface Props<Option extends RadioOption> {
  options?: Option[];
  onPress?: (option: Option) => void;
  /** Told the option's label, before `onPress`. */
  setChoosenDeliveryOption?: (label: string) => void;
  onChecked?: (report: CheckBoxReport) => void;
  labelStyle?: StyleProp<TextStyle>;
  descLabelStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  isOptional?: boolean;
  innerCicleColor?: string;
  isCheckboxEnabled?: boolean;
  disableCheckbox?: boolean;
  uncheckCheckbox?: boolean;
}

const noStyle = {};

/** Frozen records, such as the store's, can't be changed: these get a changed copy. */
const mark = <Option extends RadioOption>(option: Option, selected: boolean): Option =>
  Object.isFrozen(option) ? { ...option, selected } : Object.assign(option, { selected });

/** A group of choices. It marks the choice in the caller's own records. */
export function RadioButtonWrapper<Option extends RadioOption>({
  options = [],
  onPress,
  setChoosenDeliveryOption,
  onChecked,
  labelStyle = noStyle,
  descLabelStyle = noStyle,
  containerStyle,
  disabled = false,
  isOptional = false,
  innerCicleColor = '',
  isCheckboxEnabled = false,
  disableCheckbox = false,
  uncheckCheckbox = false,
}: Props<Option>) {
  // A new list starts with the choice that its records name.
  const [choice, setChoice] = useState({ options, index: undefined as number | undefined });
  const chosen = choice.options === options ? choice.index : undefined;

  function choose(index: number) {
    setChoice({ options, index });
    options.forEach((option, position) => {
      const marked = mark(option, position === index);
      if (position !== index) return;
      setChoosenDeliveryOption?.(option.label ?? '');
      onPress?.(marked);
    });
  }

  return (
    <View accessibilityRole="radiogroup">
      {options.map((option, index) => (
        <Fragment key={option.id ?? index}>
          <RadioButtonComponent
            index={index}
            onPress={choose}
            label={option.label}
            descLabel={option.description}
            selected={chosen === undefined ? Boolean(option.selected) : index === chosen}
            disabled={disabled || Boolean(option.disabled)}
            isOptional={isOptional}
            accessibilityLabel={option.label}
            innerCicleColor={innerCicleColor}
            labelStyle={labelStyle}
            descLabelStyle={descLabelStyle}
            containerStyle={containerStyle}
            testID={`radio-button-${index}`}
          />
          {isCheckboxEnabled && option.showCheckbox && (
            <DeliveryOptionsSubComponent
              onChange={onChecked}
              checkboxDesc={option.checkboxDesc}
              disableCheckbox={disableCheckbox}
              uncheckCheckbox={uncheckCheckbox}
            />
          )}
        </Fragment>
      ))}
    </View>
  );
}
