/*
 * Supplies the texts and picture of the pop-ups about changing menus, and opens them. An entry in
 * the CMS whose title equals the kind of pop-up wins; otherwise translated texts of the app are
 * used.
 */
import { currentState } from '@/domain/selectors';
import type { CmsEntry } from '@/records/cms';
import type { AlertContent } from '@/records/cmsPages';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { translate } from '@/utils/language/translation';

/**
 * Only the button's text is required, and both sources provide one, so the pop-up can always label
 * its button.
 */
export interface AlertView {
  imageSource?: string;
  primaryText?: string;
  secondaryText?: string;
  buttonText: string;
}

/**
 * The replacer is a function so that a `$&` in a name stays literal. Only the first placeholder is
 * replaced. With no name, "The %categoryName% menu" would keep two spaces; collapsing them gives
 * "The menu".
 */
const replaceCategoryName = (
  text: string | undefined,
  categoryName = '',
  placeholder = '%categoryName%',
): string | undefined =>
  text
    ?.replace(placeholder, () => categoryName)
    .replace(/ {2,}/g, ' ')
    .trim();

/** What is said while the CMS has not answered, or has no such entry. */
function ownTexts(kind: string): AlertView {
  const primaryText = translate('menuIsChanging');
  if (kind === 'MenuChangeWarningModal') {
    const secondaryText = translate('menuEndsSoon');
    return { primaryText, secondaryText, buttonText: translate('menuWarningUnderstood') };
  }
  // Matches both 'ReviewOrderModel' and 'CartReviewOrderModel'. Any other kind, apart from the
  // warning above, says that the menu has ended.
  return kind.endsWith('ReviewOrderModel')
    ? {
        primaryText,
        secondaryText: translate('menuKickedInUnavailableCart'),
        buttonText: translate('menuReviewCart'),
      }
    : {
        primaryText,
        secondaryText: translate('menuHasEnded'),
        buttonText: translate('backToMenu'),
      };
}

/**
 * When `alerts` is undefined, the default reads the store at the time of the call.
 */
export function getDynamicAlertsContentData(
  contentModal: string,
  categoryName?: string,
  alerts = currentState().contentReducer?.dynamicMenuAlertData,
): AlertView {
  const entries = alerts?.items?.[0]?.fields?.content as CmsEntry<AlertContent>[] | undefined;
  const fields = entries?.find((entry) => entry?.fields?.title === contentModal)?.fields;
  if (!fields) return ownTexts(contentModal);
  // An empty picture address becomes undefined, and a missing button text alone is filled from the
  // app's own texts.
  return {
    imageSource: cmsPictureUri(fields.image?.fields?.file?.url) || undefined,
    primaryText: replaceCategoryName(fields.headline, categoryName),
    secondaryText: replaceCategoryName(fields.subHeadline, categoryName),
    buttonText: fields.cta?.fields?.buttonText || ownTexts(contentModal).buttonText,
  };
}

/** Tells the customer that a menu of the day ends or has ended. */
export function renderPopUpModal(contentModal: string, categoryName?: string): void {
  // Passes the kind and the name rather than finished texts.
  navigation.navigateToPopup(popUpNavigation.DynamicMenuModal, { contentModal, categoryName });
}
