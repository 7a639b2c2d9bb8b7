import { record } from '@/platform/recorder';

/** Something that an event is about, such as a product. */
export interface UniversalObject {
  canonicalIdentifier: string;
  [property: string]: unknown;
}

/** An event as it is built up; `logEvent` sends it. The statics are the standard events. */
class BranchEvent {
  static readonly AddToCart = 'ADD_TO_CART';
  static readonly Purchase = 'PURCHASE';
  static readonly CompleteRegistration = 'COMPLETE_REGISTRATION';
  static readonly Login = 'LOGIN';

  constructor(
    readonly name: string,
    readonly contentItems: UniversalObject[] = [],
    readonly parameters: Record<string, unknown> = {},
  ) {}

  async logEvent(): Promise<void> {
    record('Branch', 'logEvent', this.name, this.contentItems, this.parameters);
  }
}

export const branchAnalytics = {
  branch: {
    createBranchUniversalObject: async (
      canonicalIdentifier: string,
      properties: Record<string, unknown>,
    ): Promise<UniversalObject> => ({ canonicalIdentifier, ...properties }),
  },
  BranchEvent,
};

export type BranchAnalytics = typeof branchAnalytics;
export type BranchMain = BranchAnalytics['branch'];
