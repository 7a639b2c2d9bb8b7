import { Platform } from 'react-native';

import { config } from '@/config/reader';
import { PhonePePaymentSDK as kit } from '@/platform/paymentKits/phonePe';
import { parseMessage } from '@/platform/paymentKits/testSheet';
import { selectStore } from '@/store/selectors';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';

import { currentState } from '../stateAccess';

export interface UpiApp {
  packageName: string;
  /** Lower case. */
  applicationName: string;
}

const SIGNATURE = 'phonepeAndroidPackageSignature';

const environment = () => config('PHONEPE_SDK_ENVIRONMENT', 'SANDBOX');
export const isPhonePeSandbox = () => environment() === 'SANDBOX';

export async function initPhonePeSDK(): Promise<boolean> {
  const merchantId = selectStore(currentState())?.summary?.phonePeMerchantId ?? '';
  const isAndroid = Platform.OS === 'android';
  const stored = isAndroid ? (await getDataFromAsync<string>(SIGNATURE))?.[SIGNATURE] : '';
  const signature = stored ?? null;
  const isReady = await kit.init(environment(), merchantId, signature, true).catch(() => false);
  if (isReady && signature === null)
    await saveDataToAsync(SIGNATURE, await kit.getPackageSignatureForAndroid());
  return isReady;
}

export async function getUpiIntentPackageDetails(): Promise<UpiApp[]> {
  if (!(await initPhonePeSDK())) return [];
  if (Platform.OS === 'android') {
    const apps = parseMessage<UpiApp[]>((await kit.getUpiAppsForAndroid()) ?? undefined) ?? [];
    return apps.map(({ packageName, applicationName }) => ({
      packageName,
      applicationName: applicationName.toLowerCase(),
    }));
  }
  const isInstalled = await Promise.all([
    kit.isPhonePeInstalled(),
    kit.isPaytmAppInstalled(),
    kit.isGPayAppInstalled(),
  ]);
  return ['PHONEPE', 'PAYTM', 'GPAY']
    .filter((_name, place) => isInstalled[place])
    .map((packageName) => ({ packageName, applicationName: packageName.toLowerCase() }));
}

/** The name under which the app of a CMS option is installed. */
export function getUpiAppName(title: string): string {
  const name = title.toLowerCase();
  return name === 'phonepe' && Platform.OS === 'android' && isPhonePeSandbox()
    ? 'phonepe simulator'
    : name;
}
