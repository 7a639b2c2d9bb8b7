/*
 * Builds a web address whose query says whether there is a member and, if so, who it is.
 */
import type { CustomerBasic } from '@/records/profile';

/** The address of the gift-card page, with the member's details. */
export function giftAddress(page: string, member?: Partial<CustomerBasic>): string {
  // For a guest the query is just `isLoggedInUser=false`; the personal keys are left out
  // altogether.
  const query = {
    isLoggedInUser: String(Boolean(member)),
    ...(member && {
      customerName: member.firstName,
      customerEmail: member.email,
      id: member.id,
      lastName: member.lastName,
      phone: member.phone,
    }),
  };
  // A missing detail is sent as an empty value, not as the word "undefined". Encoding keeps a
  // value in its own pair: "A&B" becomes "A%26B".
  const pairs = Object.entries(query).map(
    ([key, value]) => `${key}=${encodeURIComponent(value ?? '')}`,
  );
  return `${page}/true?${pairs.join('&')}`;
}
