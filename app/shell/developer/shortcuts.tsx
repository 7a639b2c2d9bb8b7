import { VynButton } from '@/components/VynButton';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { appStyles } from '@/theme/appStyles';
import { translate } from '@/utils/translation';

export function OpenTimeFinderModal() {
  return (
    <VynButton
      buttonText={translate('ShowTimeFinder')}
      onPress={() => navigation.navigateToPopup(popUpNavigation.TimeFinderModal)}
      customButtonStyles={appStyles.whiteButton}
      testID="btn-changeButton"
    />
  );
}

/** Throws where nothing catches it, to see the crash in the reports. */
export function ScriptCrashButton() {
  return (
    <VynButton
      buttonText="JS Crash Test"
      onPress={() => {
        throw new Error('Crash test of the app’s own code');
      }}
      customButtonStyles={appStyles.whiteButton}
    />
  );
}

export function NativeCrashButton() {
  return <VynButton buttonText="Native Crash Test" customButtonStyles={appStyles.whiteButton} />;
}
