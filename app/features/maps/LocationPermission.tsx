/*
 * Shows a dialog with a picture, a title and a message, and passes both ways on to the shared
 * modal as its two buttons. It keeps no state: the owner decides by a prop whether it is visible,
 * and the handlers tell the owner what was pressed.
 */
import { StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { accessibilityRoles } from '@/config/appConstants';
import { Images } from '@/theme/images';
import { scaledHeight } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

interface Props {
  /**
   * Counts as true when left out, so an owner that mounts the dialog only when needed can omit it.
   */
  isLocationOpen?: boolean;
  /** The customer enters the place by hand. */
  hideModal: () => void;
  /** The customer wants to change the device's settings. */
  findVyn: () => void;
}

/** Says that the device does not tell where it is, and offers two ways on. */
export default function LocationPermission({ isLocationOpen = true, hideModal, findVyn }: Props) {
  // The capitals also reach the label for screen readers. The space added behind the shown text
  // does not.
  const title = translate('locationDeniedTitleCaps').toUpperCase();
  const message = translate('locationDeniedMsg');
  // The cancel button is a choice here and not a mere dismissal: it is labelled as manual entry
  // and calls `hideModal`, while the submit button calls `findVyn`.
  return (
    <ModalViewComponent
      isVisibleModal={isLocationOpen}
      cancelText={translate('setManualLocation')}
      submitText={translate('useMyLocation')}
      cancelConfirmation={hideModal}
      submitConfirmation={findVyn}
      descriptionView={
        <View style={styles.description}>
          <View {...hiddenFromReaders}>
            <VynImage source={Images.useLocation} svgWidth={59} svgHeight={70} />
          </View>
          <Txt look="heading" isCentred role="none" accessibilityLabel={title}>
            {title}{' '}
          </Txt>
          <Txt
            look="detail"
            isCentred
            accessibilityRole={accessibilityRoles.text}
            accessibilityLabel={message}
          >
            {message}{' '}
          </Txt>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  description: { alignItems: 'center', gap: scaledHeight(12), paddingVertical: scaledHeight(12) },
});
