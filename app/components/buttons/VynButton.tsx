import { type ReactNode, type Ref, useContext, useState } from 'react';
import {
  type AccessibilityState,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableHighlight,
  View,
  type ViewStyle,
} from 'react-native';
import { useSelector } from 'react-redux';

import { useIsRequestInFlight } from '@/api/requestTracker';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';

import { hiddenFromReaders, stateForReaders } from '../accessibility';
import type { PictureSource } from '../pictures/imageSource';
import { VynImage } from '../pictures/VynImage';
import { replayPrivacy } from '../sessionReplay';
import {
  disableButton,
  getDisableButtonStatus,
  isApiLoading,
  LoadingReducersContext,
} from './busyState';
import { type ButtonLooks, buttonStyleOf, greyText, labelStyleOf } from './buttonLooks';
import { GestureHighlight } from './touchables';

export interface VynButtonProps extends ButtonLooks {
  /** The label: a text, or an element. */
  buttonText?: ReactNode;
  /** Also called on a long press. */
  onPress?: () => void;
  disabled?: boolean;
  /** Depend on the screen's busy groups instead of on any request. */
  allowApiCheck?: boolean;
  /** Keep the normal look while disabled. */
  showBlackBackground?: boolean;
  activeOpacity?: number;
  /** The fill while pressed. */
  onSelectedColor?: string;
  /** Draw `imageSource` before the label: as a plain picture, as a vector picture, or both. */
  showImage?: boolean;
  svgImage?: boolean;
  imageSource?: PictureSource;
  svgImageStyle?: StyleProp<ViewStyle>;
  showRightImage?: boolean;
  rightImageSource?: PictureSource;
  svgRightImageStyle?: StyleProp<ViewStyle>;
  secondaryText?: string;
  secondaryTextStyle?: StyleProp<TextStyle>;
  accessible?: boolean;
  accessibilityLabel?: string;
  /** Not read: a button is always announced as one. */
  accessibilityRole?: string;
  accessibilityState?: AccessibilityState;
  importantForAccessibility?: 'auto' | 'yes' | 'no' | 'no-hide-descendants';
  testID?: string;
  fsClass?: string;
  inputref?: Ref<View>;
  /** For a button inside something that listens to gestures itself. */
  useFromGestureHandler?: boolean;
}

const doNothing = () => undefined;

/** An editor may have left out the text: an empty pill would say nothing. */
const isBlank = (
  { showImage, svgImage, showRightImage, secondaryText }: VynButtonProps,
  label?: string,
): boolean => label?.trim() === '' && !showImage && !svgImage && !showRightImage && !secondaryText;

/**
 * The app's push button. It turns grey and ignores presses while the app is busy. It grows with its text,
 * and without one it is not there.
 */
export function VynButton({ inputref, ...props }: VynButtonProps) {
  const { buttonText = '', onPress = doNothing, showBlackBackground = false } = props;
  const [isPressed, setPressed] = useState(false);
  const isDisabled = useIsDisabled(props);
  const atRest = buttonStyleOf(props, { isPressed: false, isGrey: false });
  const isGrey = disableButton(isDisabled, atRest, showBlackBackground);
  const label = textOf(buttonText);

  if (isBlank(props, label)) return null;

  // A highlight takes the place of the button's fill: a transparent one has to repeat it.
  const pressed = StyleSheet.flatten(buttonStyleOf(props, { isPressed: true, isGrey }));
  const Touchable = props.useFromGestureHandler ? GestureHighlight : TouchableHighlight;
  return (
    <Touchable
      ref={inputref}
      underlayColor={props.onSelectedColor || pressed.backgroundColor || colors.TRANSPARENT}
      activeOpacity={props.activeOpacity ?? 0.8}
      onPress={onPress}
      onLongPress={onPress}
      onShowUnderlay={() => setPressed(true)}
      onHideUnderlay={() => setPressed(false)}
      disabled={isDisabled}
      style={buttonStyleOf(props, { isPressed, isGrey })}
      accessible={props.accessible ?? true}
      accessibilityRole="button"
      accessibilityLabel={props.accessibilityLabel || label}
      importantForAccessibility={props.importantForAccessibility ?? 'yes'}
      testID={props.testID ?? 'btn-vyn'}
      {...stateForReaders(props.accessibilityState)}
    >
      <View style={styles.content}>
        <LeadingPictures {...props} />
        {label === undefined ? (
          buttonText
        ) : (
          <Text
            style={[styles.label, labelStyleOf(props, { isPressed, isGrey })]}
            {...replayPrivacy(props.fsClass ?? 'fs-unmask')}
          >
            {label}
          </Text>
        )}
        {props.secondaryText ? (
          <Text style={[props.secondaryTextStyle, isGrey && greyText]}>{props.secondaryText}</Text>
        ) : null}
        {props.showRightImage && (
          <VynImage
            source={props.rightImageSource}
            isSvgImage
            style={props.svgRightImageStyle}
            {...hiddenFromReaders}
          />
        )}
      </View>
    </Touchable>
  );
}

function LeadingPictures({ showImage, svgImage, imageSource, svgImageStyle }: VynButtonProps) {
  return (
    <>
      {showImage && (
        <VynImage
          source={imageSource}
          style={styles.picture}
          resizeMode="contain"
          accessibilityRole="none"
          {...hiddenFromReaders}
        />
      )}
      {svgImage && (
        <VynImage source={imageSource} isSvgImage style={svgImageStyle} {...hiddenFromReaders} />
      )}
    </>
  );
}

function useIsDisabled({ disabled = false, allowApiCheck = false }: VynButtonProps): boolean {
  const tenant = useTenant();
  const isRequestInFlight = useIsRequestInFlight();
  const groups = useContext(LoadingReducersContext);
  const areGroupsBusy = useSelector((state) => isApiLoading(state, groups));
  return getDisableButtonStatus(disabled, isRequestInFlight, tenant, allowApiCheck, areGroupsBusy);
}

const textOf = (label: ReactNode): string | undefined =>
  typeof label === 'string' || typeof label === 'number' ? String(label) : undefined;

const styles = StyleSheet.create({
  // Long labels break into lines instead of leaving the button.
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    flexShrink: 1,
    maxWidth: '100%',
  },
  label: { flexShrink: 1 },
  picture: { width: 24, height: 24, marginRight: 5 },
});
