/**
 * `npm run phone`: bundles the app for Android, or with `--iphone` for iPhones, and orders with
 * it in the phones' own engine (`e2e/phone/main.ts`).
 */
import { sendCustomers } from './customers.mjs';

await sendCustomers('e2e/phone/main.ts', ['--phone', ...process.argv.slice(2)]);
