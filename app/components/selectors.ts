import type { RootState } from '@/store/types';

/* What the kit reads of slices that belong to the features above it; any of them may be empty. */

export const selectIsContentLoading = ({
  contentReducer,
  moreReducer,
  braintreePaymentReducer,
}: RootState): boolean =>
  Boolean(
    contentReducer?.isContentfulLoading ||
    moreReducer?.isGetMoreContentLoading ||
    braintreePaymentReducer?.fetchRecentPaymentMethodLoading,
  );
