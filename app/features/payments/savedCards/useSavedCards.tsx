/*
 * Gives a screen the member's cards and runs their deletion, from the question to the renewed
 * list. The provider decides the source: a gateway with a vault is asked for its list, otherwise
 * the profile's cards are used. Deleted ids are kept in a module variable as well as in state, and
 * both sources are filtered by them, so a card stays hidden across screens until the app restarts.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { getCustomerInfo } from '@/auth/memberActions';
import { hiddenFromReaders } from '@/components/accessibility';
import { useAttempt } from '@/components/hooks/useAttempt';
import { useTimedMessage } from '@/components/hooks/useTimedMessage';
import { ErrorLine } from '@/components/inputs/ErrorLine';
import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { paymentWords as words } from '@/config/sharedConstants/paymentWords';
import type { DeletedCardReply } from '@/records/payment';
import { selectIsLoggedIn, selectProfile } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import * as actions from '../actions';
import { looks } from '../components/looks';
import { savedCardOf } from '../rules/cards';
import { ask, caller, selectProvider, send } from '../stateAccess';

const TOLD_MS = 2000;

/** The gateways that keep a member's cards themselves. Elsewhere they are in the profile. */
const vaults: Record<
  string,
  Record<'list' | 'remove', typeof actions.deleteSavedCard> | undefined
> = {
  [words.japanpayments]: {
    list: actions.getDgftSavedCardDetails,
    remove: actions.deleteDgftCardDetails,
  },
  [words.thailandPayments]: {
    list: actions.kbankGetSavedCards,
    remove: actions.deleteKbankSavedCards,
  },
};

/** Ids of cards that a read may still list because it lags behind their deletion. */
let deleted: string[] = [];

/** A member's cards, and the way to delete one: `confirmation` is to be drawn. */
export function useSavedCards() {
  const loggedIn = useSelector(selectIsLoggedIn);
  // Undefined for a provider without a vault, and each branch below turns on that.
  const vault = vaults[useSelector(selectProvider)];
  const inProfile = useSelector(selectProfile).savedCards;
  const inVault = useSelector((state: RootState) => state.paymentsReducer.savedCardResponse);
  const defaultCardId = useSelector((state: RootState) => state.paymentsReducer.defaultCardId);
  // Undefined until the first answer, then whether the latest read went well. Without a vault it
  // stays undefined.
  const [hasLoaded, setLoaded] = useState<boolean>();
  // The id of the card that the question is about; undefined keeps the question closed.
  const [doomed, setDoomed] = useState<string>();
  // A change to the module variable draws nothing, so the state holds a copy, which starts with
  // what earlier screens have deleted.
  const [gone, setGone] = useState(deleted);
  const [refusal, setRefusal] = useState('');
  const [message, tell] = useTimedMessage(TOLD_MS);
  const { run, isRunning } = useAttempt();

  const load = () => vault && ask(vault.list(caller())).then(({ ok }) => setLoaded(ok));
  // As an effect event it sees the current vault and caller, while the effect itself depends on
  // the login alone.
  const open = useEffectEvent(() => void load());
  useEffect(() => {
    if (loggedIn) open();
  }, [loggedIn]);

  // The refusal is cleared too, or the question for the next card would open with the old error.
  const close = () => {
    setDoomed(undefined);
    setRefusal('');
  };
  const remove = (cardId: string) =>
    run(async () => {
      const answer = await ask<DeletedCardReply | null>(
        (vault?.remove ?? actions.deleteSavedCard)({ ...caller(), cardId }),
      );
      // An answer can arrive and still say no through its status. A null response has no status
      // and counts as deleted.
      if (!answer.ok || answer.response?.mstatus === words.failure) {
        // The question stays open with the reason in it: the gateway's own words if there are any,
        // otherwise the app's.
        return setRefusal((answer.ok && answer.response?.merrMsg) || translate('cardNotDeleted'));
      }
      // The id is noted before the list is read again, so a late list cannot bring the card back.
      // A new array is made because React skips a state that is the same object.
      deleted = [...deleted, cardId];
      setGone(deleted);
      close();
      tell(translate('cardDeleted'));
      // The vault's list is awaited and so belongs to the attempt; the profile is only asked for.
      if (vault) await load();
      else send(getCustomerInfo({ updateUserData: true }));
    });

  // The store may hold something other than a list here, which then counts as no cards.
  const listed = vault ? (Array.isArray(inVault) ? inVault : []).map(savedCardOf) : inProfile;
  return {
    cards: loggedIn ? listed.filter(({ id }) => !gone.includes(id)) : [],
    defaultCardId,
    isLoading: Boolean(vault) && loggedIn && hasLoaded === undefined,
    hasFailed: loggedIn && hasLoaded === false,
    load,
    askToDelete: setDoomed,
    message,
    confirmation: doomed !== undefined && (
      <ModalViewComponent
        isVisibleModal
        cancelText={translate('Cancel')}
        submitText={translate('deleteCard')}
        cancelConfirmation={close}
        submitConfirmation={() => remove(doomed)}
        disableSaveButton={isRunning}
        descriptionView={
          <View style={[looks.content, looks.middle]}>
            <VynImage
              source={Images.redExclamatory}
              isSvgImage
              svgWidth={50}
              svgHeight={50}
              {...hiddenFromReaders}
            />
            <Txt look="name" isCentred testID="txt-cardDeleteConfirmation">
              {translate('cardDeleteConfirmation')}
            </Txt>
            {refusal !== '' && <ErrorLine message={refusal} />}
          </View>
        }
      />
    ),
  };
}
