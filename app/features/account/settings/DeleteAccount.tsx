/*
 * Offers to delete the account, asks for confirmation first and reports a failure. One state value
 * drives both sheets, so the question and the failure message can never be visible together.
 */
import { useState } from 'react';

import { AuthManager } from '@/auth/AuthManager';
import { ActionButton } from '@/components/buttons/ActionButton';
import { Question } from '@/features/basket';
import { marketing } from '@/platform/marketing';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

export function DeleteAccount() {
  const [sheet, setSheet] = useState<'question' | 'failure'>();
  const close = () => setSheet(undefined);

  function deleteAccount() {
    // The question goes away before the request starts, which keeps it from being confirmed twice
    // and leaves room for the failure sheet.
    close();
    // Logged before the outcome is known, so it counts confirmed attempts and not deleted
    // accounts.
    marketing.logCustomEvent('delete_account');
    // Only a failure is handled here; the sheet then asks the member to try again, which means
    // starting over from the button.
    AuthManager.getInstance().deleteAccount(() => setSheet('failure'));
  }

  return (
    <>
      <ActionButton
        text={translate('deleteAccount')}
        onPress={() => setSheet('question')}
        testID="btn-personalInfoDeleteAccount"
      />
      <Question
        isVisibleModal={sheet === 'question'}
        picture={Images.cartError}
        text={translate('areYouSureToDeleteAccountText')}
        isStacked
        cancelConfirmation={close}
        submitText={translate('deleteAccount')}
        submitConfirmation={deleteAccount}
        submitTestID="btn-confirmDeleteAccount"
      />
      <Question
        isVisibleModal={sheet === 'failure'}
        title={translate('errorDeleting')}
        text={translate('tryAgain')}
        showSingleButton
        cancelText={translate('Ok')}
        cancelConfirmation={close}
      />
    </>
  );
}
