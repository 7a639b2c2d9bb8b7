/** `npm run waver`: bundles the app, and sends customers who waver (`e2e/waver/main.ts`). */
import { sendCustomers } from './customers.mjs';

await sendCustomers('e2e/waver/main.ts');
