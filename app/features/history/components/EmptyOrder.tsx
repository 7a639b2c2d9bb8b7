/*
 * Shows what a member sees in place of a history without orders: a heading with a count of zero, a
 * ticket with a button to start an order, and a way to get help. Starting an order first notes the
 * history as the place to navigate to, then opens the menu or the choice of order type. The help
 * button stands on its own, so that cards of existing orders can use it too.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { SectionHeading } from '@/components/page/SectionHeading';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { Rule, Ticket } from '@/features/afterOrder';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { setNavigateToAction } from '@/store/appState';
import { selectDisposition, selectIsLocalized } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import { Images } from '@/theme/images';
import { navigateToFaqHelp } from '@/utils/customer/redirection';
import { translate } from '@/utils/language/translation';

import { cardButton } from './Card';

/**
 * Needs no props: it finds the order type itself, so it can be placed on any page under the store
 * and the tenant.
 */
export function HelpButton() {
  const usual = useTenantValue('authoredContent.defaultdisposition', '');
  // The order type chosen in the store comes first. If there is none, the tenant's default takes
  // its place, so that the help page is opened for the usual kind of order.
  const disposition = useSelector(selectDisposition) || usual;
  return (
    <ActionButton
      text={translate('getHelp')}
      onPress={() => navigateToFaqHelp(disposition)}
      style={cardButton}
      testID="btn-getHelp"
    />
  );
}

/**
 * Shown below the ticket, and set off from it by a rule.
 */
const GetHelp = () => (
  <View style={styles.help}>
    <Rule />
    <SectionHeading title={translate('haveAQuestion')} testID="txt-haveAQuestionHeading" />
    <Txt tone="grey" testID="txt-connectWithASpecialist">
      {translate('connectWithASpecialist')}
    </Txt>
    <HelpButton />
  </View>
);

/** The history of somebody who has not ordered in the last twelve months. */
export function EmptyOrder() {
  const dispatch = useDispatch();
  // Decides where an order begins: a localized customer can go straight to the order tab, and any
  // other has to select an order type first.
  const isLocalized = useSelector(selectIsLocalized);

  function startOrder() {
    // Dispatched before the navigation, so that the page which opens next already finds the
    // history in the store.
    dispatch(setNavigateToAction(popUpNavigation.ModalOrderHistory));
    navigation.navigate(isLocalized ? tabNavigation.Order : popUpNavigation.ModalSelectOrderType);
  }

  // A fragment, so the heading, the ticket and the help become direct children of the page around
  // them and take their spacing from there.
  return (
    <>
      <SectionHeading
        title={translate('orderhistory')}
        count={0}
        testID="txt-orderHistoryHeading"
      />
      <Ticket>
        <VynImage source={Images.vynBanner} svgWidth={200} svgHeight={110} {...hiddenFromReaders} />
        <Txt look="heading" isCentred testID="txt-noOrderHistoryMsg">
          {translate('noOrderHistoryMsg')}
        </Txt>
        <ActionButton
          text={translate('startOrder')}
          onPress={startOrder}
          isMain
          style={cardButton}
          testID="btn-noOrderStartOrder"
        />
      </Ticket>
      <GetHelp />
    </>
  );
}

const styles = StyleSheet.create({ help: { gap: 12 } });
