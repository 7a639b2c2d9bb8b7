/*
 * Puts the outcome of the automatic store search to the customer as a question, and hands the
 * answer back to the callbacks of that search. `promptOf` turns the news into wording and one or
 * two buttons, and the component lays these out in a modal without knowing which outcome it shows.
 * Without news nothing is drawn.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { logEmbeddedErrorMessage } from '@/analytics';
import { hiddenFromReaders } from '@/components/accessibility';
import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { VynImage } from '@/components/pictures/VynImage';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { getDisplayDispositionType } from '@/utils/ordering/dispositions';

import type { News } from '../search/autoSearch';
import type { AutoSearch } from '../search/useAutoSearch';
import { selectOrderAddress } from '../selectors';
import { MARGIN, RADIUS } from './looks';

/**
 * `other` decides more than a second button: a prompt without it is drawn as bad news, with a
 * single button and the error picture.
 */
interface Prompt {
  heading: string;
  text: string;
  /** What the question is about: the store on offer, or the address of the order. */
  subject?: { label?: string; name?: string };
  main: [text: string, onPress: () => void];
  other?: [text: string, onPress: () => void];
}

/**
 * The order of the tests matters. A move is asked about first, whatever the ending; then come the
 * endings without a store, and only after those may `ending.store` be read.
 */
function promptOf({ ending, isMove }: News, search: AutoSearch, orderAddress?: string): Prompt {
  if (isMove) {
    // Without an address on the order there is no subject, and the box for it is left out.
    return {
      heading: translate('localisedMsg'),
      text: translate('showDifferenceInLocalized'),
      subject: orderAddress
        ? { label: translate('lastAddressMsg'), name: orderAddress }
        : undefined,
      main: [translate('updateLocationBtn'), search.updateLocation],
      other: [translate('usePreviousAddress'), search.hideModal],
    };
  }
  // Only 'allClosed' has a text of its own; any other ending without a store reads as none found.
  if (ending.kind !== 'store') {
    return {
      heading: translate('commonModalClosedMsg'),
      text: ending.kind === 'allClosed' ? translate('openStoreMsg') : translate('noStoreFound'),
      main: [translate('browseMenu'), search.giveUpOrder],
    };
  }
  // A store without a service counts as '', and so gets the takeaway text, like everything but
  // 'dine-in'.
  const { service = '', summary } = ending.store;
  // Browsing the menu calls `findVyn` here, whereas the same label on the prompt without a store
  // calls `giveUpOrder`.
  return {
    heading: `${getDisplayDispositionType(service, true)} ${translate('CommonOpenStoreHeading')}`,
    text:
      service === 'dine-in'
        ? translate('showNonlocalizedDineIn')
        : translate('showNonlocalizedTakeaway'),
    subject: { name: summary?.name },
    main: [translate('startOrderBtn'), search.startOrder],
    other: [translate('browseMenu'), search.findVyn],
  };
}

/** How the automatic search ends: a store on offer, a customer who has moved, or no store. */
export function CurrentLocationChangeModal(search: AutoSearch) {
  const { news, isBusy, hideModal } = search;
  const orderAddress = useSelector(selectOrderAddress);
  const prompt = news && promptOf(news, search, orderAddress);

  // Read with `?.` ahead of the early return, because the effect below has to be called on every
  // render, also when there is no prompt.
  const heading = prompt?.heading;
  // Depends on the text alone, so a render with the same heading, such as when `isBusy` changes,
  // logs nothing. Once the prompt has gone, the heading is undefined, and the same one logs again
  // when it returns.
  useEffect(() => {
    if (heading) logEmbeddedErrorMessage('home', heading);
  }, [heading]);
  if (!prompt) return null;

  const { text, subject, main, other } = prompt;
  const isBadNews = !other;
  // With a single button, the cancel slot gets the text and action of `main`, so both slots lead
  // to the same place. The subject is masked in session replays, as it may be the customer's
  // address.
  return (
    <ModalViewComponent
      isVisibleModal
      shouldCloseModal
      closeModal={hideModal}
      showSingleButton={isBadNews}
      submitText={main[0]}
      submitConfirmation={main[1]}
      disableSaveButton={isBusy}
      cancelText={(other ?? main)[0]}
      cancelConfirmation={(other ?? main)[1]}
      descriptionView={
        <View style={styles.sheet}>
          {!news.isMove && (
            <VynImage
              source={isBadNews ? Images.locationErrorIcon : Images.lastItem}
              isSvgImage
              {...hiddenFromReaders}
            />
          )}
          <Txt look="title" isCentred style={styles.heading}>
            {heading}
          </Txt>
          {subject && (
            <View style={styles.subject} {...replayPrivacy('fs-mask')}>
              {subject.label && (
                <Txt tone="grey" isCentred>
                  {subject.label}
                </Txt>
              )}
              <Txt look="heading" isCentred role="none">
                {subject.name}
              </Txt>
            </View>
          )}
          <Txt isCentred>{text}</Txt>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  sheet: { alignSelf: 'stretch', alignItems: 'center', gap: 12 },
  // It may begin with the name of an order type, which is in lower case.
  heading: { textTransform: 'uppercase' },
  subject: {
    alignSelf: 'stretch',
    gap: 4,
    padding: MARGIN,
    borderRadius: RADIUS,
    backgroundColor: colors.WARM_GRAY,
  },
});
