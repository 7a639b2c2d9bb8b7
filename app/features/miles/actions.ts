/*
 * Action creators for the miles programme: member data, linking cards, point balances and the
 * status shown to the member. Most carry their data under `payload`, while the error, loading and
 * external-page actions put fields at the top level, so a reducer or saga must read each from its
 * own place.
 */
import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import type { CardType, LinkOutcome, PointBalance } from '@/records/miles';
import * as types from '@/store/actionTypes';

export interface CardToLink {
  cardNumber?: string;
  pin?: string;
  pontaAccountID?: string;
  rakutenAccountID?: string;
}

/**
 * Callbacks travel inside the payload, here and in `PointInquiry`, so these actions cannot be
 * serialised whole.
 */
interface CardInquiry {
  VYN_Card: string;
  VYN_PIN: string;
  /** Links the card if it has money on it. */
  linking: boolean;
  translateCallback?: (key: string) => string;
}

export interface PointInquiry {
  memberId?: string;
  maintinanceCallback?: (reply: PointBalance) => void;
}

/**
 * Called twice: first with the action type, which fixes the payload's type, then with the payload.
 * `unlinkCard('')` gives `{ type: types.UNLINK_CARD, payload: '' }`.
 */
const withPayload =
  <Payload>(type: string) =>
  (payload: Payload) => ({ type, payload });

export const getUserInfoFromUserMiles = () => ({ type: types.GET_USER_INFO_FROM_MILES });
/** @public */
export const clearUserInfoFromUserMiles = () => ({ type: types.CLEAR_USER_INFO_FROM_MILES });

export const balanceInquiryAPI = withPayload<CardInquiry>(types.BALANCE_INQUIRY_API);
export const linkCard = withPayload<CardToLink>(types.LINK_VYN_CARD);
export const unlinkCard = withPayload<CardType | ''>(types.UNLINK_CARD);
/**
 * An outcome without a message, `{}`, is what `StatusNotice` sends to take its notice away.
 */
export const linkCardStatusMsg = withPayload<LinkOutcome>(types.LINK_CARD_STATUS);
export const pontaBalanceInquiry = withPayload<PointInquiry>(types.PONTA_BALANCE_INQUIRY);
export const rakutenBalanceInquiry = withPayload<PointInquiry>(types.RAKUTEN_BALANCE_INQUIRY);
export const storeRakutenAccountID = withPayload<{ rakutenAccountID: string }>(
  types.STORE_RAKUTEN_ACCOUNT_ID,
);

/** `pontaAccountID` is the certificate that Ponta's page handed back. */
export const storeReturnedAccountId = withPayload<{
  pontaAccountID: string;
  siteIdentifier?: string;
}>(types.STORE_RETURNED_ACCOUNT_ID);

/**
 * `errorMsg` is a field of the action itself, as is `isLoading` below; neither has a payload.
 */
export const setErrorMsg = (errorMsg: string) => ({ type: types.ERROR_MSG, errorMsg });
export const setIsLoading = (isLoading: boolean) => ({ type: types.IS_LOADING, isLoading });

export const clearVynLinkingData = () => ({
  type: types.CLEAR_VYN_LINKING_DATA,
  payload: { clearLinkingData: {} },
});

/** @public */
export const navigateToExternalWebsite = (pontaAccountID?: string) => ({
  type: types.NAVIGATE_TO_EXTERNAL_WEBSITE,
  payload: {
    externalURL: `${config(keys.PIONT_PAYMENT_URL, '')}?a=${config(keys.PIONT_SITE_AUTH_KEY_WEB, '')}&p=link-processing`,
  },
  pontaAccountID,
});
