import { Txt } from '@/components/texts/Txt';
import { sharedConstants } from '@/config/sharedConstants';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { Picture, Ticket } from './layout';

interface Props {
  title?: string;
  subTitle?: string;
  iconSource?: string;
  paymentType: string;
}

/** Takes the place of the card of an order that will not be handed over, whatever its type. */
export const DeliveryCancelled = ({ title, subTitle, iconSource, paymentType }: Props) => (
  <Ticket isRed>
    <Picture drawing={Images.postOrderTrackingError} url={iconSource} />
    <Txt look="title" tone="white" isCentred>
      {title || translate('cancelOrder')}
    </Txt>
    {paymentType !== '' && paymentType !== sharedConstants.payByCash && (
      <Txt tone="white" isCentred>
        {subTitle || translate('cancelDeliveryOrderRefund')}
      </Txt>
    )}
  </Ticket>
);
