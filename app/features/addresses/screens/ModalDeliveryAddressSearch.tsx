/*
 * Serves two purposes on one route: with `comingFrom` in the params it edits an address book
 * entry, without it it looks for a store that delivers to an address. Both variants put the same
 * `DistrictFields` into a shared `Page` with the main button at its foot, and each has a hook that
 * supplies the field state and the button's action. When a problem notice appears, it calls back
 * with its position and the page scrolls there.
 */
import { type ReactNode, type Ref, useLayoutEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { EventType, logEvent } from '@/analytics';
import { LoginManager } from '@/auth/LoginManager';
import { CheckBoxComponent } from '@/components/choices/CheckBoxComponent';
import { VynHeaderTitle } from '@/components/header';
import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import type { ScreenProps } from '@/routes/screen';
import { selectIsLoggedIn } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { DeliveryProblem } from '../components/DeliveryProblem';
import { DistrictFields } from '../components/DistrictFields';
import { FormButtons } from '../components/FormButtons';
import { SavedAddressComponent } from '../components/SavedAddressComponent';
import { type AddressBookEntryParams, useAddressBookEntry } from './useAddressBookEntry';
import { type DeliverySearchParams, useDeliverySearch } from './useDeliverySearch';

/**
 * The address book half is partial because an order brings none of it. `comingFrom` is the field
 * that tells the two uses apart.
 */
type Params = DeliverySearchParams & Partial<AddressBookEntryParams>;

/**
 * Kept outside the component so that a route without params yields the same object on each render.
 */
const NO_PARAMS: Params = {};

/** An address chosen from the country's districts: for an order, or for the address book. */
export function ModalDeliveryAddressSearch({ route, navigation }: ScreenProps<Params | undefined>) {
  const params = route.params ?? NO_PARAMS;
  const { comingFrom, isEdit } = params;
  const isFindingStore = useSelector(
    ({ storesReducer }: RootState) => storesReducer.onStoreFindAVynPage,
  );
  const bookTitle = isEdit ? 'editAddress' : 'addNewAddress';
  // `comingFrom` decides first: 'Account' with `isEdit` gives 'editAddress', even while a store is
  // being looked for. With neither, the title is undefined.
  const title = comingFrom ? bookTitle : isFindingStore ? 'findVyn' : undefined;
  useLayoutEffect(() => {
    // Without a title the header options are left untouched, so the header keeps what the
    // navigator has set.
    if (!title) return;
    const headerTitle = () => <VynHeaderTitle headerTitle={translate(title)} />;
    navigation.setOptions({ headerTitle });
  }, [navigation, title]);

  // Two components, because each variant calls hooks of its own and hooks may not be called
  // conditionally. Passing `comingFrom` again after the spread gives the type checker the narrowed
  // value, which `AddressBookEntry` requires.
  return comingFrom ? (
    <AddressBookEntry params={{ ...params, comingFrom }} />
  ) : (
    <DeliverySearch params={params} />
  );
}

/**
 * Guests get the sign-in line; members with saved addresses get their list instead, where choosing
 * one goes to `startWith`. The search object is also the `form` of the district fields, so it must
 * keep offering what they need.
 */
function DeliverySearch({ params }: { params: DeliverySearchParams }) {
  const search = useDeliverySearch(params);
  const isLoggedIn = useSelector(selectIsLoggedIn);
  const savedAddresses = useSelector(
    ({ profileReducer }: RootState) => profileReducer.savedAddresses,
  );
  const { page, bringToSight } = usePage();
  return (
    <Page
      ref={page}
      foot={
        <FormButtons
          label={translate('confirmLocation')}
          onPress={search.confirm}
          isEnabled={search.canConfirm}
          isBusy={search.isBusy}
          testID="btn-confirmLocation"
        />
      }
    >
      {!isLoggedIn && <SignInLine />}
      <DistrictFields form={search} />
      {search.problem && (
        <DeliveryProblem
          problem={search.problem}
          onTakeaway={search.switchToTakeaway}
          onAppear={bringToSight}
        />
      )}
      {isLoggedIn && savedAddresses.length > 0 && (
        <SavedAddressComponent
          savedAddressList={savedAddresses}
          onSubmitFunc={search.startWith}
          isBusy={search.isBusy}
        />
      )}
    </Page>
  );
}

/**
 * `void` marks the result as deliberately not awaited: nothing here depends on how the sign-in
 * ends.
 */
function openVYNSignInWeb() {
  logEvent('localisationSignIn', { '%eventType%': EventType.Other });
  void LoginManager.launchAuthSignIn(false);
}

/** Invites guests to sign in: members can pick a saved address. */
function SignInLine() {
  return (
    <View style={styles.signIn}>
      <Txt look="detail" tone="grey" testID="txt-deliveryAlreadyMember">
        {translate('alreadyMember')}
      </Txt>
      <TextLink
        text={translate('signIn')}
        look="label"
        onPress={openVYNSignInWeb}
        testID="btn-deliverySignIn"
      />
    </View>
  );
}

const LONGEST_NAME = 100;

/**
 * Differs from the search in its notice too: an unknown address is reported as 'notServed', and no
 * `onTakeaway` is passed, as there is no order to switch.
 */
function AddressBookEntry({ params }: { params: AddressBookEntryParams }) {
  const entry = useAddressBookEntry(params);
  const { page, bringToSight } = usePage();
  return (
    <Page
      ref={page}
      foot={
        <FormButtons
          label={translate(params.isEdit ? 'save' : 'addNewAddress')}
          onPress={entry.save}
          isEnabled={entry.isSaveEnabled}
          isBusy={entry.isBusy}
          testID="btn-confirmLocation"
        />
      }
    >
      <TextInputWithRightImageComponent
        placeHolderText={translate('addressNickNameOptional')}
        value={entry.name}
        onChangeText={entry.setName}
        showMandatory={false}
        errorFlag={Boolean(entry.nameError)}
        errorMessage={entry.nameError && translate(entry.nameError)}
        maxLength={LONGEST_NAME}
        testID="txt-addressRegName"
      />
      <DistrictFields form={entry} />
      <CheckBoxComponent
        selected={entry.isPrimary}
        label={translate('makeDefaultAddress')}
        labelStyle={styles.black}
        onPress={({ checked }) => entry.setPrimary(checked)}
      />
      {entry.isUnknown && <DeliveryProblem problem="notServed" onAppear={bringToSight} />}
    </Page>
  );
}

/**
 * Used both as the padding of the content and as the gap left above a notice after scrolling, so
 * the two stay equal.
 */
const PADDING = 20;

/** Scrolls to what the main button has brought up, which may be far below the last field. */
function usePage() {
  // Null before the scroll view is mounted and after it is gone, hence the optional call below: a
  // notice that reports late then scrolls nothing.
  const page = useRef<ScrollView>(null);
  return {
    page,
    // Expects `y` as measured from the top of the scrolled content. A notice at 600 scrolls the
    // page to 580, leaving 20 above it.
    bringToSight: (y: number) => page.current?.scrollTo({ y: y - PADDING, animated: true }),
  };
}

interface PageProps {
  /**
   * Handed on to the `ScrollView`, not to the outer view, because `usePage` calls `scrollTo` on
   * it.
   */
  ref: Ref<ScrollView>;
  foot: ReactNode;
  children: ReactNode;
}

/**
 * The foot sits outside the scroll view, so the main button stays in sight however long the
 * content grows.
 */
const Page = ({ ref, foot, children }: PageProps) => (
  <View style={styles.page}>
    <ScrollView
      ref={ref}
      bounces={false}
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollView>
    {foot}
  </View>
);

/**
 * The negative margin of `signIn` draws its neighbours closer: 20 of gap or padding less 8 leaves
 * 12 above and below the line.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  content: { flexGrow: 1, gap: 20, padding: PADDING },
  signIn: { flexDirection: 'row', alignItems: 'center', gap: 8, marginVertical: -8 },
  black: { color: colors.BRAND_BLACK },
});
