/*
 * Layout pieces for a settings page: a titled box, a line that pairs a label with a value, and a
 * pair of buttons that closes a form. They hold no state; what they show and call comes in through
 * their props, and they share one style sheet, so a change to `pair` or `half` moves more than one
 * of them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActionButton } from '@/components/buttons/ActionButton';
import { SectionHeading } from '@/components/page/SectionHeading';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

interface PanelProps {
  title: string;
  titleTestID?: string;
  /** Stands at the end of the title's line. */
  action?: ReactNode;
  children?: ReactNode;
}

/** One subject of the settings. */
export const Panel = ({ title, titleTestID, action, children }: PanelProps) => (
  <View style={styles.panel}>
    <View style={styles.head}>
      <View style={styles.half}>
        <SectionHeading title={title} testID={titleTestID} />
      </View>
      {action}
    </View>
    {children}
  </View>
);

/**
 * An empty value drops the whole row, so no label stands alone; a value of spaces would still be
 * drawn. The replay props go on the value, not on the label.
 */
export const ValueRow = ({ label, value }: { label: string; value: string }) =>
  value === '' ? null : (
    <View style={styles.pair}>
      <Txt look="detail" tone="grey" style={styles.label} testID="txt-personalInfoLabel">
        {label}
      </Txt>
      <Txt
        look="detail"
        style={styles.value}
        testID="txt-personalInfoValue"
        {...replayPrivacy('fs-mask')}
      >
        {value}
      </Txt>
    </View>
  );

interface ButtonsProps {
  onCancel: () => void;
  onSave: () => void;
  isSaveDisabled: boolean;
}

/**
 * Cancel stays pressable whatever `isSaveDisabled` says.
 */
export const FormButtons = ({ onCancel, onSave, isSaveDisabled }: ButtonsProps) => (
  <View style={[styles.pair, styles.buttons]}>
    <View style={styles.half}>
      <ActionButton text={translate('cancel')} onPress={onCancel} testID="cancel" />
    </View>
    <View style={styles.half}>
      <ActionButton
        text={translate('save')}
        onPress={onSave}
        isMain
        disabled={isSaveDisabled}
        testID="save"
      />
    </View>
  </View>
);

/**
 * With 312 points of width, `pair` loses 12 to the gap and splits the other 300 by 2 to 3: 120 for
 * the label, 180 for the value.
 */
const styles = StyleSheet.create({
  panel: {
    gap: 8,
    padding: 16,
    paddingTop: 8,
    borderRadius: 12,
    backgroundColor: colors.WARM_GRAY,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  pair: { flexDirection: 'row', gap: 12 },
  label: { flex: 2, minWidth: 0 },
  value: { flex: 3, minWidth: 0 },
  buttons: { marginTop: 16 },
  half: { flex: 1 },
});
