/*
 * Reads a CMS picture's file address, giving '' when any step on the way to it is missing.
 */
import type { CmsPicture } from '@/records/cms';

export const urlOf = (picture?: CmsPicture): string => picture?.fields?.file?.url ?? '';
