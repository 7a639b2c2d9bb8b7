import { bundle, env, installPackages, needBrowser, phoneBundleIn, run } from './tasks.mjs';

/**
 * Bundles the app and runs a program of `e2e`, whose customers use the app: in a browser, or with
 * `--phone` in the phones' own engine, where it is the Android bundle or with `--iphone` that of
 * iPhones. `--other-manners` gives them a back end that differs from the usual one wherever services
 * are free to. Ends with the program's exit code.
 */
export async function sendCustomers(program, given = process.argv.slice(2)) {
  installPackages();

  const isOnPhone = given.includes('--phone');
  const browser = await needBrowser();
  if (isOnPhone && !process.env.PHONE_ENGINE) {
    console.error('No engine: set PHONE_ENGINE. e2e/phone/README.md says how to build one.');
    process.exit(1);
  }

  // Each phone's bundle has a folder of its own, because others may be using the rest.
  const phone = given.includes('--iphone') ? 'ios' : 'android';
  const [platform, folder] = isOnPhone ? [phone, `.expo/phone-${phone}`] : ['web', 'dist'];
  const hasBundle = bundle(platform, folder);
  const own = {
    CHROMIUM_PATH: browser,
    PHONE_BUNDLE: isOnPhone ? phoneBundleIn(folder, phone) : '',
    ...(given.includes('--other-manners') && { OTHER_MANNERS: 'yes' }),
  };
  const ours = ['--phone', '--iphone', '--other-manners'];
  const theirs = given.filter((one) => !ours.includes(one));
  const flags = ['--import', 'tsx', program, ...theirs];
  const isFine = hasBundle && run(process.execPath, flags, { env: { ...env, ...own } });
  process.exit(isFine ? 0 : 1);
}
