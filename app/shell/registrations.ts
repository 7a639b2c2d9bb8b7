/*
 * Modules that register themselves with a lower layer, or with a library, while they load. In a
 * browser an import runs only when one of its names is first used (`metro.config.js`), and nothing
 * uses a name of these. A feature imports its own in its `store.ts`.
 */
import '@/analytics/events/logEvent';
import '@/api/invokeApi';
import '@/auth/AuthManager';
import '@/auth/LoginManager';
import '@/auth/signInIdentity';
import '@/content/CMSManager';
import '@/navigation/StackScreensUtils';
import '@/utils/time/dateHelpers';
import '@/utils/time/dateTime';
import '@/utils/time/parseDate';
import '@/utils/time/zonedTime';
