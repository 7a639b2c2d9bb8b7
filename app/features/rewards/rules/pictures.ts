import type { CmsEntries, CmsPicture } from '@/records/cms';
import type { RewardsPictures } from '@/records/cmsPages';
import type { StoryContent } from '@/records/homePage';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';

/* Two readings of the CMS's one entry of rewards pictures: for the blocks, and for the pages. */

const entryOf = (result?: CmsEntries): RewardsPictures => result?.items?.[0]?.fields ?? {};

const urlOf = (asset?: CmsPicture): string => cmsPictureUri(asset?.fields?.file?.url);

const mapValues = <Key extends string>(
  names: Record<Key, string>,
  find: (name: string) => string,
) =>
  Object.fromEntries(
    Object.entries<string>(names).map(([field, name]) => [field, find(name)]),
  ) as Record<Key, string>;

const blockPictures = {
  imageFallbackUrl: 'Rewards_Error_State',
  myRewardsErrorStateUrl: 'Rewards_Myrewards_Error_State',
  specialMissionErrorStateUrl: 'Rewards_SpecialMission_Error_State',
  monthlyMissionErrorStateUrl: 'Rewards_MonthyMission_Error_State',
  timerIconUrl: 'Rewards_Red_Timer_Icon',
  starIconUrl: 'Rewards_Star_Icon',
  voucherIconUrl: 'Rewards_Voucher_Icon',
  infoIconUrl: 'Rewards_I_Icon',
  rightArrowIconUrl: 'Right Arrow SVG',
  whatsAppIconUrl: 'Rewards_whatsapp_Icon',
  helpIconUrl: 'Rewards_help_Icon',
};

export type ImageUrls = Partial<Record<keyof typeof blockPictures, string>>;

/** Of two pictures with one title the later counts. */
export function imageUrlsOf(result?: CmsEntries): Required<ImageUrls> {
  const assets = (entryOf(result).imageOrIcon ?? []).filter(urlOf);
  return mapValues(blockPictures, (title) =>
    urlOf(assets.findLast(({ fields }) => fields?.title === title)),
  );
}

const REWARDS_CONTENTFUL_IMAGE_KEYS = {
  rewardsAddLumenUri: 'Rewards-add_lumen',
  rewardsDonateCardAddLumenUri: 'Rewards_DonateCard_Add_Lumen',
  rewardsCallUri: 'Rewards-call',
  rewardsRewardUri: 'Rewards-reward',
  rewardsUserGroupUri: 'Rewards-user_group',
  rewardsThankYouHeartUri: 'Rewards-Thankyou-Heart',
  rewardsVoucherSentUri: 'Rewards-Voucher_Sent',
  rewardsBackFlipCardUri: 'Rewards_BackFlip_Card',
  // Every card of the collection that has no picture of its own
  rewardsVoucherMissedCardUri: 'Rewards_Voucher_Missed_Card',
  rewardsMissionCompleteCardUri: 'Rewards_Mission_Complete_Card',
  rewardsRewardCardBackgroundUri: 'Rewards_RewardCardBG_Image',
  rewardsSecretMenuEarlyAccessCardUri: 'Rewards_Secret_Menu_Get_Access_CardImage',
  rewardsSecretMenuGetEarlyAccessCardUri: 'Rewards_Secret_Menu_Get_Early_Access_CardImage',
};

const REWARDS_MONTH_SHORT_NAMES = 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' ');

const getRewardsLockedCardKey = (month: string) => `Rewards_${month}_Rewards_Locked_Card`;

/** Editors write names in any case, and with or without the ending of a file. */
const normalizeContentfulKey = (name: unknown): string =>
  String(name ?? '')
    .trim()
    .toLowerCase()
    .replace(/\.(jpe?g|png|webp)$/, '');

/** The fields of an entry, a picture or plain data in which its name or its picture may be found. */
interface Node {
  sys?: { id?: unknown };
  fields?: Node;
  key?: unknown;
  name?: unknown;
  title?: unknown;
  file?: { fileName?: unknown; url?: string };
  image?: CmsPicture;
  value?: CmsPicture;
}

const namesOf = ({ key, name, title, file }: Node) => [key, name, title, file?.fileName];

const ownUrlOf = ({ file, image, value }: Node) =>
  cmsPictureUri(file?.url) || urlOf(image) || urlOf(value);

interface Part {
  names: string[];
  /** Of the first picture in it. */
  url: string;
}

/** A part of the entry and all that is in it: the pictures may be filed anywhere. */
function partsOf(part: unknown, known = new Map<unknown, Part[]>()): Part[] {
  if (typeof part !== 'object' || part === null) return [];
  const earlier = known.get(part);
  if (earlier) return earlier;
  known.set(part, []);
  const node = part as Node;
  const inside = Object.values(node).flatMap((one) => partsOf(one, known));
  const names = [node.sys?.id, ...namesOf(node), ...namesOf(node.fields ?? {})];
  const whole = {
    names: names.map(normalizeContentfulKey),
    url: ownUrlOf(node.fields ?? node) || (inside.find(({ url }) => url)?.url ?? ''),
  };
  known.set(part, [whole, ...inside]);
  return [whole, ...inside];
}

export function getRewardsContentfulImageUrls(result?: CmsEntries) {
  const entry = entryOf(result);
  const parts = partsOf(result?.items);
  const find = (name: string) =>
    parts.find(({ names, url }) => url && names.includes(normalizeContentfulKey(name)))?.url ?? '';

  return {
    ...mapValues(REWARDS_CONTENTFUL_IMAGE_KEYS, find),
    rewardsUsedTagUri:
      find('Rewards-Used-Tag') || urlOf(entry.rewardsUsedTag) || find('rewards used tag'),
    rewardsUnavailableTagUri:
      find('Rewards-Unavailable-Tag') ||
      urlOf(entry.rewardsUnavailableTag) ||
      find('rewards unavailable tag') ||
      find('rewards-expired-tag') ||
      find('rewards expired tag'),
    /** January first. */
    rewardsMonthlyLockedCardUris: REWARDS_MONTH_SHORT_NAMES.map(getRewardsLockedCardKey).map(find),
  };
}

/** The pictures of the story that invites to join; empty for a slide that has none. */
export const slidesOf = ({ carousel }: StoryContent = {}): string[] =>
  (carousel?.[0]?.fields?.cards ?? []).map((slide) => {
    const { appCardImage, image, imageUrl } = slide.fields ?? slide;
    return urlOf(appCardImage) || urlOf(image) || cmsPictureUri(image?.url || imageUrl);
  });
