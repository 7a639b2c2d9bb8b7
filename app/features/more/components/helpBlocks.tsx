/*
 * Builds the blocks of the help page from CMS content: help right now, a talk or message,
 * questions, and an experience. Tenant options switch nearly every heading, text and button
 * separately, so one set of components serves differing layouts. Touches lead to a phone call, a
 * web page, the store search or the contact screen.
 */
import { StyleSheet, View } from 'react-native';

import { SectionHeading } from '@/components/page/SectionHeading';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { openPickupSearch } from '@/features/orderType';
import type { StoreRecord } from '@/records/store';
import { stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { callPhone } from '@/utils/device/callPhone';
import { translate } from '@/utils/language/translation';

import { openWebPage } from '../links';
import { iconOf, imageOf } from '../rules/content';
import { type HelpContent, nearestStoreAddress, phoneNumbersOf } from '../rules/help';
import { shared } from '../styles';
import { Pill } from './parts';

/**
 * Read by three of the blocks; a tenant's choices thus come from one place.
 */
export const useHelpOptions = () => useTenant().componentOptions.app.help;

/**
 * A missing text becomes an empty title, so the heading is still drawn.
 */
const Heading = ({ text = '', testID }: { text?: string; testID?: string }) => (
  <SectionHeading title={text} testID={testID} />
);

/**
 * Draws nothing for a missing or empty text, which lets callers pass optional content without a
 * check of their own.
 */
const Paragraph = ({ text, testID }: { text?: string; testID: string }) =>
  text ? (
    <Txt look="firm" tone="grey" testID={testID}>
      {text}
    </Txt>
  ) : null;

/**
 * The phone number is chosen by the caller. Only the restaurant button looks up a number itself,
 * from the store.
 */
interface SupportProps {
  content: HelpContent;
  store?: StoreRecord;
  phoneNumber: string;
  isDelivery: boolean;
  /** Signed in, or with a store chosen. */
  isKnown: boolean;
}

/** Who helps right now: the courier, or a store. */
export function SupportBlock({ content, store, phoneNumber, isDelivery, isKnown }: SupportProps) {
  const show = useHelpOptions();
  const iconUrl = imageOf(content.call);
  // Three cases: a known member with a named store sees its name, a known member without one reads
  // that none is near, and anyone else is invited to find the closest.
  const storeLine = isKnown
    ? (store?.name?.[0]?.value ?? translate('noNearestVYN'))
    : translate('findClosestLocation');
  // The store's name and address hint at where the member is, so this view carries a privacy mark
  // for session replay. The delivery text comes from the content and needs none.
  const message = isDelivery ? (
    <Paragraph text={content.subHeadingText} testID="txt-deliverySupportMessage" />
  ) : (
    <View {...replayPrivacy('fs-mask')}>
      <Txt look="firm" testID="txt-helpStore">
        {storeLine}
      </Txt>
      <Paragraph text={nearestStoreAddress(store)} testID="txt-helpStoreAddress" />
    </View>
  );
  // The message depends on the two headings: with both switched off, it and the rule above it are
  // left out. The store button shows the number itself for a delivery and a general name
  // otherwise. The restaurant button calls the last of the store's numbers when isKnown is true,
  // and otherwise opens the pickup search without the phone icon. A store without numbers gives
  // callPhone undefined.
  return (
    <View style={shared.block}>
      {show.showNeedHelpNow && <Heading text={content.shortText} testID="txt-helpSubHeading" />}
      {show.showNearVyn && <Heading text={content.nearVYN} testID="txt-helpSubHeading" />}
      {(show.showNeedHelpNow || show.showNearVyn) && (
        <>
          <View style={shared.rule} />
          {message}
        </>
      )}
      {show.showCallVynStore && (
        <Pill
          text={`${translate('call')} ${isDelivery ? phoneNumber : translate('vynStore')}`}
          iconUrl={iconUrl}
          onPress={() => callPhone(phoneNumber)}
          testID="btn-callVynStore"
        />
      )}
      {show.showCallRestaurant && (
        <Pill
          text={translate(isKnown ? 'Call Restaurant' : 'findVyn')}
          iconUrl={isKnown ? iconUrl : undefined}
          onPress={() => (isKnown ? callPhone(phoneNumbersOf(store).at(-1)) : openPickupSearch())}
          testID="btn-callRestaurant"
        />
      )}
    </View>
  );
}

/**
 * Takes its texts from two pieces of content, getBack and talk, each with its own switch. Both
 * headings share one testID, so a test can tell them apart only by text. The message button opens
 * a web page; the other one dials the number given by the caller.
 */
export function TalkBlock({
  content: { talk, getBack, messageLink, call },
  phoneNumber,
}: Pick<SupportProps, 'content' | 'phoneNumber'>) {
  const show = useHelpOptions();
  return (
    <View style={shared.block}>
      {show.showGetBackToMe && <Heading text={getBack.headline} testID="txt-getBackToMe" />}
      {show.showNeedToTalk && <Heading text={talk.title} testID="txt-getBackToMe" />}
      <View style={shared.rule} />
      {show.showDropUsText && <Paragraph text={getBack.subHeadline} testID="txt-dropUsText" />}
      {show.showCallUsText && <Paragraph text={talk.description} testID="txt-callUsText" />}
      {show.showSendUsMsg && (
        <Pill
          text={messageLink.linkText}
          iconUrl={iconOf(messageLink)}
          onPress={() => openWebPage(messageLink)}
          testID="btn-sendUsAMsg"
        />
      )}
      {show.showCallText && (
        <Pill
          text={getBack.buttonText}
          iconUrl={imageOf(call)}
          onPress={() => callPhone(phoneNumber)}
          testID="btn-callPhoneNumber"
        />
      )}
    </View>
  );
}

function onPressContactUs({ contact: { externalurl, linkText }, faq }: HelpContent) {
  // An address in the content takes precedence over the app's own contact screen.
  if (externalurl) {
    const params = {
      externalurl,
      title: linkText,
      hideheader: false,
      redirectRoute: tabNavigation.Home,
    };
    navigation.navigate(stackNavigation.WebGenericComponent, params);
  } else {
    // Positions matter here: the second content entry becomes data and the third faqData, so
    // reordering them in the CMS changes what the screen receives. Without any content both are
    // undefined. Unlike navigate, push adds a new screen even if one of this name is already open.
    navigation.push(stackNavigation.ContactUs, {
      data: faq.content?.[1],
      faqData: faq.content?.[2],
    });
  }
}

export function QuestionsBlock({ content }: { content: HelpContent }) {
  const show = useHelpOptions();
  const { faq, contact, faqLink } = content;
  // Contact and FAQ switches show the same title and description, differing only in testID, so
  // turning on both of a pair repeats the text. Topics act as React keys and must be unique; each
  // opens the FAQ link with the topic passed along. The last button also needs a link text, as it
  // would otherwise appear blank.
  return (
    <View style={shared.block}>
      {show.showContactText && <Heading text={faq.title} testID="txt-contactTitle" />}
      {show.showFqaText && <Heading text={faq.title} testID="txt-faqTitle" />}
      {(show.showContactText || show.showFqaText) && <View style={shared.rule} />}
      {show.showcontactDesc && <Paragraph text={faq.description} testID="txt-contactDesc" />}
      {show.showFaqDes && <Paragraph text={faq.description} testID="txt-faqDes" />}
      {show.showContactButtonText && (
        <Pill
          text={contact.linkText}
          iconUrl={iconOf(contact)}
          onPress={() => onPressContactUs(content)}
          testID="btn-contact"
        />
      )}
      <View style={styles.topics}>
        {contact.topics?.map((topic) => (
          <Pill
            key={topic}
            text={topic}
            style={styles.topic}
            onPress={() => openWebPage(faqLink, topic)}
            testID="btn-faqTopics"
          />
        ))}
      </View>
      {show.showViewAllButtonText && Boolean(faqLink.linkText) && (
        <Pill
          text={faqLink.linkText}
          onPress={() => openWebPage(faqLink)}
          testID="btn-viewAllFaqs"
        />
      )}
    </View>
  );
}

/**
 * All three texts must be filled before the block appears, the description included, although only
 * the title and the button text are drawn.
 */
export const ExperienceBlock = ({ content: { experience } }: { content: HelpContent }) =>
  experience.title && experience.buttonText && experience.description ? (
    <View style={shared.block}>
      <Heading text={experience.title} />
      <Pill text={experience.buttonText} />
    </View>
  ) : null;

/**
 * Topics wrap onto further rows, since their number and length come from the content.
 */
const styles = StyleSheet.create({
  topics: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  topic: { borderWidth: 0, backgroundColor: colors.WARM_GRAY },
});
