/*
 * Lists the ways to get help as rows: an explanation, the FAQ and, under two conditions, a chat.
 * The rows share their icon size and arrow. The explanation opens nothing itself; its press only
 * sends an event to the marketing platform.
 */
import { Linking, StyleSheet, View } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { useTenantValue } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { useFaq } from '../useFaq';
import type { BlockProps } from './blocks';
import { ChoiceRow } from './ChoiceRow';
import { MARGIN } from './looks';

/** Nothing happens on a phone that lacks the messenger. */
async function chat(number: string): Promise<void> {
  // Encoding matters for a number with a plus sign, which a query may read as a space: +12 becomes
  // %2B12.
  const url = `whatsapp://send?phone=${encodeURIComponent(number)}`;
  if (await Linking.canOpenURL(url)) await Linking.openURL(url);
}

export function NeedHelpSection({ brazeInstance, imageUrls }: BlockProps) {
  // The chat row needs both a tenant that does not hide it and a number. The number is a
  // translation with an empty default, so a language without one has no chat row.
  const hidesChat = useTenantValue('componentOptions.app.home.hideZAWhatsappRewards', false);
  const chatNumber = translate('whatsappSupportPhoneNumber', '');
  const openFaq = useFaq();
  const row = { iconSize: 28, arrowUrl: imageUrls.rightArrowIconUrl };

  function explain() {
    // The event has to be logged before the flush, which sends what is waiting at once and not
    // with the next batch.
    brazeInstance.logCustomEvent('trigger_how_it_works');
    brazeInstance.requestImmediateDataFlush();
  }

  // A failure of either Linking call ends in the empty catch of the chat row, so the page stays as
  // it is.
  return (
    <View style={styles.section}>
      <Txt look="heading">{translate('needHelp')}</Txt>
      <ChoiceRow
        {...row}
        icon={imageUrls.infoIconUrl}
        title={translate('howitworks')}
        subtitle={translate('howitworksdesc')}
        onPress={explain}
        testID="btn-rewardsHowItWorks"
      />
      <ChoiceRow
        {...row}
        icon={imageUrls.helpIconUrl}
        title={translate('faqs')}
        subtitle={translate('faqsdesc')}
        onPress={openFaq}
        testID="btn-rewardsFaq"
      />
      {!hidesChat && chatNumber !== '' && (
        <ChoiceRow
          {...row}
          icon={imageUrls.whatsAppIconUrl}
          title={translate('chatwithus')}
          subtitle={translate('chatwithusdesc')}
          onPress={() => void chat(chatNumber).catch(() => undefined)}
          testID="btn-rewardsChat"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 12, paddingHorizontal: MARGIN } });
