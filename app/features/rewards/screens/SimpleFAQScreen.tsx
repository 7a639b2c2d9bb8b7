import { ActionButton } from '@/components/buttons/ActionButton';
import navigation from '@/routes/navigation';
import { translate } from '@/utils/language/translation';

import { Page } from '../components/page';
import { Picture } from '../components/Picture';
import { useRewardsImages } from '../pictures';

/** Stands in for the FAQ when the CMS's help page cannot be had. */
export function SimpleFAQScreen() {
  const { imageFallbackUrl } = useRewardsImages();
  return (
    <Page title={translate('faqs')} isCentred testID="page-simpleFaq">
      {/* The picture is an upright poster, whose words a wide frame would cut off. */}
      <Picture uri={imageFallbackUrl} width={261} height={380} resizeMode="contain" />
      <ActionButton
        text={translate('rewardsGoBack')}
        onPress={navigation.navigateBack}
        isMain
        style={{ paddingHorizontal: 40 }}
        testID="btn-faqGoBack"
      />
    </Page>
  );
}
