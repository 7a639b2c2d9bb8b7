/*
 * Chooses what a customer sees while no stores are listed. Suggestions come before everything
 * else, then loading bars, then a column with an invitation or the way to the map, the question
 * about the place, and the member's known addresses. The choice is worked out on each render from
 * the search object, which also receives the actions; the one thing kept here is the list of
 * places chosen before, in Suggestions.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { ContentLoader } from '@/components/loading/ContentLoader';
import { VynImage } from '@/components/pictures/VynImage';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { SuggetionsComponent } from '@/features/addresses';
import type { PlacePrediction } from '@/records/place';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { readChosenPlaces } from '../deviceNotes';
import { getTimelineSearchList } from '../rules/shortcuts';
import type { StoreSearch } from '../screens/useStoreSearch';
import { KnownAddresses } from './KnownAddresses';
import { looks } from './parts';
import { PlaceQuestion } from './PlaceQuestion';

interface Props {
  search: StoreSearch;
}

/** What stands below the field until there are stores to show. */
export function AddressStep({ search }: Props) {
  const { query, suggestions, isDelivery, step, error, isLooking } = search;
  const { showConfirmCtaForMap } = useTenant().componentOptions.app.storeSearch;
  // An empty list counts as none, so the rest of the step stays in view when nothing matches.
  if (suggestions?.length) return <Suggestions search={search} suggestions={suggestions} />;
  // A delivery search that has not reached the list keeps the column below, where PlaceQuestion
  // shows its own spinner.
  if (search.isSearching && (!isDelivery || step === 'list')) {
    return <ContentLoader loaderCount={4} barCount={4} barHeight={150} />;
  }
  // An empty field during a lookup or after an error is not a fresh start, so it does not bring up
  // the invitation.
  const isEmpty = query === '' && !error && !isLooking;
  // Takes the invitation's place and, unlike it, does not depend on the field being empty.
  const offersMap = isDelivery && showConfirmCtaForMap && step === 'address' && !error;
  return (
    <>
      {offersMap ? (
        <View style={looks.row}>
          <Txt look="firm" tone="grey">
            {translate('pleaseEnterLocation')}
          </Txt>
          <TextLink
            look="label"
            text={translate('map')}
            icon={Images.map}
            iconSize={18}
            onPress={() => {
              search.forget();
              search.tell({ type: 'mapOpened' });
            }}
            testID="btn-map"
          />
        </View>
      ) : (
        isEmpty && <Invitation isDelivery={isDelivery} />
      )}
      <PlaceQuestion search={search} />
      {(isEmpty || search.isUnconfirmed) && !error && <KnownAddresses search={search} />}
    </>
  );
}

function Invitation({ isDelivery }: { isDelivery: boolean }) {
  // Members see their own addresses below, which need the picture's room.
  const hasPicture = !useSelector(selectIsLoggedIn);
  // Without the picture both styles become false, which React Native ignores, and the text is not
  // centred.
  return (
    <View style={hasPicture && styles.invitation}>
      {hasPicture && (
        <VynImage source={Images.nearbyVyn} svgWidth={267} svgHeight={140} {...hiddenFromReaders} />
      )}
      <Txt look="firm" tone="grey" style={hasPicture && styles.centred}>
        {translate(isDelivery ? 'deliverySearchInvitation' : 'storeSearchInvitation')}
      </Txt>
    </View>
  );
}

/**
 * A component of its own, so that it mounts when suggestions appear and reads the chosen places
 * anew each time they come back.
 */
function Suggestions({ search, suggestions }: Props & { suggestions: PlacePrediction[] }) {
  const [chosen, setChosen] = useState<string[]>([]);
  // The list is drawn first with nothing chosen and put in order again when the notes arrive. The
  // void keeps the promise from being returned, since React expects an effect to return a clean-up
  // function or nothing.
  useEffect(() => void readChosenPlaces().then(setChosen), []);
  return (
    <>
      <Txt look="strong" role="heading" aria-level={2} testID="txt-suggestionHeader">
        {translate('suggestedSearchTerms')}
      </Txt>
      <SuggetionsComponent
        suggestions={getTimelineSearchList(suggestions, chosen)}
        chosenBefore={chosen}
        onPlaceSelected={search.pick}
        onPressIn={() => search.tell({ type: 'fieldLeft', hasLeftField: false })}
        testID="btn-suggestionDescription"
      />
    </>
  );
}

const styles = StyleSheet.create({
  invitation: { alignItems: 'center', gap: 16, padding: 16 },
  centred: { textAlign: 'center' },
});
