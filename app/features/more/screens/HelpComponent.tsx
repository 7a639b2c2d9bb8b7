/*
 * Shows the help page of the CMS, with support, phone, question and experience blocks. The page is
 * requested on opening and read back from the store, then narrowed to the partner of the last
 * order or to the chain's own support. A skeleton stands in until the first answer, and a notice
 * with a retry appears if there is still no page after it. The phone number comes from the nearest
 * store when one is found.
 */
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Skeleton } from '@/components/loading/Skeleton';
import { PageNotice } from '@/components/messages/PageNotice';
import { Txt } from '@/components/texts/Txt';
import { helpPageRequest } from '@/content/helpPage';
import { currentState } from '@/domain/selectors';
import type { ScreenProps } from '@/routes/screen';
import { answerTo } from '@/store/answerTo';
import { selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import {
  ExperienceBlock,
  QuestionsBlock,
  SupportBlock,
  TalkBlock,
  useHelpOptions,
} from '../components/helpBlocks';
import { useClosingHeader } from '../components/parts';
import { phoneNumbersOf, retriveData } from '../rules/help';
import { shared } from '../styles';
import { useNearestStore } from './useNearestStore';

interface Params {
  disposition?: string;
  /** The chain's own support, whoever delivered the last order. */
  vyn?: boolean;
}

/**
 * Dispositions not listed here fall back to "support" in the header.
 */
const TITLES: Record<string, string | undefined> = {
  delivery: 'deliverySupport',
  pickup: 'pickUpSupport',
};

/**
 * Starts a request on mount, on a retry and whenever the payload, login or localisation changes.
 * The page itself arrives through the store, and the hook tracks only whether the current try has
 * been answered.
 */
function useHelpPage(loggedIn: boolean, localized: boolean) {
  const dispatch = useDispatch();
  const { contentPayload } = useHelpOptions();
  const page = useSelector((state: RootState) => state.helpReducer.helpResponse.Help?.fields);
  const [tries, setTries] = useState(0);
  // Holds the number of the answered try, not a flag. At first undefined differs from 0, so the
  // page is loading. A retry raises `tries` to 1 while this is still 0, which means loading again
  // without a separate reset.
  const [answered, setAnswered] = useState<number>();
  useEffect(() => {
    // Cleared by the cleanup, so an answer to an outdated request, or one after unmounting, sets
    // no state.
    let isLast = true;
    void answerTo(dispatch, helpPageRequest(contentPayload, { loggedIn, localized })).then(
      () => isLast && setAnswered(tries),
    );
    return () => {
      isLast = false;
    };
  }, [dispatch, contentPayload, loggedIn, localized, tries]);
  return { page, isLoading: answered !== tries, retry: () => setTries(tries + 1) };
}

export default function HelpComponent({ route }: ScreenProps<Params | undefined>) {
  const { disposition = '', vyn } = route.params ?? {};
  const options = useHelpOptions();
  const loggedIn = useSelector(selectIsLoggedIn);
  const localized = useSelector(selectIsLocalized);
  // Read once when the screen opens, so a later change in the store does not swap the support
  // block under the reader.
  const [partner] = useState(() => currentState().postOrderReducer.orderAccepted.deliveryPartners);
  const { page, isLoading, retry } = useHelpPage(loggedIn, localized);
  const store = useNearestStore(options.showNeedHelpNow || options.showNearVyn);
  const content = retriveData(page, partner, vyn);
  useClosingHeader(
    options.mainHeading ? content.title : translate(TITLES[disposition] ?? 'support'),
  );

  // A page already in the store is shown at once while the new request runs. The skeleton is for a
  // first visit only.
  if (!page && isLoading) {
    return (
      <View style={[shared.page, shared.body]}>
        {[40, 140, 140, 140].map((height, index) => (
          <Skeleton key={index} width="100%" height={height} />
        ))}
      </View>
    );
  }
  if (!page) {
    return (
      <PageNotice
        picture={Images.noInternetConnection}
        title={translate('pageNotLoadedHeader')}
        text={translate('pageNotLoadedDescription')}
        onRetry={retry}
      />
    );
  }

  // A found store decides alone: its first number is used, and if it has none the result is empty
  // rather than the number from the content.
  const phoneNumber = (store ? phoneNumbersOf(store)[0] : content.call.phoneNumber) ?? '';
  return (
    <ScrollView style={shared.page} contentContainerStyle={shared.body}>
      <Txt look="title" testID="txt-helpHeading">
        {content.heading}
      </Txt>
      <SupportBlock
        content={content}
        store={store}
        phoneNumber={phoneNumber}
        isDelivery={disposition === 'delivery'}
        isKnown={loggedIn || localized}
      />
      <TalkBlock content={content} phoneNumber={phoneNumber} />
      <QuestionsBlock content={content} />
      <ExperienceBlock content={content} />
    </ScrollView>
  );
}
