/** `npm run faults`: bundles the app, and strikes its journeys (`e2e/faults/main.ts`). */
import { sendCustomers } from './customers.mjs';

await sendCustomers('e2e/faults/main.ts');
