import type { CmsEntries } from '@/records/cms';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';

/* Two readings of the CMS's one entry of rewards pictures: for the blocks, and for the pages. */

interface Asset {
  fields?: { title?: string; file?: { url?: string; fileName?: string } };
}

interface NamedPicture {
  key?: string;
  name?: string;
  title?: string;
  image?: Asset;
  value?: Asset;
}

interface PicturesEntry {
  imageOrIcon?: Asset[];
  imageMap?: (NamedPicture & { fields?: NamedPicture })[];
  rewardsUsedTag?: Asset;
  rewardsUnavailableTag?: Asset;
}

const entryOf = (result?: CmsEntries): PicturesEntry => result?.items?.[0]?.fields ?? {};
const listOf = <Item>(list?: Item[]): Item[] => (Array.isArray(list) ? list.filter(Boolean) : []);

const getContentfulAssetUrl = (asset?: Asset): string => cmsPictureUri(asset?.fields?.file?.url);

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
  const assets = listOf(entryOf(result).imageOrIcon).filter(getContentfulAssetUrl);
  return mapValues(blockPictures, (title) =>
    getContentfulAssetUrl(assets.findLast(({ fields }) => fields?.title === title)),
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

/** Editors name a picture by key, title or file, in any case. */
const normalizeContentfulKey = (name = '') =>
  name
    .trim()
    .toLowerCase()
    .replace(/\.(jpe?g|png|webp)$/, '');

export function getRewardsContentfulImageUrls(result?: CmsEntries) {
  const entry = entryOf(result);
  const pictures = [
    ...listOf(entry.imageMap).map((element): NamedPicture => element.fields ?? element),
    ...listOf(entry.imageOrIcon).map((image): NamedPicture => ({ image })),
  ].map(({ key, name, title, image, value }) => {
    const asset = image ?? value;
    const names = [key, name, title, asset?.fields?.title, asset?.fields?.file?.fileName];
    return { names: names.map(normalizeContentfulKey), url: getContentfulAssetUrl(asset) };
  });
  const find = (name: string) =>
    pictures.find(({ names, url }) => url && names.includes(normalizeContentfulKey(name)))?.url ??
    '';

  return {
    ...mapValues(REWARDS_CONTENTFUL_IMAGE_KEYS, find),
    rewardsUsedTagUri:
      find('Rewards-Used-Tag') ||
      getContentfulAssetUrl(entry.rewardsUsedTag) ||
      find('rewards used tag'),
    rewardsUnavailableTagUri:
      find('Rewards-Unavailable-Tag') ||
      getContentfulAssetUrl(entry.rewardsUnavailableTag) ||
      find('rewards unavailable tag') ||
      find('rewards-expired-tag') ||
      find('rewards expired tag'),
    /** January first. */
    rewardsMonthlyLockedCardUris: REWARDS_MONTH_SHORT_NAMES.map(getRewardsLockedCardKey).map(find),
  };
}

interface Slide {
  appCardImage?: Asset;
  image?: Asset & { url?: string };
  imageUrl?: string;
}

interface Story {
  carousel?: { fields?: { cards?: (Slide & { fields?: Slide })[] } }[];
}

/** The pictures of the story that invites to join; empty for a slide that has none. */
export const slidesOf = (response: Story = {}): string[] =>
  listOf(response.carousel?.[0]?.fields?.cards).map((slide) => {
    const { appCardImage, image, imageUrl } = slide.fields ?? slide;
    return (
      getContentfulAssetUrl(appCardImage) ||
      getContentfulAssetUrl(image) ||
      cmsPictureUri(image?.url || imageUrl)
    );
  });
