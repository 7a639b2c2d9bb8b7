import { fingerprintOf } from '@/utils/customer/pkce';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';

const KEY = 'followedLinks';
/** Each phone hands over one link again. The others are kept in case a kit reports its own, too. */
const MOST_KEPT = 20;

const ADDING = /([?&])action=addtocart(&|(?=#|$))/g;

/** Their fingerprints: a link may name its customer, and stays here after they have signed out. */
let followed: string[] = [];

/** The link as one that only opens its dish. */
const withoutAdding = (url: string): string =>
  url.replace(ADDING, (_, sign: string, next: string) => (next ? sign : ''));

/** Reads which links were followed before this run. */
export async function recallFollowed(): Promise<void> {
  const { [KEY]: stored } = await getDataFromAsync<string[]>(KEY);
  followed = Array.isArray(stored) ? stored : [];
}

/** Notes a link that adds a dish, before it does: if the app ends in between, the dish does not come twice. */
export function noteFollowed(url: string): void {
  if (withoutAdding(url) === url) return;
  const link = fingerprintOf(url);
  followed = [...followed.filter((one) => one !== link), link].slice(-MOST_KEPT);
  void saveDataToAsync(KEY, followed);
}

/**
 * The link with which the app starts, as it is to be followed. Android hands over the same one each time it
 * rebuilds the app from the recent ones, and iPhones when the app restarts itself. Nobody has pressed it
 * then, so one that was followed before only opens its dish.
 */
export function startingLink(url: string): string {
  const link = followed.includes(fingerprintOf(url)) ? withoutAdding(url) : url;
  noteFollowed(url);
  return link;
}
