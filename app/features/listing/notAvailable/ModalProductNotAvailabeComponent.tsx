/*
 * Draws the page that says a chosen dish is not to be had, with a button back to the Order tab and
 * the upsell below it. It takes no props and keeps no state of its own: both values that it
 * depends on come from the Redux store, and a change in either draws it anew. The recommendations
 * decide the layout, and the cart's flag is handed to the toast.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { showToast } from '@/components/messages/addToCartToast';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { selectMenuState } from '@/features/menu';
import { PDPUpsellComponent } from '@/features/product';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

/** The dish that was chosen before the store is not on that store's menu. */
export default function ModalProductNotAvailabeComponent() {
  // With recommendations to show below, the message moves up: its top padding is 15 instead of
  // 150. The list must be an array even when empty, since its length is read unchecked.
  const hasRecommendations = useSelector(selectMenuState).recommendedProducts.length > 0;
  const isItemAdded = useSelector((state: RootState) => state.cartReducer.isItemAdded);
  // The toast is a sibling of the ScrollView, not part of its content, so it does not scroll away
  // with the page.
  return (
    <View style={styles.page}>
      <ScrollView bounces={false} overScrollMode="never" contentContainerStyle={styles.content}>
        <View style={[styles.message, { paddingTop: hasRecommendations ? 15 : 150 }]}>
          <VynImage source={Images.confirmed} isSvgImage {...hiddenFromReaders} />
          <Txt look="title" isCentred style={styles.title}>
            {translate('selectFoodItemIs')}
            {'\n'}
            <Text style={styles.red}>{translate('notAvailable')}</Text>
          </Txt>
          <ActionButton
            text={translate('backToMenu')}
            onPress={() => navigation.navigate(tabNavigation.Order)}
            isMain
            style={styles.button}
            testID="btnbuttontitle"
          />
        </View>
        <PDPUpsellComponent isFromCustomerRecommendation route={tabNavigation.Order} />
      </ScrollView>
      {showToast(isItemAdded)}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  // The cart's bar lies over the end.
  content: { flexGrow: 1, gap: 32, paddingBottom: 96 },
  message: { alignItems: 'center', paddingHorizontal: 32 },
  title: { marginTop: 40 },
  red: { color: colors.RED },
  button: { marginTop: 24, paddingHorizontal: 40, backgroundColor: colors.BLACK },
});
