/*
 * Shows a sheet saying that the chosen store takes no orders, and leads to the search for another
 * one. The parent owns the visibility: `isStoreClosedForMeridi` opens the sheet and `hideModal`
 * has to turn that flag off. Each opening is logged with the text shown. Unless the caller passes
 * its own `findVyn`, the button closes the sheet and opens store selection with what the store
 * state holds at that moment.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { logEmbeddedErrorMessage } from '@/analytics';
import { ActionButton } from '@/components/buttons/ActionButton';
import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { currentState } from '@/domain/selectors';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { Accent, PromptBody, PromptHeading, PromptText } from './PromptTexts';

interface Props {
  /** The sheet is up. */
  isStoreClosedForMeridi?: boolean;
  storeName?: string;
  /** Any reason makes it an emergency; the reason itself is not for customers. */
  reasonShutDownString?: string;
  /**
   * Runs on cancel and inside the default `findVyn`. A caller's own `findVyn` replaces that
   * default entirely, so it has to close the sheet itself.
   */
  hideModal: () => void;
  /** Left out, the sheet closes and the search for stores opens. */
  findVyn?: () => void;
}

/** Closes a prompt about the store, and looks for others around it. */
function commonFindVyn(hideModal: () => void): void {
  // Read at the press and not subscribed to, so the search starts from current data. With no
  // stores listed, `searchText` is undefined.
  const { storesWithStatus, geolocationResult } = currentState().storesReducer;
  hideModal();
  navigation.navigateToPopup(popUpNavigation.ModalStoreSelection, {
    searchText: storesWithStatus[0]?.summary?.name,
    from: 'nearByButton',
    isNavigatedFromNearByButton: true,
    geolocationResult,
  });
}

/** Says that the chosen store takes no orders, and offers to look for another. */
export function StoreOffline({
  isStoreClosedForMeridi = false,
  storeName = '',
  reasonShutDownString,
  hideModal,
  findVyn = () => commonFindVyn(hideModal),
}: Props) {
  // An empty reason counts as none and gives the ordinary offline text.
  const main = reasonShutDownString
    ? translate('emergencyStoreCloseMain')
    : translate('storeOfflineMain');
  const description = translate('selectDifferentStore');
  const sorry = translate('sorryText');
  // The guard keeps a mounted but hidden sheet from logging. The dependencies are plain values, so
  // a redraw with the same text logs nothing more, while closing and opening again does.
  useEffect(() => {
    if (isStoreClosedForMeridi) logEmbeddedErrorMessage(main, description);
  }, [isStoreClosedForMeridi, main, description]);

  // The heading is drawn in two parts around the red store name; the label on the first part joins
  // them into one spoken sentence.
  return (
    <ModalViewComponent
      isVisibleModal={isStoreClosedForMeridi}
      cancelConfirmation={hideModal}
      closeTestID="btn-storeOfflineClose"
      showSingleButton
      showCancelButton={false}
      buttonContainerStyle={styles.none}
      descriptionView={
        <PromptBody picture={Images.locationError}>
          <View>
            <PromptHeading label={`${sorry} ${storeName} ${main}`} testID="txt-storeOfflineHeading">
              {sorry} <Accent>{storeName}</Accent>
            </PromptHeading>
            <PromptHeading testID="txt-storeOfflineSubHeading">{main}</PromptHeading>
          </View>
          <PromptText testID="txt-storeOfflineDescription">{description}</PromptText>
          <ActionButton
            text={translate('findNearByRestaurant')}
            onPress={findVyn}
            isMain
            style={styles.button}
            testID="btn-findRestaurant"
          />
        </PromptBody>
      }
    />
  );
}

/** @public */
export const showStoreOffline = (props: Props) =>
  props.isStoreClosedForMeridi ? <StoreOffline {...props} /> : null;

const styles = StyleSheet.create({
  button: { alignSelf: 'stretch', marginTop: 12 },
  none: { marginTop: 0 },
});
