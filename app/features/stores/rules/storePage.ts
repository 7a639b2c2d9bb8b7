import { emailRegex } from '@/config/expressions';
import { sharedConstants } from '@/config/sharedConstants';
import type { ServiceIcon } from '@/records/cmsPages';
import type { StoreDetails, StoreRecord } from '@/records/store';

const CHANNEL = 'app';
const PHONE_NO = 'phoneNumber';

/** A store's name as the back end's addresses have it. */
export const getStoreName = (name?: string): string | null =>
  name ? name.replaceAll(' ', '-').toLowerCase() : null;

export const ofApp = <Entry extends { channel: string }>(entries: Entry[] = []): Entry[] =>
  entries.filter(({ channel }) => channel === CHANNEL);

/** The store's number; none where it gives an e-mail address in its place. */
export function phoneOf({ contacts = [] }: StoreDetails): string {
  const number = contacts.find(({ key }) => key === PHONE_NO)?.value ?? '';
  return emailRegex.test(number) ? '' : number;
}

export const nameOf = ({ summary, name }: StoreRecord): string =>
  summary?.name || name?.[0]?.value || '';

/** Whether the store's food is brought to customers, by whomever. */
export const delivers = ({ availableServicesPerChannel = [] }: StoreRecord): boolean =>
  availableServicesPerChannel.some(({ services }) => services.includes(sharedConstants.delivery));

/** The delivery services that sell the store's food, as far as there is a picture for them. */
export const deliveryChannels = (
  { availableServicesPerChannel = [] }: StoreDetails,
  icons: ServiceIcon[] = [],
) =>
  availableServicesPerChannel.flatMap(({ channel, linkUrl = '' }) =>
    icons
      .filter(({ fields }) => fields?.category === channel)
      .map(({ fields }) => ({
        channel,
        linkUrl,
        image: fields?.mobileImage?.fields?.file?.url ?? '',
      })),
  );
