/*
 * Closes both a donation and a transfer with a picture, a title and a line of thanks chosen from
 * the route's parameters. It sends no request: the calling screen navigates here after its own has
 * succeeded. The single button leads on to the member's rewards with the same voucher.
 */
import { Txt } from '@/components/texts/Txt';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { translate } from '@/utils/language/translation';

import { large } from '../components/looks';
import { Page, PillButton } from '../components/page';
import { Picture } from '../components/Picture';
import { useRewardsContentfulImages } from '../pictures';
import type { Voucher } from '../rules/collection';

type Props = ScreenProps<{
  /**
   * Anything but `'transfer'`, a missing value included, gives the donation texts.
   */
  thankYouType?: 'donate' | 'transfer';
  voucher: Voucher;
  /**
   * Read only for a transfer; when absent, the friend counts as having joined.
   */
  isAwaited?: boolean;
}>;

/** The end of both ways to give a voucher away. */
export function ThankYouPage({ route }: Props) {
  const { thankYouType, voucher, isAwaited } = route.params;
  const { rewardsVoucherSentUri, rewardsThankYouHeartUri } = useRewardsContentfulImages();
  // Both branches must keep the order picture, size, title, thanks, as the values are taken by
  // position. A transfer draws its picture at 134 by 134, a donation at 97 by 97.
  const [picture, size, title, thanks] =
    thankYouType === 'transfer'
      ? [
          rewardsVoucherSentUri,
          134,
          translate('vynVoucherSent'),
          translate(isAwaited ? 'voucherAwaitsFriend' : 'yourVoucherSentToFriend'),
        ]
      : [rewardsThankYouHeartUri, 97, translate('thankYou'), translate('withHelpDonate')];
  const back = (
    <PillButton
      label={translate('goTomyRewards')}
      onPress={() => navigation.navigate(stackNavigation.MyReward, { voucher })}
      testID="btn-goToMyRewards"
    />
  );
  return (
    <Page isCentred footer={back} testID="page-thankYou">
      <Picture uri={picture} width={size} height={size} resizeMode="contain" />
      <Txt look="title" isCentred style={large}>
        {title}
      </Txt>
      <Txt look="detail" tone="grey" isCentred>
        {thanks}
      </Txt>
    </Page>
  );
}
