import { translate } from '@/utils/translation';

export interface BadgeTag {
  key: string;
  /** What the badge says when its attribute only says "True". */
  value?: string;
}

/** The attributes of a product that show as a badge, in the language of the moment. */
export const getBadgeTags = (): BadgeTag[] => [
  { key: 'customlabelfield' },
  { key: 'exclusive', value: translate('exclusiveDeal') },
  { key: 'newitem', value: translate('new') },
  { key: 'topseller', value: translate('topSeller') },
];
