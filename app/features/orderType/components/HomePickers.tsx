import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { BrandMark } from '@/components/pictures/BrandMark';
import { couponCopyAction } from '@/features/basket';
import type { DispositionContent } from '@/records/market';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectDisposition } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { offeredOrderTypes, serviceOf } from '../rules/orderTypes';
import { bodyText, headingText, looks, strongText } from './looks';

interface Props {
  dispositionModule?: DispositionContent;
}

const findStoreFor = (orderType: string) =>
  navigation.navigateToPopup(popUpNavigation.ModalStoreSelection, { orderType });

function Picker({ content, children }: { content: DispositionContent; children: ReactNode }) {
  const { headline, subHeadline } = content.headline?.[1]?.fields ?? {};
  return (
    <View style={styles.picker}>
      <BrandMark style={styles.mark} />
      <Text style={[headingText(), looks.centred]} role="heading" aria-level={2}>
        {headline}
      </Text>
      <Text style={[bodyText(), looks.centred, looks.quiet]}>{subHeadline}</Text>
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
              <Text style={[strongText(), looks.centred, isCurrent && appStyles.white_font]}>
                {buttonText}
              </Text>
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
