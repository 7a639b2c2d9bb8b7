import { captureException } from '@/platform/monitoring';
import type { PushMessaging } from '@/platform/notifications/types';

import { importDynamic } from './importDynamic';
import type { CrashReporting, DynamicLinks } from './types';

interface SignedInCustomer {
  customerId: string;
  firstName: string;
  lastName: string;
  email: string;
  phoneNumber: string;
}

/** What the holder asks of layers above it; the shell registers it at start-up. */
interface FirebaseSource {
  /** The link services that the tenant uses. */
  deepLinkProviders: () => readonly string[];
  customer: () => SignedInCustomer;
}

let source: FirebaseSource | undefined;

export function registerFirebaseSource(registered: FirebaseSource): void {
  source = registered;
}

const DYNAMIC_LINKS = 'firebase.dynamic.link';
const MESSAGING = 'firebase.messaging';
const CRASHLYTICS = 'firebase.crashlytics';

/**
 * Holds crash reporting, push messaging and dynamic links. Each is empty until `init` has loaded
 * it, so every user checks for absence.
 */
class RNFirebase {
  private readonly data = new Map<string, unknown>();

  get dynamicLinks(): DynamicLinks | undefined {
    return this.data.get(DYNAMIC_LINKS) as DynamicLinks | undefined;
  }

  set dynamicLinks(module: DynamicLinks | undefined) {
    this.data.set(DYNAMIC_LINKS, module);
  }

  get messaging(): PushMessaging | undefined {
    return this.data.get(MESSAGING) as PushMessaging | undefined;
  }

  set messaging(module: PushMessaging | undefined) {
    this.data.set(MESSAGING, module);
  }

  get crashlytics(): CrashReporting | undefined {
    return this.data.get(CRASHLYTICS) as CrashReporting | undefined;
  }

  set crashlytics(module: CrashReporting | undefined) {
    this.data.set(CRASHLYTICS, module);
  }

  /** Loads each kit on its own, so that one that fails does not stop the others. */
  async init(): Promise<void> {
    const steps = [this.initializeDL, this.initializePushMessaging, this.initializeCrashlytics];
    for (const step of steps) {
      try {
        await step.call(this);
      } catch (error) {
        captureException(error);
      }
    }
  }

  async initializeDL(): Promise<void> {
    if (this.dynamicLinks || !source?.deepLinkProviders().includes('Firebase')) return;
    this.dynamicLinks = (await importDynamic('DynamicLinks')).default();
  }

  async initializePushMessaging(): Promise<void> {
    if (this.messaging) return;
    this.messaging = (await importDynamic('Messaging')).default();
  }

  async initializeCrashlytics(): Promise<void> {
    if (this.crashlytics) return;
    this.crashlytics = (await importDynamic('Crashlytics')).default();
  }

  /** Tells crash reporting who signed in. */
  crashlyticsSignIn(): void {
    if (!this.crashlytics || !source) return;
    const { customerId, firstName, lastName, email, phoneNumber } = source.customer();
    this.crashlytics.log('User signed in.');
    void this.crashlytics.setUserId(customerId);
    void this.crashlytics.setAttributes({
      email,
      phoneNumber,
      userName: `${firstName} ${lastName}`,
    });
  }
}

export default Object.freeze(new RNFirebase());
