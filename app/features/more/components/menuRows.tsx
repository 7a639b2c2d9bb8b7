/*
 * Draws the CMS's menu entries as pressable rows, one list for the header and one for the
 * sub-header. A header entry with a `category` becomes a folding group; the other rows need a
 * target that `leadsOn` accepts. Plain rows hand their link to the caller's `onPress`, while links
 * inside a group open and log themselves here. The one piece of state is each group's open flag.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { labelOnPhones, stateForReaders } from '@/components/accessibility';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { sharedConstants } from '@/config/sharedConstants';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { leadsOn, logFooterClick, openWebPage } from '../links';
import { type Block, type Entry, iconOf } from '../rules/content';
import { SVG } from '../rules/menu';
import { MARGIN, shared } from '../styles';
import { CmsIcon, SmallPrint, Touch } from './parts';

interface RowsProps {
  /**
   * Drawn in this order. An entry without `fields` is treated as an empty link.
   */
  entries: Entry[];
  /** The second look: grey bands instead of lines. */
  isV2: boolean;
  /**
   * Receives the bare block, not the entry around it, and is not called for links inside a group.
   */
  onPress: (link: Block) => void;
}

const leadingTo = ({ linkText }: Block) => ({
  ...labelOnPhones(linkText),
  accessibilityHint: translate('navigateToOtherScreen'),
});

/**
 * Decides by the desktop picture's content type but draws the mobile picture that `iconOf` finds,
 * so an entry needs both for an arrow to appear.
 */
function RightArrow({ link }: { link: Block }) {
  const isDrawing = link.icon?.fields?.desktopImage?.fields?.file?.contentType === SVG;
  return isDrawing && <CmsIcon url={iconOf(link)} size={16} />;
}

/**
 * Starts as a circle, since the radius of 12 is half of the minimum 24, and widens into a pill
 * when the number plus 5 of padding on each side needs more room.
 */
const BadgeComponent = ({ count }: { count: number }) => (
  <View style={styles.badge} testID="badgeContainer">
    <SmallPrint tone="white" style={styles.count}>
      {count}
    </SmallPrint>
  </View>
);

/** A group of the chain's pages, folded at first. */
function BrandPagesComponent({
  group: { category = '', links = [] },
  isV2,
}: {
  group: Block;
  isV2: boolean;
}) {
  // Each group has its own flag, so unfolding one leaves the others as they are, and a remounted
  // group is folded again.
  const [isOpen, setOpen] = useState(false);
  // Does for a group's links what `navigateToNext` does for plain rows, but treats each as a web
  // page and never looks at `linkId`.
  const open = (link: Block) => {
    openWebPage(link);
    logFooterClick(link.linkText ?? '');
  };
  return (
    <View>
      <Touch
        style={[shared.row, isV2 && styles.band]}
        accessibilityLabel={`${category} ${translate(isOpen ? 'expanded' : 'collapsed')}`}
        {...stateForReaders({ expanded: isOpen })}
        onPress={() => {
          setOpen(!isOpen);
          // Logged on folding as well as on unfolding, with nothing to tell the two apart.
          logFooterClick(category);
        }}
        testID="ArrowButton"
      >
        <Txt look={isV2 ? 'strong' : 'firm'} style={shared.grow}>
          {category}
        </Txt>
        <Icon source={isOpen ? Images.accordionUpArrow : Images.accordionDownArrow} size={16} />
      </Touch>
      {isOpen &&
        links.map(({ fields = {} }, index) => (
          <Touch
            key={index}
            style={styles.brandLink}
            {...leadingTo(fields)}
            onPress={() => open(fields)}
            testID="LinkButton"
          >
            <Txt look="firm">{fields.linkText}</Txt>
          </Touch>
        ))}
    </View>
  );
}

/** `cardCount` stands on the account's row, where there is one to show. */
export const HeaderRows = ({
  entries,
  isV2,
  onPress,
  cardCount = 0,
}: RowsProps & { cardCount?: number }) => (
  <View>
    {entries.map(({ fields: link = {} }, index) => {
      // Has to come before the target check, because a group needs no URL or ID of its own. The
      // category is also the key that keeps the open flag with its group, so groups need different
      // categories.
      if (link.category)
        return <BrandPagesComponent key={link.category} group={link} isV2={isV2} />;
      if (!link.linkText || !leadsOn(link)) return null;
      // Only the CMS's spelling is lowered, so the constant itself must be in lower case to match.
      const isAccount = link.linkId?.toLowerCase() === sharedConstants.accountLinkID;
      return (
        <Touch
          key={index}
          style={[shared.row, isV2 && styles.band]}
          {...leadingTo(link)}
          onPress={() => onPress(link)}
          testID="btn-navigateToOtherScreenHeader"
        >
          <View style={[shared.line, shared.grow]}>
            <Txt look={isV2 ? 'strong' : 'firm'} style={shared.shrink}>
              {link.linkText}
            </Txt>
            {isAccount && cardCount > 0 && <BadgeComponent count={cardCount} />}
          </View>
          <RightArrow link={link} />
        </Touch>
      );
    })}
  </View>
);

/**
 * `flatMap` turns an entry without a target into an empty array, so it leaves nothing behind in
 * the list. Arrows appear only in the second look and only when the text is not centred.
 */
export const SubHeaderRows = ({
  entries,
  isV2,
  isCentred,
  onPress,
}: RowsProps & { isCentred: boolean }) => (
  <View>
    {entries.flatMap(({ fields: link = {} }, index) =>
      !leadsOn(link) ? (
        []
      ) : (
        <Touch
          key={index}
          style={[shared.row, styles.low, !isV2 && styles.bare]}
          {...leadingTo(link)}
          onPress={() => onPress(link)}
          testID="btn-navigateToOtherScreenSubHeader"
        >
          <SmallPrint isCentred={isCentred} style={shared.grow}>
            {link.linkText}
          </SmallPrint>
          {isV2 && !isCentred && <RightArrow link={link} />}
        </Touch>
      ),
    )}
  </View>
);

/**
 * `band` and `bare` work by standing after `shared.row` in the style arrays: the later
 * `borderBottomWidth: 0` wins. Placed before it, they could not take the line away.
 */
const styles = StyleSheet.create({
  band: {
    marginBottom: 8,
    paddingHorizontal: 16,
    borderBottomWidth: 0,
    borderRadius: 8,
    backgroundColor: colors.WARM_GRAY,
  },
  low: { minHeight: 44 },
  bare: { borderBottomWidth: 0 },
  brandLink: { justifyContent: 'center', minHeight: 48, paddingHorizontal: MARGIN },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 24,
    minHeight: 24,
    paddingHorizontal: 5,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.WHITE,
    backgroundColor: colors.RED,
  },
  count: { fontWeight: '700' },
});
