import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { useTimedMessage } from '@/components/hooks/useTimedMessage';
import type { CalendarDay } from '@/platform/datePicker/types';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { tellPushPermission } from '@/utils/customer/marketingIdentity';

import { birthDateOf } from '../rules/birthDate';
import type { ProfileChanges } from '../rules/profileBody';
import { selectBasic } from '../selectors';
import { followSave, type SaveFailure, saveProfile } from './saveProfile';

export const MESSAGE_MILLIS = 3000;

/** The parameters with which a screen or a link opens the settings, or returns to them. */
export interface Arrival {
  field?: string;
  isPersonalInfo?: boolean;
  isUpdatedProfile?: boolean;
  showWarningMessage?: boolean;
  /** Passed by the checkout, and not read: the way back is the same from everywhere. */
  redirectToAccountPage?: boolean;
}

export type Settings = ScreenProps<Arrival | undefined>;

/** Acts on parameters whenever they come, and takes them off the route: a reload would repeat them. */
function useArrival(
  { navigation: screen, route }: Settings,
  onArrival: (arrival: Arrival) => void,
) {
  const { params } = route;
  const arrive = useEffectEvent(onArrival);
  useEffect(() => {
    const { field, isPersonalInfo, isUpdatedProfile, showWarningMessage } = params ?? {};
    if (!(field || isPersonalInfo || isUpdatedProfile || showWarningMessage)) return;
    arrive({ field, isPersonalInfo, isUpdatedProfile, showWarningMessage });
    screen.setParams({
      field: undefined,
      isPersonalInfo: undefined,
      isUpdatedProfile: undefined,
      showWarningMessage: undefined,
    });
  }, [params, screen]);
}

/** Each has a "Save" of its own. Only some countries keep anniversaries. */
type FormName = 'details' | 'anniversaries';

/** What is kept while the forms are open, and dropped when they close. */
interface Editing {
  /** Both open together. The end of one closes the other too, unless somebody has typed into that. */
  forms: Partial<Record<FormName, 'open' | 'typed'>>;
  /** A new object for every link, so that the same field can be asked for twice. */
  focus?: { field: string };
  picked?: CalendarDay;
}

const openForms = (now?: Editing): Editing => ({
  ...now,
  forms: { details: 'open', anniversaries: 'open', ...now?.forms },
});

function closeForm(form: FormName, now?: Editing): Editing | undefined {
  const other = form === 'details' ? 'anniversaries' : 'details';
  if (now?.forms[other] !== 'typed') return undefined;
  return { forms: { [other]: 'typed' }, picked: other === 'details' ? now.picked : undefined };
}

export function useSettings(page: Settings) {
  const dispatch = useDispatch();
  const basic = useSelector(selectBasic);
  const [editing, setEditing] = useState<Editing>();
  const [isSaved = false, saySaved, forgetSaved] = useTimedMessage<true>(MESSAGE_MILLIS);
  const [isWarned = false, warn] = useTimedMessage<true>(MESSAGE_MILLIS);
  const { run, isRunning } = useAttempt();

  // Also in countries that do not show this setting. On a return to the foreground the shell does this.
  useEffect(() => void tellPushPermission(), []);

  const close = (form: FormName) => setEditing((now) => closeForm(form, now));
  const noteTyped = (form: FormName, picked?: CalendarDay) =>
    setEditing(
      (now) =>
        now && {
          ...now,
          forms: { ...now.forms, [form]: 'typed' },
          picked: picked ?? now.picked,
        },
    );

  function showSaved(form: FormName) {
    close(form);
    saySaved(true);
  }

  useArrival(page, ({ field, isPersonalInfo, isUpdatedProfile, showWarningMessage }) => {
    if (field || isPersonalInfo) {
      setEditing((now) => ({ ...openForms(now), focus: field ? { field } : undefined }));
    }
    if (isUpdatedProfile === true) {
      followSave(dispatch, { updateUserData: true });
      showSaved('details');
    }
    if (showWarningMessage === true) {
      close('details');
      warn(true);
    }
  });

  const save = (
    form: FormName,
    changes: ProfileChanges,
    onFailure: (failure: SaveFailure) => void,
  ) =>
    void run(async (isWanted) => {
      const outcome = await saveProfile(dispatch, changes);
      if (!isWanted()) return;
      if (outcome.end === 'saved') showSaved(form);
      else if (outcome.end !== 'needsCode') onFailure(outcome.end);
      else {
        const params = { updateProfileinfo: outcome.body };
        navigation.navigateToPopup(popUpNavigation.ModalTwoFactorAuth, params);
      }
    });

  return {
    basic,
    editing,
    birthDate: editing?.picked ?? birthDateOf(basic),
    isSaved,
    isWarned,
    editPersonalInfo: () => setEditing(openForms),
    pickBirthDate: (picked: CalendarDay) => noteTyped('details', picked),
    propsOf: (form: FormName) => ({
      basic,
      save: (changes: ProfileChanges, onFailure: (failure: SaveFailure) => void) =>
        save(form, changes, onFailure),
      isSaving: isRunning,
      noteTyped: () => noteTyped(form),
      cancelPersonalInfo: () => {
        close(form);
        forgetSaved();
      },
    }),
  };
}

/** What both forms get from their screen. */
export type FormProps = ReturnType<ReturnType<typeof useSettings>['propsOf']>;
