import { ActionButton } from '@/components/buttons/ActionButton';
import { Skeleton } from '@/components/loading/Skeleton';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { useTenantValue } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

interface Props {
  /** Undefined until it is known. */
  isOpen?: boolean;
  /** Whether the store is open could not be loaded. */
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
    return <Skeleton height={HEIGHT} />;
  }
  if (isOpen) {
    return (
      <ActionButton
        text={translate('startOrder')}
        onPress={onPressStartOrder}
        isMain
        testID="btn-modalStartOrder"
      />
    );
  }
  return isMenuHidden ? null : (
    <ActionButton
      text={translate('browseMenu')}
      onPress={onPressBrowseMenu}
      testID="btn-modalBrowseMenu"
    />
  );
}
