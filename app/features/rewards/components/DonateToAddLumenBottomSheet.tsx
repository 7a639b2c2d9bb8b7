/*
 * Shows a bottom sheet in which the member confirms the donation of a voucher. It keeps no state:
 * the caller owns the loading flag and the error message, and takes the sheet away in answer to
 * onClose. The voucher supplies the picture, the name and the price, and the last two are worked
 * into a translated sentence with bold pieces.
 */
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import { Pressable, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { hiddenFromReaders } from '@/components/accessibility';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { SheetWindow } from '@/components/modals/SheetWindow';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { convertCurrency } from '@/features/basket';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import type { Voucher } from '../rules/collection';
import { getDonateItemTextParts } from '../rules/voucherTexts';
import { nameOf } from '../texts';
import { compact, MARGIN } from './looks';
import { HeaderRow, PillButton } from './page';
import { Picture } from './Picture';
import { VoucherPicture } from './VoucherPicture';

interface Props {
  voucher: Voucher;
  ground: string;
  logo: string;
  /**
   * An empty string means that there is no error, and the alert is left out.
   */
  errorMessage: string;
  /**
   * Only makes the donate button busy. The ways to close do not look at it, so onClose can still
   * be called in the meantime.
   */
  isLoading: boolean;
  /**
   * Reached by the arrow, by a press above the sheet and by the window's own close request.
   */
  onClose: () => void;
  onDonatePress: () => void;
  onLearnMorePress: () => void;
}

export function DonateToAddLumenBottomSheet(props: Props) {
  const { voucher, ground, logo, errorMessage, isLoading, onClose } = props;
  const { bottom } = useSafeAreaInsets();
  const price = voucher.item?.availability?.[0]?.price;
  // Without a price the whole sentence is left out, as it would lack its amount. The test is for
  // undefined, so a price of 0 still gives a sentence.
  const pieces =
    price === undefined
      ? []
      : getDonateItemTextParts(translate('donateItem'), nameOf(voucher), convertCurrency(price));

  // The arrow has no text that a screen reader could read, so it carries a label, which names what
  // the press does: it closes the sheet.
  const back = (
    <TouchableOpacity
      onPress={onClose}
      style={styles.back}
      accessibilityRole="button"
      aria-label={translate('close')}
    >
      <ArrowLeft size={24} color={colors.BRAND_BLACK} />
    </TouchableOpacity>
  );
  // The Pressable takes the height that the sheet leaves, so a press there closes it. It is hidden
  // from readers and skipped by the tab key, because the arrow does the same. The footer stands
  // outside the ScrollView, which keeps the error and the button in view while the body scrolls.
  // The pieces have no id, so their place serves as the key.
  return (
    <SheetWindow onRequestClose={onClose} accessibilityLabel={translate('donateToAddLumen')}>
      <Pressable style={styles.above} onPress={onClose} tabIndex={-1} {...hiddenFromReaders} />
      <View style={[styles.sheet, { paddingBottom: bottom }]}>
        <HeaderRow title={translate('donateToAddLumen')} back={back} />
        <ScrollView contentContainerStyle={styles.body}>
          <VoucherPicture voucher={voucher} ground={ground} />
          <Picture uri={logo} width={48} height={48} resizeMode="contain" style={styles.logo} />
          <View>
            <Txt look="heading" isCentred>
              {translate('donateHeading')}
            </Txt>
            <Txt look="detail" tone="grey" isCentred>
              {translate('togetherDifference')}
            </Txt>
          </View>
          <Txt look="detail" tone="grey" isCentred>
            {pieces.map(({ type, value }, index) => (
              <Txt
                key={index}
                look={type === 'bold' ? 'strong' : 'detail'}
                tone={type === 'bold' ? 'black' : 'grey'}
                style={compact}
              >
                {value}
              </Txt>
            ))}
          </Txt>
        </ScrollView>
        <View style={styles.footer}>
          {Boolean(errorMessage) && <InlineAlertComponent type="error" message={errorMessage} />}
          <PillButton
            label={translate('donate')}
            onPress={props.onDonatePress}
            isBusy={isLoading}
            testID="btn-confirmDonation"
          />
          <TextLink
            look="label"
            isCentred
            text={translate('learnMoreAddLumen')}
            onPress={props.onLearnMorePress}
            testID="btn-donationLearnMore"
          />
        </View>
      </View>
    </SheetWindow>
  );
}

/**
 * The sheet takes between 70% and 92% of the height: in a window of 800 that is 560 to 736, which
 * leaves at least 64 above it to press.
 */
const styles = StyleSheet.create({
  above: { flex: 1 },
  sheet: {
    maxHeight: '92%',
    minHeight: '70%',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: colors.WHITE,
  },
  back: { padding: 10 },
  body: { gap: 12, padding: MARGIN },
  logo: { alignSelf: 'center' },
  footer: { gap: 8, paddingHorizontal: MARGIN },
});
