/*
 * Shows a warning that the cart will be cleared and hands the customer's choice to the caller,
 * without touching the cart itself.
 */
import { StyleSheet, Text, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { appStyles } from '@/theme/appStyles';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

interface Props {
  isVisible: boolean;
  /**
   * The prompt has no state of its own, so it stays open until the caller turns `isVisible` off.
   */
  onDismiss: () => void;
  onContinue: () => void;
}

/** Asks before food in the cart goes, because the next order is of another type. */
export function CartClearancePrompt({ isVisible, onDismiss, onContinue }: Props) {
  // The sentence is joined from three translations so that its middle part can be red. The
  // explicit spaces are needed because JSX drops the whitespace at line breaks.
  return (
    <ModalViewComponent
      isVisibleModal={isVisible}
      cancelConfirmation={onDismiss}
      submitConfirmation={onContinue}
      cancelText={translate('cancel')}
      submitText={translate('continue')}
      descriptionView={
        <View style={styles.content}>
          <VynImage source={Images.cartError} isSvgImage {...hiddenFromReaders} />
          <Txt look="firm" isCentred>
            {translate('pleaseBeAwareThat')}{' '}
            <Text style={appStyles.red_font}>{translate('yourCartWillBeCleared')}</Text>{' '}
            {translate('toCompleteThisOrder')}
          </Txt>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16, paddingHorizontal: 24, paddingBottom: 24 },
});
