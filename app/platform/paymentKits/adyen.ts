import { askSheet } from './testSheet';

export interface AdyenMethods {
  paymentMethods?: { type: string; configuration?: { merchantName?: string } }[];
  storedPaymentMethods?: { id: string; brand: string; lastFour: string }[];
  /** 403 when the gateway refuses the store's account. */
  status?: number;
}

export interface AdyenMethod {
  type?: string;
  checkoutAttemptId?: string;
  storedPaymentMethodId?: string;
}

interface AdyenConfiguration {
  environment?: string;
  clientKey?: string;
  countryCode: string;
  amount: { currency: string; value: number };
  showStorePaymentField: boolean;
  applepay: { merchantID?: string; merchantName?: string; allowOnboarding: boolean };
  dropin: {
    showRemovePaymentMethodButton: boolean;
    /** Answers whether the method is gone. */
    onDisableStoredPaymentMethod: (id: string) => Promise<boolean>;
  };
  returnUrl: string;
}

/** Each step gives the data of the drop-in's event, and nothing when the shopper cancels. */
export const AdyenDropIn = {
  start: (configuration: AdyenConfiguration, methods: AdyenMethods) =>
    askSheet<{ paymentMethod?: AdyenMethod }>(
      'adyen',
      { amount: configuration.amount, methods },
      configuration.dropin.onDisableStoredPaymentMethod,
    ),

  handle: (action: object) => askSheet<{ details: unknown }>('adyen/challenge', action),
};
