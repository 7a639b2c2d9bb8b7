/*
 * Holds the typed name, checks it on each render and saves the trimmed form through the store. The
 * profile supplies the names already used, and the tenant supplies the expression. A failed save
 * leaves the dialog open with its text, so the member can try again.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { answerTo } from '@/store/answerTo';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';

import { addFavOrder } from '../actions/history';
import { problemWithName } from '../rules/favouriteName';
import { ModalBodyTextInputComponent } from './ModalBodyTextInputComponent';

interface Props {
  orderId: string;
  title: string;
  /** Which of the country's expressions says what a name may hold. */
  expression: 'occasionRegex' | 'favouriteOrderRegex' | 'alphaNumericRegex';
  /** Of a favourite that is renamed. */
  oldName?: string;
  onSaved: () => void;
  onClose: () => void;
}

/** Asks a member for a name and saves the order under it. It is open for as long as it is drawn. */
export function FavouriteOrderDialog(props: Props) {
  const { orderId, title, expression, oldName = '', onSaved, onClose } = props;
  const dispatch = useDispatch();
  const { tenantId, [expression]: pattern } = useTenant();
  const profile = useSelector((state: RootState) => state.profileReducer);
  const { run, isRunning } = useAttempt();
  const [typed, setTyped] = useState(oldName);
  const [hasFailed, setFailed] = useState(false);

  const name = typed.trim();
  const problem = problemWithName(name, {
    // The expressions work in opposite ways: `alphaNumericRegex` finds what is forbidden, while
    // the other two must match. For those, "ab" is tested as "aba", so that a short but otherwise
    // good name gets the message about length.
    isWellFormed: (text) =>
      expression !== 'alphaNumericRegex'
        ? // The expression also counts the letters, which has a message of its own.
          text.padEnd(3, 'a').search(pattern) >= 0
        : text.search(pattern) < 0,
    usedNames: (profile.favouriteOrders ?? []).map((favourite) => favourite.name),
  });

  const save = () =>
    run(async (isWanted) => {
      const { customerId = '', basic } = profile;
      const member = { customerId, tenantId, phoneNumber: basic?.phone ?? '' };
      const { ok } = await answerTo(dispatch, addFavOrder(member, { orderId, name }));
      // The answer comes after a wait. If it is no longer wanted, neither the state nor the
      // callbacks are touched.
      if (!isWanted()) return;
      setFailed(!ok);
      if (!ok) return;
      onSaved();
      onClose();
    });

  // An emptied name is a complaint only in a renaming; a new dialog starts empty without one. The
  // unchanged old name shows no message either, though `problem` may still disable saving.
  const complaint = oldName && !name ? 'enterOrderName' : typed !== oldName && problem;
  const message = complaint || (hasFailed ? 'favouriteNotSaved' : undefined);
  return (
    <ModalViewComponent
      isVisibleModal
      accessibilityLabel={title}
      descriptionView={
        <ModalBodyTextInputComponent
          modalHeaderText={title}
          orderName={typed}
          onChangeOrderName={(text) => {
            setTyped(text);
            // The message about a failed save belongs to the name that was tried, so it goes with
            // the next change.
            setFailed(false);
          }}
          errorMsg={message && translate(message)}
        />
      }
      submitText={translate('save')}
      submitConfirmation={save}
      disableSaveButton={!name || Boolean(problem) || isRunning}
      cancelText={translate('cancel')}
      cancelConfirmation={onClose}
    />
  );
}
