import { ActivityIndicator, StyleSheet } from 'react-native';

import { ActionButton } from '@/components/buttons/ActionButton';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { status } from '@/config/appConstants';
import { type ErrorKind, ErrorMessage, errorOf } from '@/features/stores';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import type { StoreSearch } from '../screens/useStoreSearch';
import { AdditionalAddressComponent } from './AdditionalAddressComponent';

interface Props {
  search: StoreSearch;
}

/** What the search has to tell or to ask about the place: one thing at a time, or nothing. */
export function PlaceQuestion({ search }: Props) {
  const { place, step, error, outOfRange, isDelivery, showMap, tell } = search;
  const { showConfirmCtaForMap } = useTenant().componentOptions.app.storeSearch;

  if (search.isLooking || search.isSearching) {
    return (
      <ActivityIndicator
        color={colors.RED}
        style={styles.waiting}
        accessibilityLabel={translate('loading')}
      />
    );
  }
  const addressCard = place && (
    <AdditionalAddressComponent
      place={place}
      onChangeAddress={(typed) => tell({ type: 'stepped', step: 'flat', ...typed })}
      submit={search.confirmAddress}
    />
  );
  if (error) {
    return (
      <>
        <SearchError search={search} kind={error} />
        {isHouseUnanswered(search) && addressCard}
      </>
    );
  }
  if (outOfRange !== undefined) {
    const message = `${outOfRange} ${translate('noDeliveryErrorMsg')}`;
    return <InlineAlertComponent type={status.error} message={message} />;
  }
  if (place && step === 'offer') {
    const offer = errorOf(search.orderType, 'addressSuggestion');
    return (
      <ErrorMessage
        error={offer && { ...offer, message: place.text }}
        submit={search.clear}
        cancel={search.acceptOffer}
      />
    );
  }
  if (step === 'flat') return addressCard;
  if (!search.isUnconfirmed && !showMap) return null;
  const isPin = isDelivery && (showMap || showConfirmCtaForMap);
  return (
    <ActionButton
      text={translate(isPin ? 'confirmLocation' : 'useThisAddress')}
      onPress={search.takePlace}
      // The middle of a long road is not the customer's door: they bring the pin there first.
      disabled={!place || place === search.house}
      isMain
      testID={isPin ? 'btn-confirmLocation' : 'btn-useThisAddress'}
    />
  );
}

/** Nobody has said where the house is. Its number stays in sight: the customer may have mistyped it. */
const isHouseUnanswered = ({ error, place }: StoreSearch) =>
  error === 'locationServiceError' && place?.door !== undefined;

function SearchError({ search, kind }: Props & { kind: ErrorKind }) {
  const { orderType, isCourier, tell } = search;
  const error = errorOf(orderType, kind);
  if (!error) return null;
  if (kind === 'somethingWentWrongMessage' || kind === 'locationServiceError') {
    const askAgain = isHouseUnanswered(search) ? search.confirmAddress : search.retry;
    const retry = kind === 'locationServiceError' ? askAgain : search.searchStores;
    return <RetryNotice text={error.header} onRetry={retry} testID="btn-retry" />;
  }
  // It is no error when no store nearby takes part in the event.
  if (orderType === 'event' && search.place) return null;

  const showMap = () => tell({ type: 'mapOpened' });
  // The address of a courier's delivery comes from a form: here only its pin can be moved.
  const searchAnew = kind === 'unidentifiedAddress' ? search.askHouseAgain : search.clear;
  const startAgain = isCourier ? showMap : searchAnew;
  const { disposition } = error;
  return disposition ? (
    <ErrorMessage
      error={error}
      submit={() => search.switchOrderType(disposition)}
      cancel={startAgain}
    />
  ) : (
    <ErrorMessage error={error} submit={startAgain} cancel={search.showMap ? undefined : showMap} />
  );
}

const styles = StyleSheet.create({ waiting: { height: 48 } });
