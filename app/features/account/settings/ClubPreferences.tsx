/*
 * Shows the communication preferences as tick boxes and saves them as a list of codes. What the
 * member ticks is held apart from the stored codes and laid over them, so the profile stays
 * untouched until a save. Both the save button and the leave link go through save, which sends the
 * complete list, logs it on success and sets the outcome that the alert shows.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { logEvent } from '@/analytics';
import { ActionButton } from '@/components/buttons/ActionButton';
import { CheckBoxComponent } from '@/components/choices/CheckBoxComponent';
import { useAttempt } from '@/components/hooks/useAttempt';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { marketingPreference } from '@/features/profile';
import { answerTo } from '@/store/answerTo';
import { selectMarket } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { Panel } from '../components/parts';
import { selectBasic } from '../selectors';

const MEMBERSHIP_LINE = 'Radozud Ivod (member since 2016)';

/**
 * Takes the same list that was sent, so a preference that is off is logged as false instead of
 * being left out. Codes other than these five are not logged.
 */
function logPreferences(codes: string[]): void {
  logEvent('updateCommunicationPreferences', {
    '%marketing_emails%': codes.includes('marketing-emails'),
    '%editor_customer_favourites%': codes.includes('editor-pick'),
    '%news_announcements%': codes.includes('vyn-news'),
    '%do_not_sell_info%': codes.includes('do-not-sell'),
    '%receive_sms%': codes.includes('receive-sms'),
  });
}

/** The preferences that the market offers, kept as codes in the profile. */
export function ClubPreferences() {
  const dispatch = useDispatch();
  const { tenantId, wardensClubEnabled } = useTenant();
  const { id = '', phone, marketingPreferences: stored = [] } = useSelector(selectBasic);
  const offered = useSelector(selectMarket).communicationPreferences ?? [];
  // An offer without fields or without a code is dropped, because the code serves as the key of
  // the row, of its tick and of what is saved.
  const rows = offered.flatMap(({ fields: { code, ...texts } = {} }) =>
    code ? [{ code, ...texts }] : [],
  );
  // Holds only the boxes that were touched. It starts empty, and not as a copy of the stored
  // codes, so untouched boxes keep following the profile when that is refreshed.
  const [ticks, setTicks] = useState<Record<string, boolean>>({});
  const { run, isRunning } = useAttempt();
  // The key of the text to show, which also decides the colour of the alert. Undefined means no
  // alert.
  const [outcome, setOutcome] = useState<string>();
  // An explicit false must win over the profile: with "vyn-news" stored and unticked here, the
  // first operand is false and not undefined, so the box stays empty.
  const isTicked = (code: string) => ticks[code] ?? stored.includes(code);

  // The codes come in as an argument and are not read from the ticks, since ticks set in the same
  // press are not visible until the next render.
  const save = (marketingPreferences: string[]) =>
    void run(async () => {
      const body = { marketingPreferences };
      const payload = { customerId: id, tenantId, phoneNumber: phone, body };
      // Clears the result of an earlier save, so it cannot be taken for the result of this one.
      setOutcome(undefined);
      const saved = await answerTo(dispatch, marketingPreference(payload));
      if (saved.ok) logPreferences(marketingPreferences);
      // Without a response a pop-up has already said that the outcome is unknown.
      if (saved.ok || saved.response)
        setOutcome(saved.ok ? 'preferencesSaved' : 'preferencesNotSaved');
    });

  // Unticks the rows on the screen and sends an empty list. Each row needs its own false here:
  // with the ticks merely emptied, the boxes would fall back on the stored codes.
  function leave() {
    setTicks(Object.fromEntries(rows.map(({ code }) => [code, false])));
    save([]);
  }

  return (
    <Panel
      title={translate('communicationPreferences')}
      action={
        wardensClubEnabled && (
          <TextLink text={translate('leaveText')} onPress={leave} disabled={isRunning} />
        )
      }
    >
      {wardensClubEnabled && (
        <Txt look="name" style={styles.membership}>
          {MEMBERSHIP_LINE}
        </Txt>
      )}
      {rows.map(({ code, value, subValue }) => (
        <CheckBoxComponent
          key={code}
          label={value}
          description={subValue}
          labelStyle={styles.label}
          itemBottom={4}
          selected={isTicked(code)}
          onPress={({ checked }) => {
            // The alert spoke of the list as it was saved, which no longer matches the boxes.
            setOutcome(undefined);
            setTicks((now) => ({ ...now, [code]: checked }));
          }}
        />
      ))}
      {outcome && (
        <InlineAlertComponent
          type={outcome === 'preferencesSaved' ? 'success' : 'error'}
          message={translate(outcome)}
        />
      )}
      {/* Without the rows a save would send none, and so untick them all. */}
      {rows.length > 0 && (
        <ActionButton
          text={translate('save')}
          onPress={() => save(rows.map(({ code }) => code).filter(isTicked))}
          isMain
          disabled={isRunning}
          testID="btn-savePreferences"
        />
      )}
    </Panel>
  );
}

const styles = StyleSheet.create({
  membership: { paddingBottom: 12, borderBottomWidth: 1, borderBottomColor: colors.INACTIVE_GRAY },
  label: { color: colors.BRAND_BLACK },
});
