/*
 * Switches with which a developer changes settings of the running app. Each takes its first
 * position from the setting itself, so that a newly opened page shows what is in force, and from
 * then on keeps a state of its own, which the toggle handler updates together with the setting.
 */
import { useState } from 'react';

import { asyncStorageKeys } from '@/config/appConstants';
import environment from '@/config/environment';
import { CMSManager } from '@/content/CMSManager';
import { getDataFromAsync } from '@/utils/device/storage';
import { changeLanguage, getLanguage, KEYS_ONLY } from '@/utils/language/translation';

import { OFF, ON, ToggleSwitch } from './ToggleSwitch';

const positionOf = (isOn: boolean) => (isOn ? ON : OFF);

/** Shows every reported event in an alert. */
export function AnalyticsSwitch() {
  const [isOn, setOn] = useState(environment.envVars.analyticsDebugFlag === true);
  return (
    <ToggleSwitch
      name="Analytics Debugger"
      selected={positionOf(isOn)}
      handleToggle={(position) => {
        environment.envVars = { analyticsDebugFlag: position === ON };
        setOn(position === ON);
      }}
    />
  );
}

/**
 * Turning the keys on selects the pseudo-language `KEYS_ONLY`; turning them off goes back to the
 * language kept in storage under `DEFAULT_LANGUAGE`.
 */
async function showKeys(areShown: boolean): Promise<void> {
  const key = asyncStorageKeys.DEFAULT_LANGUAGE;
  const language = areShown ? KEYS_ONLY : (await getDataFromAsync<string>(key))[key];
  if (language) await changeLanguage(language);
}

/** Shows translation keys in place of texts. */
export function LanguageSwitch() {
  const [isOn, setOn] = useState(getLanguage() === KEYS_ONLY);
  return (
    <ToggleSwitch
      name="Translation Viewer"
      selected={positionOf(isOn)}
      handleToggle={(position) => {
        setOn(position === ON);
        // The switch moves at once, before the language has changed, and goes back if the change
        // fails.
        showKeys(position === ON).catch(() => setOn(!(position === ON)));
      }}
    />
  );
}

/** Shows content that editors have not published yet. */
export function CMSPreviewSwitch() {
  const [isOn, setOn] = useState(CMSManager.getInstance().preview === true);
  return (
    <ToggleSwitch
      name="Contentful Editor"
      selected={positionOf(isOn)}
      handleToggle={(position) => {
        // Off is handed over as null, not as false.
        CMSManager.togglePreview(position === ON ? true : null);
        setOn(position === ON);
      }}
    />
  );
}
