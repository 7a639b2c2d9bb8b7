/*
 * Draws a deal or a product as a card with picture, title, price line and, for the member's deals,
 * an end text. DealCard reads the price from the item's first availability entry and gets the
 * picture's address from useItemPicture, which combines the item with tenant and store values.
 * DealGrid sets the cards in rows, and MenuBanner draws a wide picture.
 */
import Clock from 'lucide-react-native/icons/clock';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSelector } from 'react-redux';

import { imageEndPointURL } from '@/api/endpoints';
import { asOldPrice } from '@/components/texts/asOldPrice';
import { Txt } from '@/components/texts/Txt';
import { convertCurrency } from '@/features/basket';
import type { RewardItem } from '@/records/coupon';
import { selectBucketSize } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { createImageUri, itemsImage, noImageVal } from '@/utils/cms/imageUri';

import { isAbsolute } from '../rules/coupons';
import { BLOCK_WIDTH, blockStyles } from './blocks';
import { compact } from './looks';
import { Picture } from './Picture';

interface Props {
  title: string;
  item?: RewardItem;
  /** Only for the member's deals. Their price is struck through even if there is no lower one. */
  endText?: string;
  /** Of a deal that is used or has ended: it is greyed out and takes no press. */
  over?: { label: string; tag: ReactNode };
  onPress: () => void;
  testID: string;
}

/**
 * Gives Picture an address and a fallback. A missing or blank name becomes noImageVal. An absolute
 * address is used as it is; other names get the tenant, the bucket and the image version. This is
 * a hook that DealCard calls in the midst of its JSX, so that call must not become conditional.
 */
function useItemPicture(item?: RewardItem) {
  const { tenantId, authoredContent } = useTenant();
  const bucket = useSelector(selectBucketSize);
  const version = authoredContent?.appUpdate?.minSupportedVersion?.imageVersion;
  const name = item?.imageName?.[0]?.value.trim() || noImageVal;
  const base = imageEndPointURL();
  return {
    uri: isAbsolute(name)
      ? name
      : createImageUri(base, tenantId, bucket, name, '.png', itemsImage, version),
    fallback: createImageUri(base, tenantId, '', noImageVal, '.png', itemsImage),
  };
}

/** A deal, or a product of the exclusive menu. */
export function DealCard({ title, item, endText, over, onPress, testID }: Props) {
  const { price, promoPrice = 0 } = item?.availability?.[0] ?? {};
  // With an endText, a price of 0 counts as none and is written as '--'. Without one, 0 is a price
  // like any other and only undefined gives '--'.
  const hasPrice = endText ? Number(price) > 0 : price !== undefined;
  // A price of 50 with a promoPrice of 40 shows 50 struck through and 40 in red. The same price
  // with only an endText shows 50 struck through and nothing beside it.
  const isStruck = promoPrice > 0 || Boolean(endText);
  const written = hasPrice ? convertCurrency(Number(price)) : '--';
  // When over is set, its label and the title replace the card's texts for screen readers.
  // Otherwise the label is undefined and the texts inside speak for themselves.
  return (
    <TouchableOpacity
      activeOpacity={0.8}
      onPress={onPress}
      disabled={Boolean(over)}
      style={styles.card}
      accessibilityRole="button"
      aria-label={over && `${title}, ${over.label}`}
      testID={testID}
    >
      <View style={styles.plate}>
        <Picture {...useItemPicture(item)} width="100%" height="100%" resizeMode="contain" />
      </View>
      <View style={styles.texts}>
        <Txt look="strong" style={compact}>
          {title}
        </Txt>
        <View style={styles.row}>
          <Txt
            look={isStruck ? 'small' : 'strong'}
            tone={isStruck ? 'grey' : 'black'}
            style={isStruck ? styles.struck : compact}
            {...(isStruck ? asOldPrice(written) : { children: written })}
          />
          {promoPrice > 0 && (
            <Txt look="strong" tone="red" style={compact}>
              {convertCurrency(promoPrice)}
            </Txt>
          )}
        </View>
        {Boolean(endText) && (
          <View style={styles.row}>
            <Clock size={14} color={colors.DARK_GRAY} />
            <Txt look="small" tone="grey">
              {endText}
            </Txt>
          </View>
        )}
      </View>
      {over && <View style={styles.veil}>{over.tag}</View>}
    </TouchableOpacity>
  );
}

/**
 * A card is 48.5% wide, so two fill 97% of a row and space-between leaves 3% as the gap. A last
 * card without a partner stands at the left.
 */
export const DealGrid = ({ children }: { children: ReactNode }) => (
  <View style={styles.grid}>{children}</View>
);

/**
 * Keeps the proportion 357 to 225: a BLOCK_WIDTH of 357 would give a height of 225.
 */
export const MenuBanner = ({ uri }: { uri: string }) => (
  <Picture
    uri={uri}
    width={BLOCK_WIDTH}
    height={(BLOCK_WIDTH * 225) / 357}
    style={blockStyles.card}
  />
);

/**
 * The veil is positioned absolutely and rendered last, so it covers the whole card, with the tag
 * at the upper right. overflow: 'hidden' cuts the plate and the veil to the card's round corners.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  card: {
    width: '48.5%',
    borderWidth: 1,
    borderColor: colors.GAINSBORO,
    borderRadius: 12,
    overflow: 'hidden',
  },
  plate: { height: 140, padding: 16, backgroundColor: colors.PLATE },
  texts: { gap: 4, padding: 10 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  struck: { textDecorationLine: 'line-through' },
  veil: {
    position: 'absolute',
    inset: 0,
    alignItems: 'flex-end',
    padding: 8,
    backgroundColor: colors.WHITISH_GRAY_OPACITY,
  },
});
