import { StyleSheet, Text, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { VynImage } from '@/components/pictures/VynImage';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, newBody1MD } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

interface Props {
  isVisible: boolean;
  onDismiss: () => void;
  onContinue: () => void;
}

/** Asks before food in the cart goes, because the next order is of another type. */
export function CartClearancePrompt({ isVisible, onDismiss, onContinue }: Props) {
  const text = [appStyles.body_medium_r, brandSansMedium(), newBody1MD];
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
          <Text style={[text, styles.text]}>
            {translate('pleaseBeAwareThat')}{' '}
            <Text style={[text, appStyles.red_font]}>{translate('yourCartWillBeCleared')}</Text>{' '}
            {translate('toCompleteThisOrder')}
          </Text>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 16, paddingHorizontal: 24, paddingBottom: 24 },
  text: { textAlign: 'center', color: colors.BRAND_BLACK },
});
