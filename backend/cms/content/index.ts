import type { Content } from '../authoring';
import { appUpdate } from './appUpdate';
import { i18nConfig } from './i18nConfig';
import { marketConfig } from './marketConfig';
import { supportContent } from './supportContent';

/** One file (or folder) for each content type. */
export const contents: Content[] = [marketConfig, appUpdate, i18nConfig, supportContent];
