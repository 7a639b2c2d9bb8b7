import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { buildNumber, installedVersion } from '@/platform/deviceInfo';
import { overTheAir } from '@/platform/overTheAir';
import { openOutside } from '@/platform/webPage/addresses';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { type Entry, iconOf } from '../rules/content';
import { shared } from '../styles';
import { CmsIcon, SmallPrint, Touch } from './parts';

/**
 * Returns the plain build number at once and renders again when an update's label is known. With
 * build 120 and label v3, the text goes from 120 to 120.v3.
 */
function useBuildNumber(): string {
  const [label, setLabel] = useState<string>();
  useEffect(() => {
    // Asked once per mount. No update leaves the label undefined, and a failed query is swallowed
    // on purpose by the second handler: both keep the plain build number.
    overTheAir.getUpdateMetadata().then(
      (update) => setLabel(update?.label),
      () => undefined,
    );
  }, []);
  return label ? `${buildNumber()}.${label}` : buildNumber();
}

export function MoreFooter({
  socialLinks,
  legalNotice,
}: {
  socialLinks: Entry[];
  legalNotice: string;
}) {
  // Tenants choose whether the icons may break onto a second row; without a setting they stay on
  // one.
  const wraps = useTenantValue('componentOptions.app.more.activeSocialIconsWrapping', false);
  const version = { appVersion: installedVersion(), buildNumber: useBuildNumber() };
  // Links come from content and may lack fields, so a missing address is passed on as an empty
  // text. Screen readers hear legalNotice in place of the visible version line.
  return (
    <View style={shared.block}>
      <View style={[styles.icons, wraps && styles.wrapping]}>
        {socialLinks.map(({ fields = {} }, index) => (
          <Touch
            key={index}
            style={styles.icon}
            accessibilityLabel={fields.title}
            onPress={() => openOutside(fields.externalurl ?? '')}
            testID="btn-social"
          >
            <CmsIcon url={iconOf(fields)} size={22} />
          </Touch>
        ))}
      </View>
      <SmallPrint isCentred accessibilityLabel={legalNotice} testID="txt-copyRight">
        {translate('copyRight', version)}
      </SmallPrint>
    </View>
  );
}

/**
 * A radius of 23 is just over half of 45, which makes each icon's ground a circle.
 */
const styles = StyleSheet.create({
  icons: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  wrapping: { flexWrap: 'wrap' },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 45,
    height: 45,
    borderRadius: 23,
    backgroundColor: colors.WARM_GRAY,
  },
});
