/*
 * Draws two home screen choosers of order type from the same CMS content: a row of segments and a
 * column of buttons. Both take their entries from offeredOrderTypes, which also gets the tenant,
 * and wrap them in the same Picker frame of logo, headline and sub-headline. A press changes no
 * order type here; it opens the store selection popup with the type as a parameter. The current
 * type is read from the Redux store just to mark its segment.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { BrandMark } from '@/components/pictures/BrandMark';
import { Txt } from '@/components/texts/Txt';
import { couponCopyAction } from '@/features/basket';
import type { DispositionContent } from '@/records/market';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectDisposition } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { offeredOrderTypes, serviceOf } from '../rules/orderTypes';

interface Props {
  dispositionModule?: DispositionContent;
}

/**
 * The order type travels as a navigation parameter, so the popup knows what to find a store for
 * while the type in force stays as it was.
 */
const findStoreFor = (orderType: string) =>
  navigation.navigateToPopup(popUpNavigation.ModalStoreSelection, { orderType });

function Picker({ content, children }: { content: DispositionContent; children: ReactNode }) {
  // The texts come from the second headline entry, index 1. If the content has fewer entries, the
  // empty object keeps the destructuring from throwing, and the frame is drawn with both texts
  // undefined.
  const { headline, subHeadline } = content.headline?.[1]?.fields ?? {};
  return (
    <View style={styles.picker}>
      <BrandMark style={styles.mark} />
      <Txt look="heading" isCentred>
        {headline}
      </Txt>
      <Txt tone="grey" isCentred>
        {subHeadline}
      </Txt>
      {children}
    </View>
  );
}

/** The order types side by side, with the one in force marked. */
export function SelectOrderHomeLocal({ dispositionModule = {} }: Props) {
  const tenant = useTenant();
  const current = useSelector(selectDisposition);
  return (
    <Picker content={dispositionModule}>
      <View style={styles.track}>
        {offeredOrderTypes(dispositionModule, tenant).map((entry) => {
          const { buttonText } = entry;
          // serviceOf gives the value compared with the type in force, the React key and the popup
          // parameter, so it must differ between the offered entries. The matching segment is
          // disabled, so pressing it opens no popup, and its label for screen readers gains the
          // word "selected". With no type in force no segment matches and all can be pressed.
          const isCurrent = serviceOf(entry) === current;
          return (
            <Pressable
              key={serviceOf(entry)}
              role="button"
              aria-label={isCurrent ? `${buttonText} ${translate('selected')}` : buttonText}
              disabled={isCurrent}
              onPress={() => findStoreFor(serviceOf(entry))}
              style={({ pressed }) => [
                styles.segment,
                pressed && styles.pressed,
                isCurrent && styles.current,
              ]}
            >
              <Txt look="firm" tone={isCurrent ? 'white' : 'black'} isCentred>
                {buttonText}
              </Txt>
            </Pressable>
          );
        })}
      </View>
    </Picker>
  );
}

/** The order types one below the other, for a customer who has none yet. */
export function SelectOrderHomeNon({ dispositionModule = {} }: Props) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  return (
    <Picker content={dispositionModule}>
      {offeredOrderTypes(dispositionModule, tenant).map((entry) => (
        <ActionButton
          key={serviceOf(entry)}
          text={entry.buttonText ?? ''}
          onPress={() => {
            // The coupon flag is lowered before the popup opens, so whatever follows the choice of
            // a store starts without it. The segments above leave this flag alone.
            dispatch(couponCopyAction(false));
            findStoreFor(serviceOf(entry));
          }}
          testID={`btn-homeOrderType-${serviceOf(entry)}`}
        />
      ))}
    </Picker>
  );
}

const styles = StyleSheet.create({
  picker: { gap: 12, padding: 16, backgroundColor: colors.WHITE },
  mark: { alignSelf: 'center' },
  track: { flexDirection: 'row', borderRadius: 22, backgroundColor: colors.WARM_GRAY },
  segment: { flex: 1, minHeight: 44, justifyContent: 'center', borderRadius: 22 },
  pressed: { backgroundColor: colors.WHITISH_GRAY },
  current: { backgroundColor: colors.RED },
});
