import { Skeleton } from '@/components/Skeleton';
import { VynButton } from '@/components/VynButton';
import { useTenantValue } from '@/store/tenant';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily, newButtonTextStyle } from '@/theme/fonts';
import { translate } from '@/utils/translation';

import { RetryNotice } from './RetryNotice';

interface Props {
  /** Undefined until it is known. */
  isOpen?: boolean;
  /** It could not be had. */
  hasFailed: boolean;
  onPressStartOrder: () => void;
  onPressBrowseMenu: () => void;
  onRetry: () => void;
}

const HEIGHT = 44;

/** The way on: to an order where the store is open, else to its menu. */
export function OrderButton(props: Props) {
  const { isOpen, hasFailed, onPressStartOrder, onPressBrowseMenu, onRetry } = props;
  const isMenuHidden = useTenantValue('isViewMenuDisabled', false);
  if (hasFailed) {
    return (
      <RetryNotice
        text={translate('storeStatusUnknown')}
        onRetry={onRetry}
        testID="btn-retryStatus"
      />
    );
  }
  if (isOpen === undefined) {
    return (
      <Skeleton
        height={HEIGHT}
        blocks={[{ x: 0, y: 0, radius: 4, width: '100%', height: HEIGHT }]}
      />
    );
  }
  if (isOpen) {
    return (
      <VynButton
        buttonText={translate('startOrder')}
        onPress={onPressStartOrder}
        customButtonStyles={appStyles.redButton}
        onSelectedColor={colors.RED_PRESSED_OPACITY}
        textStyle={[appStyles.h6, fontFamily(), appStyles.white_font, newButtonTextStyle]}
        testID="btn-modalStartOrder"
      />
    );
  }
  return isMenuHidden ? null : (
    <VynButton
      buttonText={translate('browseMenu')}
      onPress={onPressBrowseMenu}
      customButtonStyles={appStyles.whiteButton}
      textStyle={[appStyles.h6, fontFamily(), newButtonTextStyle]}
      testID="btn-modalBrowseMenu"
    />
  );
}
