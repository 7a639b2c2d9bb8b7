/** Words of analytics and flows. */
export const flowWords = {
  // Flows of the reorder buttons, and the names logged for them.
  homepage: 'homepage',
  occasionpage: 'occasionpage',
  orderhistorypage: 'orderhistorypage',
  accountMyFavourites: 'Account - My Favourites',
  accountOrderHistory: 'Account - Order History',
  homePageOrderHistory: 'Homepage - Order History',

  orderItAgain: 'Order It Again',

  // Attributes of a customer in analytics.
  homeCity: 'homeCity',
  userId: 'userID',

  // Errors of the `FeatureFlag` component.
  somethingWentWrong: 'Something went wrong',
  featureFlagError:
    'FeatureFlag component requires a valid non-empty string as the flag. Received flag: ',
} as const;
