import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/VynImage';
import type { StoreDetails } from '@/records/store';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, newBody1MDBold } from '@/theme/fonts';
import { type Drawing, Images } from '@/theme/images';
import { translate } from '@/utils/translation';

import { mapOnPress, onPressContact } from '../../links';
import { phoneOf } from '../../rules/storePage';

interface LinkProps {
  icon: Drawing;
  text: string;
  label?: string;
  onPress: () => void;
  testID: string;
}

const Link = ({ icon, text, label = text, onPress, testID }: LinkProps) => (
  <TouchableOpacity
    style={styles.link}
    onPress={onPress}
    accessibilityRole="link"
    accessibilityLabel={label}
    testID={testID}
  >
    <VynImage source={icon} isSvgImage svgWidth={18} svgHeight={18} {...hiddenFromReaders} />
    <Text style={[appStyles.body_medium_r, brandSansMedium(), newBody1MDBold, styles.text]}>
      {text}
    </Text>
  </TouchableOpacity>
);

/** Ways to reach the store: by phone, and on the map. */
export function StoreLinks({ store }: { store: StoreDetails }) {
  const phone = phoneOf(store);
  return (
    <View style={styles.row}>
      <Link
        icon={Images.getDirection}
        text={translate('getDirections')}
        onPress={() => mapOnPress(store)}
        testID="btn-modalGetDirections"
      />
      {phone !== '' && (
        <Link
          icon={Images.callBlack}
          text={phone}
          label={`${translate('contactInfoTitle')} ${phone}`}
          onPress={() => void onPressContact(phone)}
          testID="btn-modalPhoneNo"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  text: { color: colors.BLACK, textDecorationLine: 'underline' },
});
