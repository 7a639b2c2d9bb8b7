import { AuthManager } from '@/auth/AuthManager';

const GIVEN_NAME_PLACEHOLDER = '${user.givenName}';

/** The user who looks at a page. Values are read when they are used, so they follow a sign-in. */
export class ContentfulContext {
  private static instance?: ContentfulContext;

  static getInstance(): ContentfulContext {
    return (ContentfulContext.instance ??= new ContentfulContext());
  }

  readonly user = AuthManager.getInstance();

  get isLoggedIn(): boolean {
    return this.user.isMember;
  }

  /** Empty for guests, and for members who gave none. */
  get givenName(): string {
    return this.user.firstName;
  }

  /** Fills in the user's name where the text has a placeholder for it. */
  processString(text: string): string;
  processString(text: string | undefined): string | undefined;
  processString(text: string | undefined): string | undefined {
    // A function, because "$" in a name would have a meaning in a replacement text.
    return text?.replace(GIVEN_NAME_PLACEHOLDER, () => this.givenName);
  }
}
