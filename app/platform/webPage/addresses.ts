import { Linking } from 'react-native';

import { openAddress } from '../appLinks';

/** The origin of a web address; undefined for any other address. */
export function originOf(address: string | undefined): string | undefined {
  if (!address || !/^https?:\/\//i.test(address)) return undefined;
  try {
    return new URL(address).origin;
  } catch {
    return undefined;
  }
}

export const isWebAddress = (address: string | undefined): address is string =>
  originOf(address) !== undefined;

const isForThePhone = (address: string) => /^(tel|mailto|maps|geo|sms):/i.test(address);

export function openOutside(address: string): void {
  if (isWebAddress(address) || isForThePhone(address)) {
    openAddress(address).catch(() => undefined);
  }
}

/** A link that neither the page nor the phone itself can follow. */
export const isOfAnotherApp = (address: string) =>
  !isWebAddress(address) && !isForThePhone(address);

/** Links that a page may not open: the app's own, and schemes that belong to no app. */
const isForNoApp = (link: string) =>
  /^(vyn[^:]*|javascript|data|blob|file|content|about|filesystem|view-source):/i.test(link);

/** Android's browsers write an app's link as an "intent", whose parts are put together here. */
function readAppLink(address: string) {
  const [, place, pieces] = /^intent:(.*)#Intent;(.*)$/i.exec(address) ?? [];
  if (pieces === undefined) return { link: address, app: address.split(':')[0] };
  const piece = (name: string) => new RegExp(`(?:^|;)${name}=([^;]*)`).exec(pieces)?.[1];
  const scheme = piece('scheme') ?? '';
  return { link: `${scheme}:${place}`, app: piece('package') ?? scheme };
}

/** Opens a payment app by its link. Gives the package or scheme of one that the phone lacks. */
export async function openPaymentApp(address: string): Promise<string | undefined> {
  const { link, app } = readAppLink(address);
  if (isForNoApp(link)) return undefined;
  return Linking.openURL(link).then(
    () => undefined,
    () => app,
  );
}

/** The rule for every load of a page: web addresses load, those for the phone are handed to it. */
export function handleShouldStartLoadWithRequest({ url }: { url: string }): boolean {
  if (isWebAddress(url)) return true;
  openOutside(url);
  return false;
}

export const notAWebAddress = () => new Error('A page needs a web address');
