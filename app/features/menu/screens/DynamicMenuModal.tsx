/*
 * Draws a notice with a title, a text, a picture and one main button. The route's `contentModal`
 * picks the wording through `useAlertContent` and also tells `fetchMenuAndNavigate` what the
 * button was pressed for. The button is off while a menu that was reset is loading again.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { HeaderIconButton } from '@/components/header/HeaderIconButton';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';

import { useAlertContent } from '../timeWindows/useAlertContent';
import { fetchMenuAndNavigate } from '../timeWindows/waysOn';

/**
 * Both may be missing, as may the params themselves.
 */
interface Params {
  contentModal?: string;
  categoryName?: string;
}

/** A menu of the day is about to end, or has ended. */
export default function DynamicMenuModal({ route }: ScreenProps<Params>) {
  // The default replaces only undefined; an empty string would be passed on as it is.
  const { contentModal = 'MenuChangeModal', categoryName } = route.params ?? {};
  const dispatch = useDispatch();
  const alert = useAlertContent(contentModal, categoryName);
  // Both flags are needed: an ordinary load in the background leaves the button usable. The
  // reducer lowers both when the fetch ends, also on a failure, so the customer can press again.
  const isFetching = useSelector(
    ({ menuReducer }: RootState) => menuReducer.isMenuReset && menuReducer.isLoading,
  );
  // False unless the tenant sets it, and then the main button is the only control on the page.
  // Even when it is set, the close button appears for 'ReviewOrderModel' alone.
  const mayPutOffReview = useTenantValue(
    'componentOptions.app.modal.shouldShowCloseButtonOnReviewOrderModal',
    false,
  );

  // Closing only navigates back and fetches nothing. The picture is hidden from screen readers,
  // and where there is no picture a gap of 32 keeps the text and the button apart.
  return (
    <SafeAreaView style={styles.page}>
      {mayPutOffReview && contentModal === 'ReviewOrderModel' && (
        <View style={styles.close}>
          <HeaderIconButton
            icon={Images.closeIcon}
            labelKey="close"
            onPress={() => navigation.navigateBack()}
            testID="btn-closeDynamicMenu"
          />
        </View>
      )}
      <ScrollView contentContainerStyle={styles.content}>
        <Txt look="title" isCentred>
          {alert.primaryText}
        </Txt>
        <Txt look="detail" isCentred style={styles.text}>
          {alert.secondaryText}
        </Txt>
        {alert.imageSource ? (
          <VynImage
            source={{ uri: alert.imageSource }}
            style={styles.picture}
            resizeMode="contain"
            {...hiddenFromReaders}
          />
        ) : (
          <View style={styles.gap} />
        )}
        <ActionButton
          text={alert.buttonText}
          onPress={() => void fetchMenuAndNavigate(dispatch, contentModal)}
          disabled={isFetching}
          isMain
          style={styles.button}
          testID="btn-dynamicMenu"
        />
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * `flexGrow` lets a short notice sit in the middle of the page, while a long one can still be
 * scrolled.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WARM_GRAY },
  close: { alignSelf: 'flex-end', padding: 8 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 32, gap: 12 },
  text: { fontSize: 16, lineHeight: 24 },
  picture: { width: 280, height: 220, marginVertical: 12 },
  gap: { height: 32 },
  button: { paddingHorizontal: 40, backgroundColor: colors.BLACK },
});
