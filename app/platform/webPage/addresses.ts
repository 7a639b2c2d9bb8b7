import { Linking } from 'react-native';

/** Of a web address; nothing for anything else. */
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
    Linking.openURL(address).catch(() => undefined);
  }
}

/** The rule for every load of a page: web addresses load, those for the phone are handed to it. */
export function handleShouldStartLoadWithRequest({ url }: { url: string }): boolean {
  if (isWebAddress(url)) return true;
  openOutside(url);
  return false;
}

export const notAWebAddress = () => new Error('A page needs a web address');
