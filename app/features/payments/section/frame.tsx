import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { paymentWords as words } from '@/config/sharedConstants/paymentWords';
import type { Order } from '@/records/order';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { looks } from '../components/looks';
import { LinkButton, TenderPicture, WideButton } from '../components/parts';
import type { WayOfPaying } from '../rules/way';
import { selectGateway, selectLink, selectProvider } from '../stateAccess';
import type { TenderDisplay } from '../tenders/content';

export interface SectionProps {
  /** In India the order is only made when the customer presses the button. */
  order?: Order;
  /** What is left to pay, with the tip, in minor units. */
  total: number;
  /** An attempt is running: nothing can be pressed or changed. */
  isBusy: boolean;
  /** Whether the checkout's form is complete enough to choose a payment, and to place the order. */
  canAddPayment: boolean;
  canPlaceOrder: boolean;
  /** The customer has ticked the checkout's box for cash at the door. */
  paysOnArrival?: boolean;
  onLeavePayOnArrival?: () => void;
  /** Proposed as the number of a wallet, as a member's own is. */
  guestPhone?: string;
  /** Stands right above the button that leads on. */
  notice?: ReactNode;
  /** Called when another way of paying is ready, and with nothing when none is. */
  onChange?: (way: WayOfPaying | undefined) => void;
  /** Braintree's sheet opens while no method has been chosen. */
  onSheetOpen?: () => void;
  onPlaceOrder: (way: WayOfPaying) => void;
}

export const Waiting = () => (
  <ActivityIndicator
    color={colors.BRAND_BLACK}
    style={styles.waiting}
    aria-label={translate('paymentWaiting')}
  />
);

const Hint = ({ name }: { name: 'checkOutHelperText' | 'placeOrderHelperText' }) =>
  useTenantValue(`componentOptions.app.checkout.${name}`, false) ? (
    <Txt look="note" tone="grey" isCentred>
      {translate(name)}
    </Txt>
  ) : null;

function TermsLine() {
  const provider = useSelector(selectProvider);
  const gateway = useSelector(selectGateway);
  const terms = useSelector((state: RootState) => selectLink(state, 'TermsOfUseLink'));
  const privacy = useSelector((state: RootState) => selectLink(state, 'PrivacyPolicyLink'));
  const link = (key: string, fields?: Record<string, unknown>, testID = `btn-${key}`) => (
    <Text
      role="link"
      style={looks.underlined}
      testID={testID}
      onPress={() => navigation.navigate(stackNavigation.MoreOptionExplore, fields)}
    >
      {translate(key)}
    </Text>
  );
  if (provider === words.billdesk && gateway !== words.phonepe) return null;
  if (provider === words.thailandPayments || provider === words.paygate)
    return (
      <Txt look="note" tone="grey" isCentred>
        {link('paymentTermsOfUseText', terms, 'btn-paymentTermsOfUse')}
      </Txt>
    );

  const both = (
    <>
      {link('termsOfUse', terms)} {translate('AND')} {link('privacy', privacy)}
    </>
  );
  if (provider === words.japanpayments)
    return (
      <Txt look="note" tone="grey" isCentred>
        {both} {translate('agreeAndOrder')}
      </Txt>
    );
  if (!terms || !privacy) return null;
  return (
    <Txt look="note" tone="grey" isCentred>
      {translate('clickPlaceOrderConfirmAgree')} {both}
    </Txt>
  );
}

interface AddPaymentProps {
  disabled: boolean;
  /** False where the hint would ask for details that this button does not need. */
  hasHint?: boolean;
  notice: ReactNode;
  onPress: () => void;
}

export function AddPayment({ disabled, hasHint = true, notice, onPress }: AddPaymentProps) {
  return (
    <>
      {notice}
      <WideButton
        text={translate('addPaymentMethodHeader')}
        disabled={disabled}
        onPress={onPress}
        testID="btn-addPaymentMethod"
      />
      {disabled && hasHint && <Hint name="checkOutHelperText" />}
    </>
  );
}

export function PlaceOrder({
  way,
  isBusy,
  canPlaceOrder,
  notice,
  onChange,
  onPlaceOrder,
}: SectionProps & { way?: WayOfPaying }) {
  const tell = useEffectEvent((isShown: boolean) => onChange?.(isShown ? way : undefined));
  useEffect(() => void tell(true), [way?.tenderType, way?.cardId]);
  useEffect(() => () => tell(false), []);
  const isReady = way !== undefined && canPlaceOrder;
  return (
    <>
      {notice}
      <WideButton
        text={translate('placeOrder')}
        disabled={!isReady || isBusy}
        onPress={() => way && onPlaceOrder(way)}
        testID="btn-placeOrder"
      />
      {isBusy ? <Waiting /> : isReady ? <TermsLine /> : <Hint name="placeOrderHelperText" />}
    </>
  );
}

interface ChosenProps {
  display: TenderDisplay;
  name: string;
  description?: string;
  disabled: boolean;
  onChange: () => void;
}

/** A method that was chosen elsewhere: on a sheet, or on the list of tenders. */
export const ChosenMethod = ({ display, name, description, disabled, onChange }: ChosenProps) => (
  <View>
    <View
      style={[looks.card, looks.row, styles.chosen]}
      testID="view-chosenPayment"
      {...replayPrivacy('fs-exclude')}
    >
      <TenderPicture {...display} />
      <View style={looks.fill}>
        <Txt look="name">{name}</Txt>
        {Boolean(description) && (
          <Txt look="note" tone="grey">
            {description}
          </Txt>
        )}
      </View>
      <VynImage
        source={Images.tickBtnGreen}
        isSvgImage
        svgWidth={24}
        svgHeight={24}
        {...hiddenFromReaders}
      />
    </View>
    <LinkButton
      text={translate('chooseAnotherWay')}
      disabled={disabled}
      onPress={onChange}
      testID="btn-changePaymentMethod"
    />
  </View>
);

const styles = StyleSheet.create({
  waiting: { padding: 8 },
  chosen: { minHeight: 60, paddingHorizontal: 14, borderColor: colors.SAFE_GREEN },
});
