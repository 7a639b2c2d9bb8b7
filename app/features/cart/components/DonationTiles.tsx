/*
 * Draws donation amounts as a radio group, with a field for a typed amount, and hands the picked
 * tile to onGive. What is lit comes either from the tile the basket holds or from a local draft,
 * which remembers the held tile it was begun over. Once the basket holds something else the draft
 * no longer matches and lapses, without an effect to reset it. Outside a pop-up a fixed tile is
 * given as soon as it is pressed; the typed amount, and amounts in a pop-up, wait for the button.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { stateForReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { Txt } from '@/components/texts/Txt';
import { NON_NUM_REGEX } from '@/config/appConstants';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { isNotNow, isOthers, isOutOfRange, type Tile } from '../rules/donations';
import { MarketPicture } from './MarketPicture';
import { layout } from './parts';

export const CharityPicture = () => (
  <MarketPicture field="addLumenImage" label={translate('addLumenLogo')} />
);

interface Props {
  title?: string;
  text?: string;
  tiles: Tile[];
  /**
   * Not called for the "not now" and "other" tiles, which wordsOf translates itself.
   */
  textOf: (tile: Tile) => string;
  /** The label of the tile that the basket holds, and its value. */
  held: Tile;
  /**
   * Serves the typed amount: the field's label, its upper limit, the message for a number out of
   * range and, if wanted, a text for what a number in range comes to.
   */
  entry: { title?: string; most?: number; error: string; priceOf?: (value: number) => string };
  /** In a pop-up a tile only selects, and a button gives. */
  isInPopUp?: boolean;
  onGive: (tile: Tile) => void;
}

/** The tiles of either kind of donation. What is lit follows the basket, unless a choice is under way. */
export function DonationTiles({
  title,
  text,
  tiles,
  textOf,
  held,
  entry,
  isInPopUp,
  onGive,
}: Props) {
  // Label and value together identify the held tile. If the basket goes from label "5", value 5 to
  // label "10", value 10, the key turns from "5 5" into "10 10", and a draft begun over "5 5" is
  // ignored.
  const heldKey = `${held.label} ${held.value}`;
  // A missing `typed` means that nothing has been typed yet, while an empty one means that the
  // field was cleared; the two must stay apart for the fallback to the held amount below.
  const [draft, setDraft] = useState<{ over: string; label: string; typed?: string }>();
  const { label: lit, typed } =
    draft?.over === heldKey ? draft : { label: held.label, typed: undefined };
  // If the basket holds a typed amount of 7, the field starts at "7"; if it holds a fixed tile,
  // the field starts empty. A cleared field stays empty, because ?? lets an empty string through.
  const digits = typed ?? (isOthers(held.label) ? String(held.value) : '');
  const isWrong = isOutOfRange(digits, entry.most);
  // An empty field becomes 0, which the check for a positive value below turns down. If no tile
  // carries the lit label, nothing is chosen and the button stays disabled.
  const chosen = isOthers(lit)
    ? { label: lit, value: Number(digits) }
    : tiles.find(({ label }) => label === lit);
  // The last test compares amounts and not labels, so typing the amount that the basket already
  // holds does not enable the button.
  const canGive =
    chosen !== undefined &&
    chosen.value > 0 &&
    !(isOthers(lit) && isWrong) &&
    chosen.value !== held.value;

  // A press either starts a draft or gives at once. Outside a pop-up, pressing the tile that is
  // already held gives nothing again, though it does drop a draft. In a pop-up "not now" is passed
  // on even when it is the held tile, so the caller hears of it each time.
  function press(tile: Tile) {
    const waits = isOthers(tile.label) || (isInPopUp && !isNotNow(tile.label));
    setDraft(waits ? { over: heldKey, label: tile.label } : undefined);
    if (!waits && (isInPopUp || tile.label !== held.label)) onGive(tile);
  }

  function wordsOf(tile: Tile) {
    if (isNotNow(tile.label)) return translate('notNow');
    return isOthers(tile.label) ? translate('other') : textOf(tile);
  }

  // Typing and clearing both write a draft with the current held key; without that key the new
  // text would be ignored on the next render. The button leaves the draft alone after giving,
  // since it lapses by itself when the held tile changes.
  return (
    <View style={layout.column}>
      <View style={layout.row}>
        <View style={layout.fill}>
          <Txt look="name">{title}</Txt>
          <Txt look="detail" tone="grey">
            {text}
          </Txt>
        </View>
        <CharityPicture />
      </View>
      <View style={styles.grid} role="radiogroup">
        {tiles.map((tile) => (
          <Pressable
            key={tile.label}
            role="radio"
            {...stateForReaders({ checked: tile.label === lit })}
            onPress={() => press(tile)}
            style={({ pressed }) => [
              styles.tile,
              tile.label === lit && styles.lit,
              pressed && layout.dimmed,
            ]}
            testID="btn-donationTile"
          >
            <Txt look="detail" isCentred tone={tile.label === lit ? 'white' : 'black'}>
              {wordsOf(tile)}
            </Txt>
          </Pressable>
        ))}
      </View>
      {isOthers(lit) && (
        <>
          <View style={layout.row}>
            <MarketPicture field="addLumenLogo" />
            <View style={layout.fill}>
              <TextInputWithRightImageComponent
                placeHolderText={entry.title}
                accessibilityLabel={translate('donationEntryField')}
                value={digits}
                onChangeText={(input) =>
                  setDraft({ over: heldKey, label: lit, typed: input.replace(NON_NUM_REGEX, '') })
                }
                maxLength={3}
                showMandatory={false}
                keyboardType="numeric"
                errorFlag={isWrong}
                errorMessage={entry.error}
                isEnabled={digits !== ''}
                imageSource={Images.darkCancel}
                isSvgImage
                onPressRightIcon={() => setDraft({ over: heldKey, label: lit, typed: '' })}
                testID="txt-donationEntry"
              />
            </View>
          </View>
          {digits !== '' && !isWrong && entry.priceOf && (
            <Txt look="name">{entry.priceOf(Number(digits))}</Txt>
          )}
        </>
      )}
      {(isInPopUp || isOthers(lit)) && (
        <ActionButton
          text={held.value > 0 ? translate('updateDonation') : translate('addDonation')}
          onPress={() => chosen && onGive(chosen)}
          isMain={isInPopUp}
          disabled={!canGive}
          testID={isOthers(lit) ? 'updateDonationBtnID' : 'modalAddDonationBtnID'}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: {
    width: '31%',
    minWidth: 76,
    minHeight: 48,
    justifyContent: 'center',
    padding: 4,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: colors.DARKER_GRAY,
  },
  lit: { borderColor: colors.BRAND_BLACK, backgroundColor: colors.BRAND_BLACK },
});
