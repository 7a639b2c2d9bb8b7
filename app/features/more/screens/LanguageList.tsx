/*
 * Lists the languages of the current market as radio buttons and switches the app to the one
 * pressed. With food in the basket the press first opens a prompt, and the switch starts only when
 * that is confirmed. While a switch runs, all rows are disabled and the chosen one shows a
 * spinner. A failure is shown as text below the list.
 */
import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { stateForReaders } from '@/components/accessibility';
import { LiveText } from '@/components/messages/LiveText';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { CartClearancePrompt } from '@/features/orderType';
import { selectBasket } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate, useLanguage } from '@/utils/language/translation';

import { Touch } from '../components/parts';
import { shared } from '../styles';
import { type SwitchFailure, switchLanguage } from '../switchLanguage';

export default function LanguageList() {
  const dispatch = useDispatch();
  const languages = useTenant().basic.allowedLanguages;
  const inUse = useLanguage();
  // Reduced to a boolean, so the screen renders again only when the basket turns empty or
  // non-empty, not on every change to it.
  const hasFood = useSelector((state: RootState) =>
    Boolean(selectBasket(state)?.foodLines?.length),
  );
  // The language waiting for confirmation. Being set is what makes the prompt visible, so no
  // second flag is needed.
  const [asked, setAsked] = useState<string>();
  // The language being switched to. Until it is cleared no row can be pressed, which keeps two
  // switches from overlapping.
  const [coming, setComing] = useState<string>();
  const [failure, setFailure] = useState<SwitchFailure>();

  // Closes the prompt and removes an old failure before the switch begins. The result of
  // `switchLanguage` goes straight into the failure state, and an undefined result leaves the
  // message hidden.
  async function switchTo(language: string) {
    setAsked(undefined);
    setFailure(undefined);
    setComing(language);
    setFailure(await switchLanguage(dispatch, language));
    setComing(undefined);
  }

  return (
    <ScrollView style={shared.page} contentContainerStyle={shared.body}>
      <View role="radiogroup">
        {languages.map(({ key = '', value }) => (
          <Touch
            key={key}
            role="radio"
            {...stateForReaders({ checked: key === inUse })}
            style={shared.row}
            disabled={coming !== undefined}
            testID={`radio-${key}`}
            onPress={() => (hasFood ? setAsked(key) : void switchTo(key))}
          >
            <View style={styles.tick}>
              {key === inUse && <Icon source={Images.tickBlack} size={18} />}
            </View>
            <Txt look={key === inUse ? 'strong' : 'firm'} style={shared.grow}>
              {value}
            </Txt>
            {key === coming && (
              <ActivityIndicator color={colors.RED} aria-label={translate('loading')} />
            )}
          </Touch>
        ))}
      </View>
      {failure && (
        <LiveText look="firm" tone="red" testID="txt-languageFailure">
          {translate(failure)}
        </LiveText>
      )}
      <CartClearancePrompt
        isVisible={asked !== undefined}
        onDismiss={() => setAsked(undefined)}
        onContinue={() => asked && void switchTo(asked)}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ tick: { width: 24 } });
