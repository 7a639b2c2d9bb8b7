/** `npm run faults`: bundles the app, and makes requests fail in orders (`e2e/faults/main.ts`). */
import { sendCustomers } from './customers.mjs';

await sendCustomers('e2e/faults/main.ts');
