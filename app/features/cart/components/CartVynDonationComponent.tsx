/*
 * Fits the food donation to the shared DonationTiles: it picks the texts out of the CMS content,
 * words each amount and passes the chosen tile to `give`. The price card and the pop-up use the
 * same component and differ in heading, in the ruled style and in how the tiles react to a press.
 */
import { View } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { ROUND_UP } from '@/config/appConstants';
import { conversionFactor, convertCurrency } from '@/features/basket';
import { useTenantValue } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import type { FoodDonation } from '../screens/useFoodDonation';
import { DonationTiles } from './DonationTiles';
import { layout } from './parts';

/** An amount for the food banks: in the price card, or in a pop-up. */
export function CartVynDonationComponent({
  donation,
  isInPopUp,
}: {
  donation: FoodDonation;
  isInPopUp?: boolean;
}) {
  const symbol = useTenantValue('currencySymbol', '');
  const { content, tiles, held, give } = donation;
  // Either content entry may be absent; its texts are then undefined, while the tiles are drawn
  // all the same.
  const {
    subtitle,
    displayText,
    footerText,
    roundUpText = '',
  } = content.cartLandingPopup?.fields ?? {};
  const { title, maxNumber: most } = content.other?.fields ?? {};
  // A round-up value is multiplied by conversionFactor() before it is formatted, whereas other
  // values follow the symbol as they are: "$" and 2 give "$2". Without a limit in the content the
  // error names 999, the largest number that fits the entry's three characters.
  return (
    <View style={[layout.column, !isInPopUp && layout.ruled]}>
      <DonationTiles
        title={isInPopUp ? subtitle : content.headerTitle}
        text={displayText}
        tiles={tiles}
        textOf={({ label, value }) =>
          label === ROUND_UP
            ? `${roundUpText}\n${convertCurrency(value * conversionFactor())}`
            : `${symbol}${value}`
        }
        held={held}
        entry={{
          title,
          most,
          error: translate('errorExceedingLimitToDonate', { most: most ?? 999 }),
        }}
        isInPopUp={isInPopUp}
        onGive={give}
      />
      <Txt look="small" tone="grey">
        {footerText}
      </Txt>
    </View>
  );
}
