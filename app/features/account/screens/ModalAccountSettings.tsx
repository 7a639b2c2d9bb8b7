/*
 * Composes the settings page, on which the member's details and the anniversaries each appear as a
 * summary or as a form. `useSettings` owns the editing state and supplies both: `propsOf` feeds
 * the forms, and what remains of its result feeds the summaries. The tenant's options decide which
 * further sections exist. The page itself keeps only what concerns the view: the scroll position,
 * the birth date picker and the message shown as a toast.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useTimedMessage } from '@/components/hooks/useTimedMessage';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { Toast } from '@/components/messages/Toast';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { AnniversaryDetailsForm } from '../settings/AnniversaryDetailsForm';
import { BirthDatePicker } from '../settings/BirthDatePicker';
import { ClubPreferences } from '../settings/ClubPreferences';
import { CommunicationPreferences } from '../settings/CommunicationPreferences';
import { DeleteAccount } from '../settings/DeleteAccount';
import { PersonalInfoForm } from '../settings/PersonalInfoForm';
import { AccountSettingsView, AnniversaryComponent } from '../settings/summaries';
import { MESSAGE_MILLIS, type Settings, useSettings } from '../settings/useSettings';

/** How much of the first form stays in view above the anniversaries that a link leads to. */
const ABOVE_ANNIVERSARIES = 100;

function useSections() {
  const { app, web, accountSettings } = useTenant().componentOptions;
  const { showMarketingPreference, showEmailPreference, showNotificationPreference } =
    app.accountSettings;
  // The communication panel needs at least one of its three preferences, and it gives way
  // altogether when the preference center is set to show them.
  return {
    hasClub: app.accountSettings.showWardensClubMember,
    hasAnniversaries: accountSettings.anniversaryDetails?.showAnniversarySection,
    hasPanel:
      !web.accountPage.preferenceCenter?.showCommunicationPreferences &&
      (showMarketingPreference || showEmailPreference || showNotificationPreference),
  };
}

export function ModalAccountSettings(props: Settings) {
  const { editing, birthDate, propsOf, isSaved, isWarned, pickBirthDate, ...summary } =
    useSettings(props);
  const { hasClub, hasAnniversaries, hasPanel } = useSections();
  const [isPicking, setIsPicking] = useState(false);
  const [outcomeKey, say] = useTimedMessage(MESSAGE_MILLIS);
  // A message passed to `say` goes before the one about saving, which is shown only where the
  // communication panel exists.
  const toastKey = outcomeKey ?? (isSaved && hasPanel ? 'savedMessage' : undefined);

  const page = useRef<ScrollView>(null);
  const [anniversariesAt, setAnniversariesAt] = useState(0);
  // The position starts at 0 and is set by the form's layout, so 0 means that the form has not
  // been measured yet.
  const isMeasured = anniversariesAt > 0;
  const focus = editing?.focus;
  const isEditing = editing !== undefined;
  // Opening or closing the forms changes the page's content, so it starts again from the top. This
  // must stay before the next effect: when both run together, the later scroll to the
  // anniversaries has to win.
  useEffect(() => page.current?.scrollTo({ y: 0, animated: false }), [isEditing]);
  // A link can arrive before the form has been laid out, so the effect waits for the measurement.
  // With the section at 640 the page scrolls to 540.
  useEffect(() => {
    if (focus?.field !== 'anniversary' || !isMeasured) return;
    page.current?.scrollTo({ y: anniversariesAt - ABOVE_ANNIVERSARIES });
    // Once for each link, not whenever an error line above moves the section.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [focus, isMeasured]);

  // The two forms open independently: while only one is edited, the other section keeps its
  // summary. Club, communication and deletion are hidden during any editing. The picker and the
  // toasts stand outside the scroll view, so they do not move with the page.
  return (
    <SafeAreaView edges={['bottom']} style={styles.screen}>
      <ScrollView
        ref={page}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={styles.page}
      >
        {isWarned && (
          <InlineAlertComponent type="error" message={translate('exceededVerificationAttempts')} />
        )}
        {editing?.forms.details ? (
          <PersonalInfoForm
            {...propsOf('details')}
            birthDate={birthDate}
            showPicker={() => setIsPicking(true)}
            focus={focus}
          />
        ) : (
          <AccountSettingsView {...summary} />
        )}
        {!isEditing && hasClub && <ClubPreferences />}
        {hasAnniversaries &&
          (editing?.forms.anniversaries ? (
            <View
              style={styles.secondForm}
              onLayout={({ nativeEvent }) => setAnniversariesAt(nativeEvent.layout.y)}
            >
              <AnniversaryDetailsForm {...propsOf('anniversaries')} />
            </View>
          ) : (
            <AnniversaryComponent {...summary} />
          ))}
        {!isEditing && hasPanel && <CommunicationPreferences say={say} />}
        {!isEditing && <DeleteAccount />}
      </ScrollView>
      <View style={styles.toasts}>
        {toastKey && <Toast message={translate(toastKey)} shouldShowIcon={false} isLive />}
      </View>
      {isPicking && (
        <BirthDatePicker
          chosen={birthDate}
          onPick={pickBirthDate}
          onClose={() => setIsPicking(false)}
        />
      )}
    </SafeAreaView>
  );
}

/**
 * `toasts` covers the whole screen, so without `pointerEvents: 'none'` it would catch the touches
 * meant for the page below.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.WHITE },
  page: { gap: 16, padding: 20, paddingBottom: 40 },
  secondForm: { marginTop: 16 },
  toasts: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
