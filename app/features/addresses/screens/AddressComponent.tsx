/*
 * Shows the member's favourite stores and saved addresses on one page, with a button to add an
 * address, a dialogue that confirms a deletion and a passing message. The state lives in two
 * hooks: useFavouriteStores supplies the stores with their loading and failure, and useAddressBook
 * supplies the addresses, the entry about to be deleted and the message. The component turns these
 * into views and passes presses back to the hooks. Both lists share the one toast, since the
 * favourites report through book.say.
 */
import { type ComponentType, useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { VynHeaderTitle } from '@/components/header';
import { PageNotice } from '@/components/messages/PageNotice';
import { PassingToast } from '@/components/messages/PassingToast';
import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { SectionHeading } from '@/components/page/SectionHeading';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import type { ScreenProps } from '@/routes/screen';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { type FavouriteCardProps, FavouriteStores } from '../components/FavouriteStores';
import { SavedAddressCard } from '../components/SavedAddressCard';
import { useFavouriteStores } from '../useFavouriteStores';
import { type AddressBookParams, useAddressBook } from './useAddressBook';

export interface AddressBookProps extends ScreenProps<AddressBookParams | undefined> {
  /**
   * Handed in by `organisms`: a store's card leads to an order, which only higher features can start.
   */
  FavouriteCard: ComponentType<FavouriteCardProps>;
}

/** What a member keeps for the next order: favourite stores, and addresses to deliver to. */
export function AddressComponent({ route, navigation, FavouriteCard }: AddressBookProps) {
  // Both texts are translation keys set by the tenant. An empty textForEmptyAddress leaves out the
  // hint under the heading when no address is saved.
  const { headerForAddress, textForEmptyAddress } = useTenant().componentOptions.app.address;
  // The foot adds the bottom inset to its own padding of 12, so an inset of 34 gives 46 and none
  // leaves 12.
  const insets = useSafeAreaInsets();
  const favourites = useFavouriteStores();
  // The callback clears isSuccess in the route once a save has been announced. The parameter
  // outlives a render, so without this the same save could be announced again.
  const book = useAddressBook(route.params, () => navigation.setParams({ isSuccess: false }));
  // The notice for an empty page needs both lists empty and the favourites settled. While they
  // load or after they failed, the scroll view stays, because FavouriteStores has to be on the
  // page to offer the retry. No addresses, no stores and a failure therefore do not count as
  // empty.
  const isEmpty =
    book.addresses.length + favourites.stores.length === 0 &&
    !favourites.isLoading &&
    !favourites.hasFailed;
  // A layout effect sets the title before the screen is painted, so no other title flashes up
  // first. It runs again when the tenant's header key changes.
  useLayoutEffect(() => {
    const headerTitle = () => <VynHeaderTitle headerTitle={translate(headerForAddress)} />;
    navigation.setOptions({ headerTitle });
  }, [navigation, headerForAddress]);

  // The foot, the dialogue and the toast lie outside the choice between notice and list, so an
  // address can be added from an empty page too. The dialogue has no flag of its own: it is open
  // exactly while book.toDelete holds an address, whose name it shows.
  return (
    <View style={styles.page}>
      {isEmpty ? (
        <PageNotice
          picture={Images.useLocation}
          title={translate('emptyAddressBookHeader')}
          text={translate('emptyAddressBookText')}
        />
      ) : (
        <ScrollView bounces={false} contentContainerStyle={styles.content}>
          <FavouriteStores Card={FavouriteCard} favourites={favourites} onChange={book.say} />
          <View style={styles.section}>
            <SectionHeading
              title={translate('myDeliveryAddresses')}
              count={book.addresses.length}
            />
            {book.addresses.length === 0 && textForEmptyAddress !== '' && (
              <Txt look="detail" tone="grey">
                {translate(textForEmptyAddress)}
              </Txt>
            )}
            {book.addresses.map((address) => (
              <SavedAddressCard
                key={address.id}
                address={address}
                onEdit={() => book.edit(address)}
                onDelete={() => book.askToDelete(address)}
              />
            ))}
          </View>
        </ScrollView>
      )}
      <View style={[styles.foot, { paddingBottom: 12 + insets.bottom }]}>
        <ActionButton
          text={translate('addNewAddress')}
          onPress={book.add}
          isMain
          testID="btn-addNewAddress"
        />
      </View>
      <ModalViewComponent
        isVisibleModal={book.toDelete !== undefined}
        accessibilityLabel={translate('deleteAddressConfirmation')}
        cancelText={translate('cancel')}
        cancelConfirmation={book.keep}
        submitText={translate('yesDelete')}
        submitConfirmation={book.confirmDelete}
        descriptionView={
          <View style={styles.question}>
            <VynImage
              source={Images.cartError}
              isSvgImage
              svgWidth={50}
              svgHeight={50}
              {...hiddenFromReaders}
            />
            <Txt look="strong" isCentred>
              {translate('deleteAddressConfirmation')}
            </Txt>
            <Txt look="detail" isCentred>
              {book.toDelete?.name}
            </Txt>
          </View>
        }
      />
      <PassingToast message={book.message} onOver={book.hush} style={styles.toast} />
    </View>
  );
}

/**
 * The page fills the screen and the foot takes its own height below the list. With flexGrow the
 * content fills at least the space left and still scrolls when it is longer.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  content: { flexGrow: 1, gap: 28, padding: 20 },
  section: { gap: 12 },
  foot: {
    paddingTop: 12,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderTopColor: colors.LIGHT_GRAY,
    backgroundColor: colors.WHITE,
  },
  // Above the button.
  toast: { bottom: 96 },
  question: { alignItems: 'center', gap: 8 },
});
