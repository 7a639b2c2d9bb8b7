/*
 * Supplies the building blocks of the payment pages: buttons, a tender's picture, a row to choose
 * from and a field for digits. They hold no state: the parent passes in what is chosen, typed or
 * wrong and hears of changes through the callbacks. Props that a block does not use itself go on
 * to the control inside it.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { ErrorLine } from '@/components/inputs/ErrorLine';
import { VynTextInputMask } from '@/components/inputs/VynTextInputMask';
import { VynImage } from '@/components/pictures/VynImage';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { translate } from '@/utils/language/translation';

import type { pictureOf, RowLayout } from '../tenders/content';
import { looks } from './looks';

/**
 * The caller's props come last and win. A `style` given here replaces `looks.button` as a whole,
 * so its full width and zero margins have to be repeated if they are still wanted.
 */
export const WideButton = (props: ComponentProps<typeof ActionButton>) => (
  <ActionButton isMain style={looks.button} {...props} />
);

export const LinkButton = (props: ComponentProps<typeof TextLink>) => (
  <TextLink look="name" isCentred {...props} />
);

/**
 * Draws nothing without a source. The size is given twice, for bitmaps and for SVG, and screen
 * readers skip the picture because it adds nothing to the row's name.
 */
export function TenderPicture({ imageSource, isSvgImage }: ReturnType<typeof pictureOf>) {
  if (!imageSource) return null;
  return (
    <VynImage
      source={{ uri: cmsPictureUri(imageSource) }}
      isSvgImage={isSvgImage}
      width={28}
      height={28}
      svgWidth={28}
      svgHeight={28}
      style={styles.picture}
      resizeMode="contain"
      {...hiddenFromReaders}
    />
  );
}

interface RowProps {
  name: string;
  description?: string;
  picture?: ReactNode;
  layout?: RowLayout;
  isChosen: boolean;
  /**
   * Goes on to the touchable with the other press props, and also stops touches in the panel,
   * which lies outside the touchable.
   */
  disabled?: boolean;
  onPress: () => void;
  /** A control of its own at the row's end. */
  beside?: ReactNode;
  /** The panel of the chosen row. */
  children?: ReactNode;
  testID: string;
}

/**
 * `beside` and the panel are siblings of the touchable, so pressing them does not choose the row.
 * With 'only image' the name is not drawn and becomes the label for screen readers instead.
 * `children` are drawn whether or not the row is chosen, so the caller passes them for the chosen
 * row alone.
 */
export const ChoiceRow = ({
  name,
  description,
  picture,
  layout = 'text after image',
  isChosen,
  beside,
  children,
  ...press
}: RowProps) => (
  <View style={[looks.card, isChosen && styles.chosen]}>
    <View style={styles.line}>
      <TouchableOpacity
        accessibilityRole="radio"
        aria-checked={isChosen}
        aria-label={layout === 'only image' ? name : undefined}
        style={[looks.row, styles.choice]}
        {...press}
      >
        <View style={styles.ring}>{isChosen && <View style={styles.dot} />}</View>
        {(layout === 'text after image' || layout === 'only image') && picture}
        <View style={looks.fill}>
          {layout !== 'only image' && (
            <Txt look="name" testID="txt-paymentName">
              {name}
            </Txt>
          )}
          {Boolean(description) && (
            <Txt look="note" tone="grey">
              {description}
            </Txt>
          )}
        </View>
        {layout === 'image after text' && picture}
      </TouchableOpacity>
      {beside}
    </View>
    {children ? (
      <View
        style={styles.panel}
        testID="view-tenderPanel"
        pointerEvents={press.disabled ? 'none' : 'auto'}
      >
        {children}
      </View>
    ) : null}
  </View>
);

interface FieldProps extends ComponentProps<typeof VynTextInputMask> {
  /**
   * Serves as the placeholder while the field is empty and as the caption above it once there is a
   * value. The caption is hidden from screen readers.
   */
  name: string;
  /** The key of the error's text. */
  error?: string | false;
  beside?: ReactNode;
}

/** A field for digits, in the look of the forms' other fields. */
export const DigitsField = ({ name, error, beside, testID, ...input }: FieldProps) => (
  <View testID={testID}>
    <View style={styles.caption} {...hiddenFromReaders}>
      <Txt look="note" tone="grey">
        {input.value && name}
      </Txt>
    </View>
    <View style={[styles.line, styles.field, error ? styles.wrong : null]}>
      <VynTextInputMask
        placeHolderText={name}
        placeholderTextColor={error ? colors.RED_ORANGE : colors.LIGHT_GRAY_PLACEHOLDER}
        inputStyle={styles.input}
        returnKeyType="done"
        contextMenuHidden
        {...input}
      />
      {beside}
    </View>
    {error ? (
      <ErrorLine
        message={translate(error)}
        textStyle={styles.error}
        accessibilityLabel={`${translate('error')} ${translate(error)}`}
      />
    ) : null}
  </View>
);

/**
 * The ring is 18 wide with a border of 1, which leaves 16 inside: the dot of 10 has 3 around it.
 * `caption` keeps its height while empty, so the field does not jump at the first digit. `input`
 * drops its own bottom border because `field` draws the line under both the input and what stands
 * beside it.
 */
const styles = StyleSheet.create({
  picture: { width: 28, height: 28 },
  chosen: { borderColor: colors.BRAND_BLACK },
  line: { flexDirection: 'row', alignItems: 'center' },
  choice: { flex: 1, minHeight: 56, paddingHorizontal: 14, paddingVertical: 8 },
  ring: {
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 1,
    borderColor: colors.DARK_GRAY,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.BRAND_BLACK },
  panel: { paddingHorizontal: 14, paddingBottom: 14 },
  caption: { minHeight: 22, marginBottom: -8 },
  field: { borderBottomWidth: 1, borderBottomColor: colors.MEDIUM_DARK_GRAY },
  wrong: { borderBottomColor: colors.RED_ORANGE },
  input: { flex: 1, minWidth: 0, minHeight: 44, borderBottomWidth: 0 },
  error: { fontSize: 14 },
});
