import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import { surveys, type InterceptResult } from '@/platform/surveys';
import { getCustomerInfoFromToken } from '@/utils/customer/customerClaims';
import { sharedState } from '@/utils/sharedState';

/** What a survey learns of the order that it follows. */
type EmbeddedData = Record<string, unknown>;

/** The user for whom the kit has been set up; none while that is not finished. */
let rememberedUser: string | undefined;

const currentUser = () => getCustomerInfoFromToken().email;

/** Surveys ask signed-in customers only. */
export function isQualtricsEnabled(): boolean {
  const isOn = config(keys.QUALTRICS_ENABLED, '').trim().toLowerCase() === 'true';
  return isOn && sharedState().appStateReducer?.userStatus?.loggedIn === true;
}

export const isInitialized = (): boolean => rememberedUser !== undefined;

/** Sets the kit up for the signed-in customer, once for each. */
export async function initializeQualtrics(): Promise<
  Record<string, InterceptResult> | { success: true } | undefined
> {
  if (!isQualtricsEnabled()) return undefined;
  const user = currentUser();
  if (user === rememberedUser) return { success: true };

  rememberedUser = undefined;
  const results = await surveys.initializeProject(
    config(keys.QUALTRICS_BRAND_ID, ''),
    config(keys.QUALTRICS_PROJECT_ID, ''),
    user,
  );
  const answers = Object.values(results);
  if (answers.length === 0 || !answers.every(({ passed }) => passed)) {
    throw new Error('Qualtrics initialization failed');
  }
  rememberedUser = user;
  return results;
}

function setQualtricsProperties(embeddedData: EmbeddedData = {}): void {
  for (const [key, value] of Object.entries(embeddedData)) {
    if (typeof value === 'number') surveys.setNumber(key, value);
    else surveys.setString(key, String(value ?? ''));
  }
}

async function showWhenDue(interceptId: string, embeddedData: EmbeddedData): Promise<void> {
  const { passed } = await surveys.evaluateIntercept(interceptId);
  if (!passed) return;
  setQualtricsProperties(embeddedData);
  await surveys.display(interceptId);
}

/** Asks for a survey. The service decides whether it is shown; nobody waits for the answer. */
export async function evaluateAndDisplayIntercept(
  interceptId: string,
  embeddedData: EmbeddedData,
): Promise<void> {
  await initializeQualtrics();
  showWhenDue(interceptId, embeddedData).catch(() => undefined);
}
