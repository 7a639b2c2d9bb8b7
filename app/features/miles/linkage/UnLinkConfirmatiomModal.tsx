/*
 * Puts a question before a linked card is given up and turns the answer into store actions.
 * Confirming runs the card's own clean-up first, then dispatches the unlink request and then tells
 * the parent; cancelling only tells the parent. The component keeps no state and is visible for as
 * long as it is rendered, so the parent has to drop it when handleClose is called.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { Txt } from '@/components/texts/Txt';
import { RakutenNativeModule } from '@/platform/rakuten';
import type { CardType } from '@/records/miles';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { clearVynLinkingData, unlinkCard } from '../actions';
import { Icon, sized } from '../components/parts';

interface Props {
  cardType: CardType;
  confirmationMsg: string;
  /**
   * Gets true as soon as the unlink request is dispatched, which is before its outcome is known,
   * and false on cancel.
   */
  handleClose: (isUnlinking: boolean) => void;
}

/** Asks for confirmation, and unlinks the card. The member's page shows the outcome. */
export function UnLinkConfirmatiomModal({ cardType, confirmationMsg, handleClose }: Props) {
  const dispatch = useDispatch();

  function handleUnlinkedAction() {
    // The native log-out is not awaited, so the request below does not depend on when it finishes.
    if (cardType === 'rakuten') RakutenNativeModule.logOut();
    if (cardType === 'vyn') dispatch(clearVynLinkingData());
    dispatch(unlinkCard(cardType));
    handleClose(true);
  }

  return (
    <ModalViewComponent
      isVisibleModal
      accessibilityLabel={confirmationMsg}
      descriptionView={
        <View style={styles.description}>
          <Icon source={Images.unlinkingConfirmation} size={80} />
          <Txt look="strong" style={[sized(20), styles.message]}>
            {confirmationMsg}
          </Txt>
        </View>
      }
      submitText={translate('unlinkCard')}
      cancelText={translate('cancel')}
      submitConfirmation={handleUnlinkedAction}
      cancelConfirmation={() => handleClose(false)}
      buttonContainerStyle={styles.buttons}
      submitButtonStyle={styles.button}
      cancelButtonStyle={[styles.button, styles.cancel]}
      cancelTextStyle={styles.underlined}
    />
  );
}

const styles = StyleSheet.create({
  description: { alignItems: 'center', gap: 16 },
  message: { textAlign: 'center', textTransform: 'uppercase' },
  buttons: { width: '100%', flexDirection: 'column-reverse', alignItems: 'stretch', gap: 8 },
  button: { flexGrow: 0, flexBasis: 'auto', width: '100%', marginLeft: 0, marginRight: 0 },
  cancel: { borderWidth: 0 },
  underlined: { textDecorationLine: 'underline' },
});
