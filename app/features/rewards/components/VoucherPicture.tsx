/*
 * Lays a voucher's picture over a background in a frame of fixed height; if either address is not
 * valid, Picture leaves that layer out and the grey of the frame shows instead.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/theme/colors';

import { getRewardImageUri } from '../pictures';
import type { Voucher } from '../rules/collection';
import { Picture } from './Picture';

/** A voucher's card on the programme's background. */
export const VoucherPicture = ({ voucher, ground }: { voucher: Voucher; ground: string }) => (
  <View style={styles.frame}>
    <Picture uri={ground} width="100%" height="100%" style={styles.ground} />
    <Picture
      uri={getRewardImageUri(voucher)}
      width={92}
      height={125}
      resizeMode="contain"
      style={styles.card}
    />
  </View>
);

/**
 * The background is absolute, so it takes no room and the card stays centred: 125 high in a frame
 * of 150 leaves 12.5 above and below.
 */
const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 150,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: colors.GREY_LIGHT,
  },
  ground: { position: 'absolute' },
  card: { borderRadius: 10 },
});
