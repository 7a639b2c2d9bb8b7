import Star from 'lucide-react-native/icons/star';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAttempt } from '@/components/hooks/useAttempt';
import { Txt } from '@/components/texts/Txt';
import { redirectUri } from '@/config/appConstants';
import { config } from '@/config/reader';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { colors } from '@/theme/colors';
import { openAuthBrowser } from '@/utils/customer/signIn';
import { getLanguage, translate } from '@/utils/language/translation';

import { Touch, useClosingHeader } from '../components/parts';
import { surveyLink, type SurveyPayload } from '../rules/survey';
import { shared } from '../styles';

const STARS = [1, 2, 3, 4, 5];

/** Asks for stars after an order; the survey's own page asks the rest. */
export default function SurveyComponent({
  route,
}: ScreenProps<{ title?: string; payload?: SurveyPayload } | undefined>) {
  const { title, payload } = route.params ?? {};
  const [rating, setRating] = useState(0);
  const { run } = useAttempt();
  useClosingHeader(title);

  const rate = (stars: number) =>
    run(async (isWanted) => {
      setRating(stars);
      const ownSurvey = `${config('APP_UI_URL', '')}survey`;
      const base = config('SURVEY_BASE_URL', ownSurvey);
      const link = surveyLink(base, payload, stars, getLanguage());
      const leave = () => isWanted() && navigation.navigateBack();
      await openAuthBrowser(link, redirectUri, leave, leave);
    });

  return (
    <View style={[shared.page, shared.body, styles.page]}>
      <Txt look="title" isCentred>
        {translate('surveyScreenQuestion')}
      </Txt>
      <Txt look="firm" isCentred style={shared.underlined}>
        {translate('surveyScreenSubQuestion')}
      </Txt>
      <View style={styles.stars} testID="stars">
        {STARS.map((stars) => (
          <Touch
            key={stars}
            style={styles.star}
            accessibilityLabel={translate('starsOutOfFive', { stars })}
            onPress={() => rate(stars)}
          >
            <Star
              size={44}
              strokeWidth={1.5}
              color={colors.RED}
              fill={stars <= rating ? colors.RED : colors.WHITE}
            />
          </Touch>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 64, gap: 20 },
  stars: { flexDirection: 'row', justifyContent: 'center' },
  star: { padding: 6 },
});
