import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';

import { selectNews } from '../news';

/**
 * Stands right above the button that leads on or pays, as long as the customer has not agreed to all that
 * is new. The press on that button does.
 *
 * @param toPay where the button pays: what it asks for
 */
export function OrderNews({ toPay }: { toPay?: number }) {
  const news = useSelector((state: RootState) => selectNews(state, toPay));
  if (!news) return null;
  const message = toPay !== undefined ? `${news} ${translate('orderNotPaidYet')}` : news;
  return (
    <View testID="txt-newPrice">
      <InlineAlertComponent type="warning" message={message} />
    </View>
  );
}
