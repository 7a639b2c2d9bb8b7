/*
 * Draws the search field above the deployments and, below it, the state of their loading. It keeps
 * no state: text, flags and error come in as props, and typing or retrying is handed back to the
 * caller.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { VynButton } from '@/components/buttons/VynButton';
import VynTextInputWithImage from '@/components/inputs/VynTextInputWithImage';
import { Txt } from '@/components/texts/Txt';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';

interface DeploymentsListHeaderProps {
  search?: string;
  hasData?: boolean;
  isRunning?: boolean;
  error?: unknown;
  onSearch?: (text: string) => void;
  onRefresh?: () => void;
}

const doNothing = () => undefined;

export function DeploymentsListHeader({
  search = '',
  hasData,
  isRunning = false,
  error,
  onSearch = doNothing,
  onRefresh = doNothing,
}: DeploymentsListHeaderProps) {
  // The spinner and the empty message exclude each other and appear only without data. The error
  // box is independent of both, so a failed first load shows it beneath the empty message, and a
  // failed refresh shows it while earlier items stay. A search that matches nothing also brings up
  // the empty message, since the caller counts the filtered items.
  return (
    <View style={styles.header}>
      <VynTextInputWithImage
        value={search}
        changeText={onSearch}
        placeHolderText="Search deployment..."
        imageSource={Images.searchWhiteIcon}
        isSvgImage
      />
      {!hasData && isRunning && <ActivityIndicator size={60} color={colors.RED} />}
      {!hasData && !isRunning && <Txt isCentred>There are no deployments. Pull to refresh</Txt>}
      {Boolean(error) && (
        <View style={styles.error} accessibilityRole="alert">
          <Txt isCentred>{'\u26A0\uFE0F'} We cannot load deployments list</Txt>
          <VynButton
            buttonText="Retry"
            onPress={onRefresh}
            customButtonStyles={appStyles.whiteButton}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 16, paddingVertical: 16 },
  error: {
    gap: 12,
    padding: 16,
    borderRadius: 12,
    backgroundColor: colors.ERROR_PINK_BACKGROUND,
  },
});
