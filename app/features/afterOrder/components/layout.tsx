import type { ComponentProps, ReactNode } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { type Drawing, Images } from '@/theme/images';
import { scaledWidth } from '@/theme/scale';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { translate } from '@/utils/language/translation';

interface Holding {
  children?: ReactNode;
}

/** `overlay` lies over what scrolls: toasts and sheets. */
export const Page = ({ children, overlay }: Holding & { overlay?: ReactNode }) => (
  <View style={styles.page}>
    <ScrollView
      contentContainerStyle={styles.content}
      overScrollMode="never"
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      showsVerticalScrollIndicator={false}
    >
      {children}
    </ScrollView>
    {overlay}
  </View>
);

export const Spinner = () => (
  <ActivityIndicator
    size="large"
    color={colors.RED}
    style={styles.spinner}
    accessibilityLabel={translate('loading')}
  />
);

/** The card at the top with the order's status. It is red when the customer has nothing left to do. */
export const Ticket = ({ isRed, children }: Holding & { isRed?: boolean }) => (
  <View style={[styles.ticket, isRed && styles.red]}>{children}</View>
);

/** The CMS's picture if it has one, else our own. */
export const Picture = ({ drawing, url }: { drawing: Drawing; url?: string }) => (
  <View style={styles.disc} {...hiddenFromReaders}>
    {url ? (
      <VynImage
        key={url}
        source={{ uri: cmsPictureUri(url) }}
        style={styles.picture}
        resizeMode="contain"
      />
    ) : (
      <VynImage source={drawing} isSvgImage svgWidth={60} svgHeight={66} />
    )}
  </View>
);

export const Rule = () => <View style={styles.rule} />;

/** A question with its answer below it. */
export const Offer = ({ title, testID, children }: Holding & { title: string; testID: string }) => (
  <View style={styles.offer}>
    <Txt look="heading" isCentred testID={testID}>
      {title}
    </Txt>
    {children}
  </View>
);

/** A link on an order's page. It counts as personal, because its text may be a telephone number. */
export const Link = (props: ComponentProps<typeof TextLink>) => (
  <TextLink look="strong" iconSize={18} isPersonal {...props} />
);

export const Links = ({ children }: Holding) => <View style={styles.links}>{children}</View>;

interface FactProps extends Holding {
  title: string;
  value?: string;
  testID?: string;
}

/** One detail of an order under its title; nothing where there is nothing to tell. */
export const Fact = ({ title, value, testID, children }: FactProps) =>
  value || children ? (
    <View>
      <Txt look="note" tone="grey">
        {title}
      </Txt>
      <Txt isPersonal testID={testID}>
        {value}
      </Txt>
      {children}
    </View>
  ) : null;

interface ToggleProps {
  title: string;
  isOpen: boolean;
  /** Without it the row is only a title. */
  onToggle?: () => void;
  testID: string;
}

/** The row that opens and closes what stands below it. */
export function Toggle({ title, isOpen, onToggle, testID }: ToggleProps) {
  const heading = (
    <Txt look="heading" style={styles.shrinking} isPersonal>
      {title}
    </Txt>
  );
  if (!onToggle)
    return (
      <View style={styles.toggle} testID={testID}>
        {heading}
      </View>
    );
  return (
    <TouchableOpacity
      style={styles.toggle}
      onPress={onToggle}
      accessibilityRole="button"
      aria-expanded={isOpen}
      testID={testID}
    >
      {heading}
      <VynImage
        source={isOpen ? Images.postOrderUpArrow : Images.postOrderDownArrow}
        isSvgImage
        {...hiddenFromReaders}
      />
    </TouchableOpacity>
  );
}

/** An order's details in a frame, below the row that opens them. */
export const Fold = ({ children, ...toggle }: Holding & ToggleProps) => (
  <View style={styles.fold}>
    <Toggle {...toggle} />
    {toggle.isOpen && <View style={styles.folded}>{children}</View>}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  content: { gap: 16, padding: 20, paddingBottom: 40 },
  spinner: { padding: 40 },
  ticket: {
    alignItems: 'center',
    gap: 10,
    paddingVertical: 20,
    paddingHorizontal: scaledWidth(20),
    borderRadius: 12,
    backgroundColor: colors.WARM_GRAY,
  },
  red: { backgroundColor: colors.RED },
  disc: {
    width: 96,
    height: 96,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 48,
    backgroundColor: colors.WHITE,
  },
  picture: { width: 64, height: 64 },
  rule: { height: 1, backgroundColor: colors.LIGHT_GRAY },
  offer: {
    alignItems: 'center',
    gap: 10,
    paddingTop: 20,
    borderTopWidth: 1,
    borderColor: colors.LIGHT_GRAY,
  },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24 },
  shrinking: { flexShrink: 1 },
  toggle: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 52,
  },
  fold: {
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.INACTIVE_GRAY,
  },
  folded: { gap: 12, paddingBottom: 16 },
});

export const wide = StyleSheet.create({ button: { alignSelf: 'stretch', width: 'auto' } }).button;
