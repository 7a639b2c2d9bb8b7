/*
 * Sells a gift card for another person. On mount it asks for the CMS page that supplies the texts,
 * picture and amounts, and also looks for the outcome of an earlier purchase. Paying and looking
 * both end in the one outcome state, which decides what is shown: an inline error, a warning with
 * two ways on, or a closing message. The form lives here and not in PurchaseForm, so that closing
 * the message can compare it with the gift that was bought.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { useAttempt } from '@/components/hooks/useAttempt';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { SectionHeading } from '@/components/page/SectionHeading';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { Images } from '@/theme/images';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { translate } from '@/utils/language/translation';

import { getContentGiftCardCall } from '../actions';
import { looks } from '../components/looks';
import { LinkButton, WideButton } from '../components/parts';
import {
  buyGiftCard,
  forgetPurchase,
  forgetPurchases,
  lookForPurchase,
  type PurchaseOutcome,
} from '../giftCards/purchase';
import { PurchaseForm } from '../giftCards/PurchaseForm';
import { emptyPurchase, type Gift, isSameGift } from '../rules/purchase';
import { Waiting } from '../section/frame';
import { send } from '../stateAccess';
import type { CmsFile } from '../tenders/content';

/**
 * One shape for the different modules of the page, so every field is optional. The position in the
 * body tells which fields are read.
 */
interface Module {
  headline?: string;
  subHeadline?: string;
  mobileImage?: { fields?: { file?: CmsFile } };
  listText?: string[];
  shortText?: string;
  longText?: string;
}
type Page = { fields: { title?: string; body?: { fields?: Module }[] } };

/**
 * Used on mount and again by the retry button. The page's modules and pictures are linked entries,
 * and include asks the CMS to resolve links up to five levels deep.
 */
const load = () =>
  send(
    getContentGiftCardCall({
      object: getContentFulObject(),
      contentFull: { content_type: 'staticLandingPage', include: '5' },
    }),
  );

/** Closing every page uncovers the first one of the tab that this page was opened from. */
const leave = () => navigation.closeAllPages();

/** The form may hold another gift by now. */
function NameOfGift({ RecipientEmail: recipient, GiftCardAmount }: Gift) {
  // An icon of "₹" and an amount of 500 give "₹500".
  const amount = `${useTenant().rupeeIcon}${GiftCardAmount}`;
  return (
    <Txt look="name" isCentred isPersonal>
      {translate('giftPurchaseOf', { amount, recipient })}
    </Txt>
  );
}

const SuccessModal = ({
  isBought,
  gift,
  onRequestClose,
}: {
  /**
   * Chooses the picture, the texts and the button label together. The gift is optional, and
   * without it the message simply leaves out the line with amount and recipient.
   */
  isBought: boolean;
  gift?: Gift;
  onRequestClose: () => void;
}) => (
  <ModalViewComponent
    isVisibleModal
    showSingleButton
    cancelText={translate(isBought ? 'buyGiftCard' : 'retry')}
    cancelConfirmation={onRequestClose}
    descriptionView={
      <View style={styles.result}>
        <VynImage
          source={isBought ? Images.giftCardBuy : Images.errGift}
          isSvgImage
          {...hiddenFromReaders}
        />
        <SectionHeading title={translate(isBought ? 'congratulation' : 'giftErrTitle')} />
        {gift && <NameOfGift {...gift} />}
        <Txt look="name" isCentred>
          {translate(isBought ? 'giftCardPurchageMsg' : 'giftPurchaseErr')}
        </Txt>
      </View>
    }
  />
);

/** Buying a gift card for somebody else. */
export function GiftCardsComponent() {
  const { response, error, isLoading } = useSelector((state: RootState) => state.giftCardReducer);
  const [outcome, setOutcome] = useState<PurchaseOutcome>();
  // Kept in step by closeMessage with the purchases counter below, which serves as the form's key.
  const [form, setForm] = useState(emptyPurchase);
  const [purchases, setPurchases] = useState(0);
  // Narrower than isRunning, which is also true while an earlier purchase is being looked for.
  // Only a payment shows the waiting sign under the form.
  const [isPaying, setPaying] = useState(false);
  const { run, isRunning } = useAttempt();
  const look = () => run(async () => setOutcome(await lookForPurchase()));
  // The effect below runs once, so it calls look through an effect event and needs no dependency
  // on it.
  const lookAtFirst = useEffectEvent(look);
  useEffect(() => {
    load();
    void lookAtFirst();
  }, []);

  const pages = response.giftCardResp?.items as Page[] | undefined;
  // The title is compared in lower case, so "GiftCard" matches too. A matching page without a body
  // counts as not loaded.
  const body = pages?.find(({ fields }) => fields.title?.toLowerCase() === 'giftcard')?.fields.body;
  // On the first render the request has not been sent yet, so isLoading alone would let the retry
  // notice flash up. Having neither an error nor pages therefore also means waiting. A body that
  // is already there is shown whatever the state of a later request.
  if (!body && (isLoading || !(error || pages))) return <Waiting />;
  if (!body)
    return (
      <RetryNotice
        text={translate('giftCardsNotLoaded')}
        onRetry={load}
        testID="btn-retryGiftCards"
      />
    );
  // The order of the modules in the CMS carries their meaning: heading, picture, amounts, terms. A
  // shorter body leaves the last ones undefined, hence the optional reads below.
  const [heading, picture, amounts, terms] = body.map(({ fields }) => fields);

  const pay = () =>
    run(async (isWanted) => {
      // Takes away the notice of the previous attempt before the new one starts.
      setOutcome(undefined);
      setPaying(true);
      // The finally clears the waiting sign when the purchase throws as well, and it does so
      // before the outcome is set.
      setOutcome(await buyGiftCard(form, isWanted).finally(() => setPaying(false)));
    });
  // Only outcomes that carry a purchase open the closing message. The kinds notPaid and unknown
  // have inline notices of their own.
  const ended = outcome && 'purchase' in outcome ? outcome : undefined;
  const closeMessage = ({ purchase }: NonNullable<typeof ended>) => {
    // The purchase is forgotten whichever way it ended, and the message closes without waiting for
    // that.
    void forgetPurchase(purchase);
    setOutcome(undefined);
    // Say the message is about a gift of 500 and the form now holds one of 1000: the form stays as
    // it is. If both are the same gift, the form is emptied.
    if (!purchase.gift || !isSameGift(purchase.gift, form)) return;
    setForm(emptyPurchase);
    // A new key, say 0 to 1, mounts PurchaseForm afresh, so that nothing it keeps inside survives
    // from the last purchase.
    setPurchases(purchases + 1);
  };
  // The form is locked while an attempt runs and for as long as the outcome is unknown, since
  // paying again could buy the gift twice. From there the customer either asks again with look, or
  // drops the stored purchases, which clears the outcome and opens the form.
  return (
    <ScrollView
      style={looks.page}
      contentContainerStyle={looks.content}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
    >
      <View>
        <SectionHeading title={heading?.headline ?? ''} />
        <Txt look="name">{heading?.subHeadline}</Txt>
      </View>
      <VynImage
        source={{ uri: cmsPictureUri(picture?.mobileImage?.fields?.file?.url) }}
        style={styles.picture}
        resizeMode="cover"
        {...hiddenFromReaders}
      />
      <WideButton
        text={translate('checkBalance')}
        isMain={false}
        onPress={() => navigation.navigate(stackNavigation.CheckBalance)}
        testID="btn-openCheckBalance"
      />
      <PurchaseForm
        key={purchases}
        form={form}
        onChange={setForm}
        amounts={amounts?.listText ?? []}
        isLocked={isRunning || outcome?.kind === 'unknown'}
        onPay={pay}
      />
      {isPaying && <Waiting />}
      {outcome?.kind === 'notPaid' && (
        <InlineAlertComponent type="error" message={translate('unfortunatelyCantProcessPayment')} />
      )}
      {outcome?.kind === 'unknown' && (
        <>
          <InlineAlertComponent type="warning" message={translate('giftPurchaseUnknown')} />
          <WideButton
            text={translate('giftPurchaseCheck')}
            isMain={false}
            disabled={isRunning}
            onPress={look}
            testID="btn-askAgain"
          />
          <LinkButton
            text={translate('giftPurchaseAgain')}
            disabled={isRunning}
            onPress={() => forgetPurchases().then(() => setOutcome(undefined))}
            testID="btn-buyAgain"
          />
        </>
      )}
      <LinkButton text={translate('cancel')} onPress={leave} testID="btn-cancelGiftCard" />
      <View>
        <Txt look="name">{terms?.shortText}</Txt>
        <Txt look="note" tone="grey">
          {terms?.longText}
        </Txt>
      </View>
      {ended && (
        <SuccessModal
          isBought={ended.kind === 'success'}
          gift={ended.purchase.gift}
          onRequestClose={() => closeMessage(ended)}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: 170, borderRadius: 12, overflow: 'hidden' },
  result: { alignItems: 'center', gap: 8, padding: 12 },
});
