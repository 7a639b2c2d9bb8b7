/*
 * Picks one view for the state of an address search: a spinner, a retry notice, a way to the map,
 * the suggestions, or nothing. The checks run in that order and the first match wins, so an older
 * failure is hidden while a new search runs.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { RetryNotice } from '@/components/messages/RetryNotice';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import type { AddressForm } from '../screens/useAddressForm';
import { SuggetionsComponent } from './SuggetionsComponent';
import { WayOn } from './WayOn';

interface Props {
  form: AddressForm;
  /** The place can be shown on a map instead. */
  onShowMap?: () => void;
}

/** Below an address field: what the typed letters may mean, or why there is nothing to choose from. */
export function PlaceSuggestions({ form, onShowMap }: Props) {
  const { suggestions, isSearching, hasFailed, retry } = form.search;
  if (isSearching || form.isLocating) {
    return (
      <View style={styles.waiting}>
        <ActivityIndicator color={colors.RED} accessibilityLabel={translate('loading')} />
      </View>
    );
  }
  // A request left unanswered brings its own retry, which goes before that of the search.
  if (hasFailed || form.unanswered) {
    return (
      <RetryNotice
        text={translate('addressesNotFound')}
        onRetry={form.unanswered?.retry ?? retry}
        testID="btn-retryAddressForm"
      />
    );
  }
  // An empty array is an answer without matches; undefined means there is no answer yet and falls
  // through to null.
  if (form.isUnknown || suggestions?.length === 0) {
    return (
      <WayOn
        message={`${translate('invalidAddressHeader')} ${translate('invalidAddressHint')}`}
        label="viewMap"
        onPress={onShowMap}
      />
    );
  }
  return suggestions ? (
    <SuggetionsComponent suggestions={suggestions} onPlaceSelected={form.pickPlace} />
  ) : null;
}

const styles = StyleSheet.create({ waiting: { paddingVertical: 14 } });
