/*
 * Sets the title and back button of the screen from the state of the search. A press on the button
 * either sends the search back a step, through its `tell`, or leaves the screen. The options are
 * set again when something they depend on changes, so the button does not act on an old step.
 */
import { useLayoutEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { VynHeaderTitle } from '@/components/header';
import { HeaderIconButton } from '@/components/header/HeaderIconButton';
import { setNavigatedFromFindAVyn, setShowVynPage } from '@/features/stores';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { selectIsFindAStore } from '../selectors';
import type { StoreSearch } from './useStoreSearch';

const DEBOUNCE_MILLIS = 500;

/** The title follows the step, and the way back from a delivery's stores leads to its address. */
export function useSearchHeader(screen: ScreenProps['navigation'], search: StoreSearch) {
  const dispatch = useDispatch();
  const isFindAStore = useSelector(selectIsFindAStore);
  const { isDelivery, step, params, tell } = search;
  const isList = isDelivery && step === 'list';
  const title = isFindAStore ? 'findVyn' : isDelivery && !isList ? 'deliveryAddress' : 'selectVYN';
  // Someone who came from a favourite, or who is only looking for a store, leaves the screen from
  // the list instead of returning to the address.
  const staysHere = isList && !isFindAStore && !params.isNavigatedFromFavourited;
  // Kept in a ref, so that it outlasts new options and a press causes no render.
  const lastPress = useRef(0);

  useLayoutEffect(() => {
    const navigateBack = () => {
      // Ignored presses count as the last one too, so the wait starts anew: of presses at 0, 400
      // and 800 ms only the first acts.
      const isRepeated = Date.now() - lastPress.current < DEBOUNCE_MILLIS;
      lastPress.current = Date.now();
      if (isRepeated) return;
      if (staysHere) {
        tell({ type: 'returned' });
        return;
      }
      // Both flags are cleared before leaving, since they live in the store and would outlast this
      // screen.
      if (isFindAStore) {
        dispatch(setShowVynPage(false));
        dispatch(setNavigatedFromFindAVyn(false));
      }
      navigation.navigateBack();
    };
    screen.setOptions({
      headerTitle: () => <VynHeaderTitle headerTitle={translate(title)} />,
      headerLeft: () => (
        <HeaderIconButton
          icon={Images.backButton}
          labelKey="goBack"
          testID="btn-goBack"
          onPress={navigateBack}
        />
      ),
    });
  }, [screen, title, staysHere, isFindAStore, dispatch, tell]);
}
