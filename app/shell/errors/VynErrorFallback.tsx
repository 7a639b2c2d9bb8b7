import { restartApp } from '@/platform/appExit';
import Utils from '@/utils/Utils';

import { startUpText } from '../startUp/builtInTexts';
import { CommonErrorComponent } from './CommonErrorComponent';

/** Stands in for a part of the app that failed while it was drawn. */
export function VynErrorFallback({ error }: { error?: Error }) {
  if (!error) return null;
  const isNonProd = Utils.isNonProd();
  return (
    <CommonErrorComponent
      errorHeader={isNonProd ? error.name : startUpText('appCrashPopupHeader')}
      errorDescription={isNonProd ? error.message : startUpText('appCrashPopupDescription')}
      buttonText={startUpText('restart')}
      onButtonPress={() => void restartApp()}
    />
  );
}
