/*
 * Builds the message for a link that led to a category or dish missing from the menu. A tenant
 * option chooses between one sentence naming the kind and a fixed title with a hint to browse.
 */
import { CATEGORY } from '@/config/appConstants';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import { Accent, PromptBody, PromptHeading, PromptText } from './PromptTexts';

const FoodCartTitleView = ({ heading = '', subTitle = '' }) => (
  <PromptBody>
    <PromptHeading testID="txt-foodCartTitle">{heading}</PromptHeading>
    <PromptText testID="txt-foodCartSubTitle">{subTitle}</PromptText>
  </PromptBody>
);

/** Says that a category or a dish that was asked for is not on this menu. */
export function deepLinkModel(kind: typeof CATEGORY | 'item' | '' = '', lastText = '') {
  const isCategory = kind === CATEGORY;
  // The sentence has the kind in its middle, so an empty `kind` takes the fixed text even with the
  // option on. `lastText` appears only in this form.
  if (kind && tenantOption('componentOptions.app.plp.showGenericMenu', false)) {
    return (
      <PromptHeading>
        {`${translate('sorryForFoodForDeeplink')} ${kind} ${translate('is')} `}
        <Accent>{translate('notAvailable')}</Accent> {lastText}
      </PromptHeading>
    );
  }
  // Anything but a category, the empty kind included, gets the dish heading.
  return (
    <FoodCartTitleView
      heading={
        isCategory ? translate('deeplinkCategoryNotAvailable') : translate('itemNotAvailable')
      }
      subTitle={translate('browseMenuTitle')}
    />
  );
}
