import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { VynButton } from '@/components/buttons/VynButton';
import VynTextInputWithImage from '@/components/inputs/VynTextInputWithImage';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { BrandSansRegular } from '@/theme/fonts';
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
      {!hasData && !isRunning && (
        <Text style={[styles.text, BrandSansRegular()]}>
          There are no deployments. Pull to refresh
        </Text>
      )}
      {Boolean(error) && (
        <View style={styles.error} accessibilityRole="alert">
          <Text style={[styles.text, BrandSansRegular()]}>
            {'\u26A0\uFE0F'} We cannot load deployments list
          </Text>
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
  text: { color: colors.BLACK, fontSize: 16, lineHeight: 24, textAlign: 'center' },
  error: {
    gap: 12,
    padding: 16,
    borderRadius: 12,
    backgroundColor: colors.ERROR_PINK_BACKGROUND,
  },
});
