import type { CmsClient } from '@/api/cmsClient';
import { record } from '@/platform/recorder';

/**
 * What these helpers need of the layers above them. Each layer connects its part when its module
 * loads; until then the helpers answer as if nobody were signed in and nothing were loaded:
 *
 *     connectHelpers({ authentication: () => AuthManager.getInstance() });
 */
interface HelperPorts {
  /** Tokens and claims as they are at the moment of the call. */
  authentication: () => Partial<AuthenticationSource>;
  /** Sends an event of the analytics catalogue. */
  registerEvent: (name: string, parameters: Record<string, unknown>) => void;
  cmsClient: () => CmsClient;
  dynamicMenu: DynamicMenuRules;
}

interface AuthenticationSource {
  accessToken: string;
  refreshToken: string;
  isValidAccessToken: boolean;
  isAccessTokenInvalidOrExpired: () => boolean;
  customerId: string;
  firstName: string;
  familyName: string;
  username: string;
  email: string;
  birthYear: string;
  birthMonth: string;
  birthDay: string;
  phoneNumber: string;
  emailSubscription: boolean;
  phoneSubscription: boolean;
  loginMethod: string;
  postal_code: string;
  loyaltyFlag: string | boolean;
  loyaltyJoinDate: string;
}

/** Categories that are on sale only for part of the day. */
interface DynamicMenuRules {
  checkIfInTimeSpecificWindow: () => boolean;
  /** When the category that is available now ends, as "HHmm". */
  getTimeSpecificCategoryEndTime: () => { endTime?: string; categoryName?: string };
  isTimeSpecificItemInCart: () => boolean;
  getTimeSpecificCategoryNameWithStoreTime: () => string;
  renderPopUpModal: (contentName: string, categoryName: string) => void;
}

const ports: Partial<HelperPorts> = {};

export function connectHelpers(connected: Partial<HelperPorts>): void {
  Object.assign(ports, connected);
}

export const authentication = (): Partial<AuthenticationSource> => ports.authentication?.() ?? {};

export function registerEvent(name: string, parameters: Record<string, unknown>): void {
  if (ports.registerEvent) ports.registerEvent(name, parameters);
  else record('analytics', 'registerEvent', name, parameters);
}

export const cmsClient = () => ports.cmsClient?.();

export const dynamicMenu = () => ports.dynamicMenu;
