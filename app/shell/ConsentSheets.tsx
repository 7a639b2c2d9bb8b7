/*
 * Draws the two consent pages: a short question that answers for three categories at once, and a
 * page with a switch for each of them. Neither closes itself: they pass a decision to
 * `consentView.decide` or another view to `consentView.open`, and the view held there determines
 * which page is drawn. The switches change a local copy, which reaches `consentView` with the save
 * button; leaving by the close control drops it.
 */
import { useState } from 'react';
import { Platform, StyleSheet, Switch, Text, View } from 'react-native';

import { VynButton } from '@/components/buttons/VynButton';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { FUNCTIONAL, PERFORMANCE, TARGET } from '@/config/appConstants';
import { consentView, type ConsentChoices } from '@/platform/consent';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { ModalPage } from './ModalPage';
import { SheetModal } from './SheetModal';

/**
 * One answer for the three optional categories. Accepting and rejecting pass it on as it is, and
 * the preference centre lays earlier choices over it.
 */
const all = (isAllowed: boolean): ConsentChoices => ({
  [FUNCTIONAL]: isAllowed,
  [PERFORMANCE]: isAllowed,
  [TARGET]: isAllowed,
});

/**
 * `as const` keeps the ids as literal types, so that they can index the choices. `title` and
 * `text` are keys for `translate`.
 */
const categories = [
  { id: FUNCTIONAL, title: 'consentFunctional', text: 'consentFunctionalText' },
  { id: PERFORMANCE, title: 'consentPerformance', text: 'consentPerformanceText' },
  { id: TARGET, title: 'consentTargeting', text: 'consentTargetingText' },
] as const;

/**
 * The link below the buttons moves on to the categories without deciding anything.
 */
export function ConsentQuestion() {
  return (
    <SheetModal testID="consent">
      <View style={styles.sheet}>
        <Text style={[styles.title, fontFamily()]} accessibilityRole="header">
          {translate('consentTitle')}
        </Text>
        <Txt tone="grey">{translate('consentText')}</Txt>
        <Decisions />
        <TextLink
          text={translate('consentChoose')}
          look="label"
          isCentred
          onPress={() => consentView.open('centre')}
          testID="btn-consentChoose"
        />
      </View>
    </SheetModal>
  );
}

/** Refusing takes as many presses as agreeing. */
function Decisions() {
  // Equal `flex` gives both answers the same width. A refusal passes an explicit `false` for the
  // three categories, not an empty set of choices.
  return (
    <View style={styles.buttons}>
      <VynButton
        buttonText={translate('consentReject')}
        onPress={() => void consentView.decide(all(false))}
        customButtonStyles={[appStyles.whiteButton, styles.button]}
        textStyle={[styles.label, brandSansMedium()]}
        testID="btn-consentReject"
      />
      <VynButton
        buttonText={translate('consentAccept')}
        onPress={() => void consentView.decide(all(true))}
        customButtonStyles={[appStyles.blackButton, styles.button]}
        textStyle={[styles.label, appStyles.btnTextWhite, brandSansMedium()]}
        testID="btn-consentAccept"
      />
    </View>
  );
}

export function PreferenceCentre() {
  // Later entries win: if PERFORMANCE alone was chosen as true, its switch starts on and the other
  // two off. What has no choice yet starts as refused.
  const [choices, setChoices] = useState<ConsentChoices>({
    ...all(false),
    ...consentView.choices(),
  });
  // Looks at the decisions held by `consentView`, not at the switches, so moving a switch doesn't
  // change it. No entries means that the question is still open.
  const isAsked = Object.keys(consentView.choices()).length === 0;
  // Before a first decision, closing leads back to the question, so this page is no way around it.
  const close = () => consentView.open(isAsked ? 'banner' : 'closed');

  return (
    <ModalPage
      title={translate('consentCentreTitle')}
      onClose={close}
      testID="consent-centre"
      footer={
        <VynButton
          buttonText={translate('consentSave')}
          onPress={() => void consentView.decide(choices)}
          customButtonStyles={appStyles.blackButton}
          textStyle={[styles.label, appStyles.btnTextWhite, brandSansMedium()]}
          testID="btn-consentSave"
        />
      }
    >
      <CategoryRow title="consentNecessary" text="consentNecessaryText" isOn />
      {categories.map(({ id, title, text }) => (
        <CategoryRow
          key={id}
          title={title}
          text={text}
          isOn={choices[id]}
          onChange={(isOn) => setChoices({ ...choices, [id]: isOn })}
        />
      ))}
    </ModalPage>
  );
}

/** Browsers colour the thumb of a switch that is on apart, and draw it smaller than a finger. */
const inBrowsers = Platform.OS === 'web' && {
  activeThumbColor: colors.WHITE,
  style: { height: 28 },
};

interface CategoryRowProps {
  title: string;
  text: string;
  isOn: boolean;
  /** Missing for the category that the app needs to work: it has no switch. */
  onChange?: (isOn: boolean) => void;
}

/**
 * `onChange` decides the right-hand side: a switch with it, a fixed text without. Outside browsers
 * `inBrowsers` is false, and spreading that adds nothing.
 */
function CategoryRow({ title, text, isOn, onChange }: CategoryRowProps) {
  return (
    <View style={styles.row}>
      <View style={styles.rowTexts}>
        <Txt look="label" style={styles.rowTitle}>
          {translate(title)}
        </Txt>
        <Txt look="detail" tone="grey">
          {translate(text)}
        </Txt>
      </View>
      {onChange ? (
        <Switch
          value={isOn}
          onValueChange={onChange}
          trackColor={{ true: colors.RED, false: colors.INACTIVE_GRAY }}
          thumbColor={colors.WHITE}
          {...inBrowsers}
          accessibilityLabel={translate(title)}
        />
      ) : (
        <Txt look="label" tone="grey">
          {translate('consentAlways')}
        </Txt>
      )}
    </View>
  );
}

/**
 * `rowTexts` takes the width left beside the switch, so long texts wrap and don't push it out.
 */
const styles = StyleSheet.create({
  sheet: { gap: 12, padding: 24 },
  title: { flexShrink: 1, color: colors.BLACK, fontSize: 26, lineHeight: 32 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 12 },
  button: { flex: 1 },
  label: { color: colors.BLACK, fontSize: 15, lineHeight: 24, textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingBottom: 20,
    borderBottomWidth: 1,
    borderBottomColor: colors.LIGHT_GRAY,
  },
  rowTexts: { flex: 1, gap: 4 },
  rowTitle: { fontSize: 17, lineHeight: 24 },
});
