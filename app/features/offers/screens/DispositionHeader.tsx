import { useSelector } from 'react-redux';

import { getDispositionComponent } from '@/features/orderType';

import { selectHomeEntries } from '../selectors';

/** The bar that starts or changes an order. */
export const DispositionHeader = () =>
  useSelector(selectHomeEntries).map((entry, index) => getDispositionComponent(entry, index));
