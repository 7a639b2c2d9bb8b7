/*
 * Shows the Rakuten terms and, once they are accepted, gets the member's barcode number from the
 * native module and starts linking the card. The terms are requested on mount and come back
 * through the store, so the page draws whatever the store holds at that time. Failures are
 * reported by an action, because the page closes after the attempt either way.
 */
import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { useAttempt } from '@/components/hooks/useAttempt';
import { StaticBrandPage } from '@/content/brandPage/StaticBrandPage';
import { RAKUTEN_TERMS_URL } from '@/content/keyedPages/keys';
import { contentfulActions, selectContentfulResponse } from '@/content/keyedPages/slice';
import { RakutenNativeModule } from '@/platform/rakuten';
import type { WebPageContent } from '@/records/homePage';
import navigationService from '@/routes/navigation';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { translate } from '@/utils/language/translation';

import { linkCardStatusMsg } from '../actions';
import { layout } from '../components/parts';
import { DEFAULT_FAILURE, isLinked } from '../rules/cards';
import { selectMileage } from '../slices/loyaltyMileageReducer';
import { linkRakuten } from '../steps/linkRakuten';

/**
 * The locale is fixed, so the terms are asked for in Japanese whatever language the app shows.
 */
const query = {
  content_type: 'brandPage',
  'fields.url': RAKUTEN_TERMS_URL,
  include: '5',
  locale: 'ja-JP',
};

export function RakutenTermsAndConditions() {
  const dispatch = useDispatch();
  const { userMiles } = useSelector(selectMileage);
  const terms = useSelector(selectContentfulResponse).rakutenTerms?.items?.[0]?.fields;
  // Until the terms arrive the list is empty, and only the button is drawn.
  const body = (terms?.body ?? []) as { fields?: WebPageContent }[];
  const { run } = useAttempt();

  useEffect(() => {
    dispatch(contentfulActions.fetch({ contentful: getContentFulObject(), query }));
  }, [dispatch]);

  const handleRakutenLinking = () =>
    run(async (isWanted) => {
      // A rejection is turned into undefined, so it ends in the same failure message as a missing
      // member.
      const member = await RakutenNativeModule.show().catch(() => undefined);
      // The native page may stay open for long, so this is asked before anything is dispatched or
      // the route changes.
      if (!isWanted()) return;
      if (!member) dispatch(linkCardStatusMsg({ success: false, message: DEFAULT_FAILURE }));
      // A linked ponta card blocks the linking just as a linked rakuten card does; the page then
      // closes without a new link.
      const hasPointCard = isLinked(userMiles, 'rakuten') || isLinked(userMiles, 'ponta');
      if (member?.barcodeNumber && !hasPointCard) {
        // Not awaited: the page closes at once while the linking goes on with the store's
        // dispatch.
        void linkRakuten(dispatch, member.barcodeNumber);
      }
      navigationService.navigateBack();
    });

  return (
    <View style={layout.page}>
      <ScrollView>
        {body.map(({ fields = {} }, index) => (
          <StaticBrandPage key={index} data={fields} />
        ))}
      </ScrollView>
      <View style={layout.content}>
        <ActionButton
          isMain
          text={translate('agresWithTermsAndConditions')}
          onPress={handleRakutenLinking}
          testID="acceptTerms"
        />
      </View>
    </View>
  );
}
