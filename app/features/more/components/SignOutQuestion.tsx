/*
 * Asks for confirmation before a sign-out, in a modal with a warning picture and two buttons. It
 * holds no state and signs nobody out itself; both answers go to the parent.
 */
import { StyleSheet, View } from 'react-native';

import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

interface Props {
  /**
   * Neither button hides the modal here: the parent has to set this to false after either
   * callback.
   */
  isVisible: boolean;
  onCancel: () => void;
  onConfirm: () => void;
}

export const SignOutQuestion = ({ isVisible, onCancel, onConfirm }: Props) => (
  <ModalViewComponent
    isVisibleModal={isVisible}
    cancelText={translate('Cancel')}
    cancelConfirmation={onCancel}
    submitText={translate('signOut')}
    submitConfirmation={onConfirm}
    submitTestID="btn-confirmSignOut"
    descriptionView={
      <View style={styles.content}>
        <Icon source={Images.postOrderTrackingError} />
        <Txt look="firm" isCentred testID="txt-signOutMsg">
          {translate('accountSignOutMessage')}
        </Txt>
      </View>
    }
  />
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16, padding: 24, paddingTop: 0 },
});
