import { useSelector } from 'react-redux';

import type { RootState } from '@/store/types';

/** What navigation reads of slices that belong to features; any of it may be missing. */
interface FeatureState {
  authReducer?: { userSessionExpired?: boolean };
  cartReducer?: { showPromos?: boolean };
  contentReducer?: { response?: { homeContentfulResp?: HomeEntry[] | null } };
  postOrderReducer?: { orderAccepted?: { service?: string; isWicodeFinaliseFailed?: boolean } };
  profileReducer?: {
    basic?: { id?: string };
    isNewCustomer?: boolean;
    accountDeleted?: boolean;
  };
  SecretMenuReducer?: { showSecretMenu?: boolean };
}

/** An entry of the home page. */
export interface HomeEntry {
  sys?: { contentType?: { sys?: { id?: string } } };
  fields?: Record<string, unknown>;
}

export const featureState = (state: RootState): FeatureState => state as unknown as FeatureState;

export const useFeatureState = <Value>(read: (state: FeatureState) => Value): Value =>
  useSelector((state: RootState) => read(featureState(state)));
