/*
 * Draws the member code as a QR picture, with its countdown and a refresh button beneath. The
 * caller owns the code, the seconds and the reset, so nothing here holds state or runs a timer.
 * While the code is empty the square stays blank at its full size, so the row below keeps its
 * place.
 */
import { create } from 'qrcode';
import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { countdownText } from '@/utils/time/clockTexts';

import { Icon, layout, sized } from './parts';

function QrImage({ text }: { text: string }) {
  // Array.from is used because data is a typed array, whose own map could give back only numbers,
  // not path texts.
  const { size, data } = create(text, { errorCorrectionLevel: 'M' }).modules;
  // The modules lie row by row in one flat list. With a size of 21, entry 45 is column 3 of row 2,
  // and if dark it gives "M3 2h1v1h-1z", a square one unit wide.
  const squares = Array.from(data, (isDark, at) =>
    isDark ? `M${at % size} ${Math.floor(at / size)}h1v1h-1z` : '',
  );
  return (
    <View role="img" aria-label={translate('memberCode')} style={layout.fill} testID="memberCode">
      <Svg width="100%" height="100%" viewBox={`0 0 ${size} ${size}`}>
        <Path d={squares.join('')} fill={colors.DARK_BLACK} />
      </Svg>
    </View>
  );
}

interface Props {
  /** Empty while there is none. */
  code: string;
  timerSeconds: number;
  handleResetTimerClick: () => void;
  renderV2UI: boolean;
}

export function QRCodeSection({ code, timerSeconds, handleResetTimerClick, renderV2UI }: Props) {
  // Without renderV2UI the code stands in a box 160 wide, so a side of 128 leaves 16 free to its
  // left and right.
  const side = renderV2UI ? 200 : 128;
  return (
    <View style={[layout.centred, !renderV2UI && [appStyles.box_shadow, styles.box]]}>
      <View style={{ width: side, height: side }} {...replayPrivacy('fs-exclude')}>
        {code !== '' && <QrImage text={code} />}
      </View>
      <View style={layout.row}>
        <Txt look="strong" style={[sized(14), styles.timer]} role="timer" testID="codeTimer">
          {countdownText(timerSeconds)}
        </Txt>
        <Pressable
          role="button"
          aria-label={translate('refreshMemberCode')}
          onPress={handleResetTimerClick}
          hitSlop={8}
          style={({ pressed }) => [styles.refresh, pressed && styles.pressed]}
          testID="btn-refreshCode"
        >
          <Icon source={Images.refresh} size={renderV2UI ? 24 : 16} />
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    width: 160,
    minHeight: 178,
    paddingTop: 16,
    borderRadius: 8,
    backgroundColor: colors.WHITE,
  },
  timer: { minWidth: 44, marginLeft: 12, textAlign: 'right', fontVariant: ['tabular-nums'] },
  refresh: { padding: 9 },
  pressed: { opacity: 0.5 },
});
