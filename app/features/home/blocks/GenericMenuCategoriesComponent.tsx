/*
 * Draws the menu's categories as tiles: a large one, small ones two to a row, and a last one for
 * the whole menu. The categories come from Redux, and tilesOf decides which is large and which are
 * small. While the menu is on its way, empty tiles of the same sizes hold the places. All presses
 * run through Tile, which makes sure of an order type and of the category before it opens the
 * menu.
 */
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { imageEndPointURL } from '@/api/endpoints';
import { hiddenFromReaders } from '@/components/accessibility';
import { SectionHeading } from '@/components/page/SectionHeading';
import { VynImage } from '@/components/pictures/VynImage';
import { getImageUrlQueryParam } from '@/components/pictures/VynProductImage';
import { Txt } from '@/components/texts/Txt';
import { MENU_CHANGE_MODAL } from '@/config/appConstants';
import { selectMenuCategories } from '@/features/menu';
import { checkAndShowCategoryExpiredModal } from '@/features/product';
import type { MenuCategory } from '@/records/menu';
import { selectIsLocalized } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { deviceWidth } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { createImageUri } from '@/utils/cms/imageUri';
import { translate } from '@/utils/language/translation';
import { displayNameOf } from '@/utils/ordering/displayName';

import { looks, MARGIN, RADIUS } from '../components/looks';
import { tilesOf } from '../rules/tiles';
import { chooseOrderType, showCategory } from '../steps/toMenu';

/**
 * Used both between the tiles and in the sum for their width; the two have to agree, or a pair no
 * longer fits its row.
 */
const GAP = 12;

interface TileProps {
  /** None for the whole menu. */
  category?: MenuCategory;
  isLarge?: boolean;
}

/**
 * The frame that category tiles and the tile for the whole menu share. The label sits on the
 * pressable itself, which is why the pictures and names inside are kept from screen readers.
 */
function Tile({ category, isLarge, children }: TileProps & { children: ReactNode }) {
  const localized = useSelector(selectIsLocalized);
  function open() {
    // The order matters: without a localized order the customer is sent to choose an order type,
    // and the category is not looked at yet. Then a true answer from the expiry check ends the
    // press. The tile for the whole menu has no category, so it skips that check and calls
    // showCategory with undefined.
    if (!localized) return chooseOrderType();
    if (category && checkAndShowCategoryExpiredModal(category.id, MENU_CHANGE_MODAL)) return;
    showCategory(category?.url ?? category?.name);
  }
  return (
    <Pressable
      onPress={open}
      role="button"
      accessibilityLabel={category ? displayNameOf(category) : translate('viewAllMenu')}
      style={({ pressed }) => [styles.tile, isLarge && styles.large, pressed && looks.pressed]}
      testID={`tile-${category?.url ?? 'all'}`}
    >
      {children}
    </Pressable>
  );
}

/**
 * Cut off after two lines, so that a long name cannot stretch its row much. The smaller type
 * applies to small tiles only.
 */
const TileName = ({ isLarge, children }: { isLarge?: boolean; children: string }) => (
  <Txt
    look={isLarge ? 'title' : 'heading'}
    isCentred
    style={!isLarge && styles.name}
    role="none"
    numberOfLines={2}
    testID="txt-categoriesImageText"
  >
    {children}
  </Txt>
);

function CategoryTile({ category, isLarge }: TileProps & { category: MenuCategory }) {
  const tenantId = useTenantValue('tenantId', '');
  const version = useTenantValue('imageVersion', '1.0');
  const hidesName = useTenantValue('componentOptions.homePage.hideCategoryNameOnHomeTiles', false);
  // Builds the address of a catalogue picture. The version is passed for the category's own
  // picture but not for the general one that stands in for it.
  const inCatalogue = (kind: string, name: string, ver?: string) =>
    createImageUri(imageEndPointURL(), tenantId, '', name, '.jpg', kind, ver);
  // The CMS picture goes first, asked for at 400 for the large tile and 300 for a small one. If
  // that gives an empty address, the catalogue picture named by the first imageName is used. The
  // address is also the picture's key below, so a new one mounts a new picture and drops what the
  // old one had noted about its loading.
  const uri =
    cmsPictureUri(getImageUrlQueryParam(category.content, 0, isLarge ? 400 : 300)) ||
    inCatalogue('categories', category.imageName?.[0]?.value ?? '', version);

  return (
    <Tile category={category} isLarge={isLarge}>
      <VynImage
        key={uri}
        source={{ uri }}
        altImageSource={{ uri: inCatalogue('items', 'no-image') }}
        resizeMode="contain"
        style={isLarge ? styles.largePicture : styles.picture}
        {...hiddenFromReaders}
      />
      {!hidesName && <TileName isLarge={isLarge}>{displayNameOf(category)}</TileName>}
    </Tile>
  );
}

/** Keeps a category's place, in its very size, so that nothing below it moves when it comes. */
const EmptyTile = ({ isLarge }: Pick<TileProps, 'isLarge'>) => (
  <View style={[styles.tile, isLarge && styles.large]} {...hiddenFromReaders}>
    <View style={isLarge ? styles.largePicture : styles.picture} />
    <TileName isLarge={isLarge}> </TileName>
  </View>
);

/** With the tile for the whole menu they fill three rows below the large one. */
const USUAL_SMALL_TILES = 5;

/** The menu has not been loaded yet, but is about to be. */
function useIsMenuComing(): boolean {
  // True with an empty menu that is loading, and also before the request has started, so that the
  // empty tiles are there from the first draw. An error or an answer without categories ends the
  // wait, so the placeholders do not stay for good. Where the tenant does not want the menu
  // fetched here, only a loading that is under way counts.
  const isWanted = useTenantValue('componentOptions.app.home.callFetchMenu', true);
  return useSelector(
    ({ menuReducer: { data, error, isLoading, isFetchResponseLoaded } }: RootState) =>
      data.categories.length === 0 && (isLoading || (isWanted && !error && !isFetchResponseLoaded)),
  );
}

/** The way into the menu: a tile for each category, and one for all of it. */
export function GenericMenuCategoriesComponent() {
  const categories = useSelector(selectMenuCategories);
  const url = useTenantValue('mobilesecretmenuname', '');
  const isUnlocked = useSelector((state: RootState) => state.SecretMenuReducer.unlockedSecretMenu);
  // The secret menu's url and its unlocked state take part in the choice of tiles, so unlocking it
  // draws this list anew.
  const { large, small } = tilesOf(categories, { url, isUnlocked });
  const isComing = useIsMenuComing();

  // The index in the key keeps the keys distinct even if an id occurs twice. The last tile stands
  // outside of the conditions, so the menu can be reached while categories are still missing or
  // have failed to load.
  return (
    <View style={looks.block}>
      <SectionHeading title={translate('browsecategory')} testID="txt-browseCategoriesHeadline" />
      <View style={styles.tiles}>
        {isComing && <EmptyTile isLarge />}
        {isComing &&
          Array.from({ length: USUAL_SMALL_TILES }, (_, index) => <EmptyTile key={index} />)}
        {large && <CategoryTile category={large} isLarge />}
        {small.map((category, index) => (
          <CategoryTile key={`${category.id}-${index}`} category={category} />
        ))}
        <Tile>
          <VynImage source={Images.lastItem} isSvgImage {...hiddenFromReaders} />
          <View style={looks.row}>
            <Txt look="heading" style={looks.shrinks} role="none" testID="txt-viewAllMenu">
              {translate('viewAllMenu')}
            </Txt>
            <ArrowRight size={18} color={colors.RED} />
          </View>
        </Tile>
      </View>
    </View>
  );
}

/**
 * A tile takes half of what the margins and the gap leave, rounded down so that a fraction cannot
 * push the second tile onto the next row. If MARGIN were 16, a width of 375 would leave 331, so
 * each tile gets 165 and flexGrow shares out the last point. A tile alone in its row grows to the
 * full width. The large style has to come after tile in the style list, as its width replaces the
 * half.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  tile: {
    flexGrow: 1,
    width: Math.floor((deviceWidth - 2 * MARGIN - GAP) / 2),
    minHeight: 140,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 12,
    borderRadius: RADIUS,
    backgroundColor: colors.PLATE,
  },
  name: { fontSize: 16, lineHeight: 22, letterSpacing: 0 },
  large: { width: '100%' },
  picture: { alignSelf: 'stretch', height: 96 },
  largePicture: { alignSelf: 'stretch', height: 150 },
});
