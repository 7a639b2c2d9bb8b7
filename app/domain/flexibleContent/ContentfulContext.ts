import { AuthManager } from '@/auth/AuthManager';

const GIVEN_NAME_PLACEHOLDER = '${user.givenName}';

/** Who looks at a page. Every value is read at the moment of use, so it follows sign-in. */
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

  /** Greets the user where the text first asks for it. */
  processString(text: string): string;
  processString(text: string | undefined): string | undefined;
  processString(text: string | undefined): string | undefined {
    // A function, as a name may hold signs that mean something in a replacement text.
    return text?.replace(GIVEN_NAME_PLACEHOLDER, () => this.givenName);
  }
}
