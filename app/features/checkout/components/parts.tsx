import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { useMask } from '@/components/inputs/useMask';
import { SectionHeading } from '@/components/page/SectionHeading';
import { TextLink } from '@/components/texts/TextLink';
import { setTableNumber } from '@/features/stores';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';

export const looks = StyleSheet.create({
  panel: { gap: 12, padding: 16, borderRadius: 12, backgroundColor: colors.WARM_GRAY },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1 },
  wide: { width: '100%' },
  underlined: { textDecorationLine: 'underline' },
  card: {
    padding: 12,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.DARKER_GRAY,
    backgroundColor: colors.WHITE,
  },
});

interface BlockProps {
  title: string;
  titleTestID: string;
  /** Stands at the end of the title's row. */
  action?: ReactNode;
  children: ReactNode;
}

/** One question of the checkout. */
export const Block = ({ title, titleTestID, action, children }: BlockProps) => (
  <View style={looks.panel}>
    <View style={[looks.row, styles.wraps]}>
      <View style={styles.title}>
        {title !== '' && <SectionHeading title={title} testID={titleTestID} />}
      </View>
      {action}
    </View>
    {children}
  </View>
);

/**
 * Taller to press than the texts beside it, without taking more room. It ends a row, or stands alone.
 */
export const BlockLink = (props: ComponentProps<typeof TextLink>) => (
  <TextLink style={[styles.link, !props.isCentred && styles.last]} {...props} />
);

type FieldProps = ComponentProps<typeof TextInputWithRightImageComponent>;

export interface EntryProps extends Omit<FieldProps, 'value' | 'onChangeText'> {
  label: string;
  value: string;
  onChangeText: (text: string) => void;
  /** Stands in the empty field, where the label would not say enough. */
  placeholder?: string;
  problem?: string;
  /** The format in which a number is shown. `onChangeText` gets only its digits. */
  mask?: string;
  isPhone?: boolean;
}

export const Entry = ({
  label,
  placeholder,
  value,
  onChangeText,
  problem = '',
  mask,
  isPhone,
  ...field
}: EntryProps) => (
  <TextInputWithRightImageComponent
    placeHolderText={(value === '' && placeholder) || label}
    accessibilityLabel={label}
    {...useMask({
      mask,
      isPhone,
      value,
      onChangeText: (_formatted, extracted) => onChangeText(extracted),
    })}
    errorFlag={problem !== ''}
    errorMessage={problem}
    keyboardType={mask ? 'number-pad' : undefined}
    fsClass="fs-mask"
    {...field}
  />
);

interface TableProps {
  label: string;
  mask: string;
  maxLength?: number;
  problemOf?: (tableNumber: string) => string;
}

/** The number stands with the order's context, where a table's code may have put it already. */
export function TableField({ problemOf, ...field }: TableProps) {
  const dispatch = useDispatch();
  const held = String(useSelector((state: RootState) => state.storesReducer.tableNumber) ?? '');
  return (
    <Entry
      {...field}
      value={held}
      onChangeText={(tableNumber) => dispatch(setTableNumber({ tableNumber }))}
      problem={problemOf?.(held)}
      showMandatory={problemOf !== undefined}
      testID="tableNumberInput"
    />
  );
}

const styles = StyleSheet.create({
  wraps: { flexWrap: 'wrap' },
  title: { flexGrow: 1, flexShrink: 1, flexBasis: 110 },
  link: { minWidth: 44, marginVertical: -10 },
  last: { justifyContent: 'flex-end' },
});
