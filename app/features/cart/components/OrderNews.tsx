import { useEffect, useEffectEvent } from 'react';
import { AppState, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { agreeToBasket } from '@/features/basket';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';

import { selectNews, type Shown } from '../news';

/**
 * Stands right above the button that leads on or pays, as long as the customer has not agreed to all that
 * is new. The press on that button does.
 *
 * @param shown where the button pays: what it asks for
 */
export function OrderNews({ shown }: { shown?: Shown }) {
  const dispatch = useDispatch();
  const news = useSelector((state: RootState) => selectNews(state, shown));
  const leave = useEffectEvent(() => {
    if (!news) dispatch(agreeToBasket(shown?.tip));
  });
  useEffect(() => {
    // Whoever puts the phone aside has read the page, also a lower price that asks for no press.
    const app = AppState.addEventListener('change', (phase) => phase !== 'active' && leave());
    return () => app.remove();
  }, []);
  if (!news) return null;
  const message = shown ? `${news} ${translate('orderNotPaidYet')}` : news;
  return (
    <View testID="txt-newPrice">
      <InlineAlertComponent type="warning" message={message} />
    </View>
  );
}
