import { useQuery, type UseQueryResult } from '@tanstack/react-query';
import { shallowEqual, useSelector } from 'react-redux';

import environment from '@/config/environment';
import type { CmsEntry } from '@/records/cms';
import type { RootState } from '@/store/types';

import { ofMember } from '../requests/memberQueries';
import { selectLacksOwnCoupons } from '../selectors';
import { fetchContentfulEntries } from './contentfulEntries';
import { ContentfulContext } from './ContentfulContext';
import type { Page } from './models';
import { getFlexibleContentModuleUseCase } from './moduleMappers';

const LANDING_PAGE = 'fctLandingPage';

interface PageFields {
  title?: string;
  modules?: (CmsEntry | null)[];
}

/** Modules that cannot be shown are left out. Fails for an entry without a list of modules. */
export function mapPageDataModelToPage({ fields }: CmsEntry<PageFields>): Page {
  if (!fields?.modules) throw new Error('The page has no modules.');
  return {
    title: fields.title,
    modules: fields.modules
      .map(getFlexibleContentModuleUseCase)
      .filter((module) => module !== undefined),
  };
}

/**
 * The page with that title in the app's language; null when no page bears it. When it cannot be
 * read, the last good one stands in.
 */
async function fetchFlexibleContentPage(
  title: string,
  lastGood: Page | null = null,
): Promise<Page | null> {
  const { language } = environment.envVars;
  const query = `fields.title=${encodeURIComponent(title)}`;
  const locale = language ? `&locale=${encodeURIComponent(language)}` : '';
  try {
    const entry = await fetchContentfulEntries<PageFields>(LANDING_PAGE, undefined, query + locale);
    return entry ? mapPageDataModelToPage(entry) : null;
  } catch {
    return lastGood;
  }
}

/**
 * What a page depends on: the user's name, whether they are a guest, a member or a member with
 * coupons (which come with the basket), and the language.
 */
const viewer = (state: RootState) => {
  const { givenName, isLoggedIn } = ContentfulContext.getInstance();
  return [givenName, isLoggedIn, isLoggedIn && selectLacksOwnCoupons(state), environment.language];
};

function useGetFlexibleContentPage(title: string): UseQueryResult<Page | null> {
  return useQuery({
    queryKey: ['page', title, ...useSelector(viewer, shallowEqual)],
    queryFn: ({ client, queryKey }) =>
      fetchFlexibleContentPage(title, client.getQueryData<Page | null>(queryKey)),
    gcTime: 60_000,
    staleTime: 5000,
    meta: ofMember,
  });
}

/** A page that marketing wrote: `data` holds its modules in order, or null when there is none. */
export const useGetFlexibleContentPageUseCase = (title: string): UseQueryResult<Page | null> =>
  useGetFlexibleContentPage(title);
