/** Words of analytics, forms, flows and web pages. */
export const flowWords = {
  // Flows of the reorder buttons, and the names logged for them.
  homepage: 'homepage',
  occasionpage: 'occasionpage',
  orderhistorypage: 'orderhistorypage',
  accountMyFavourites: 'Account - My Favourites',
  accountOrderHistory: 'Account - Order History',
  homePageOrderHistory: 'Homepage - Order History',

  orderItAgain: 'Order It Again',

  cartCrossSell: 'cart cross-sell',
  pdpCrossSell: 'pdp cross-sell',

  // Kinds of user: with or without a chosen store.
  localizedUserType: 'lo-guest',
  nonLocalizedUserType: 'non lo-guest',
  localizedMemberUserType: 'lo-member',
  nonLocalizedMemberUserType: 'non lo-member',

  // Sign-in methods and subscriptions.
  phone: 'phone',
  email: 'Email',
  sms: 'SMS',
  emailKey: 'email',
  smsKey: 'sms',

  homeCity: 'homeCity',
  userId: 'userID',

  yes: 'yes',
  home: 'Home',
  account: 'Account',
  order: 'order',
  store: 'store',
  android: 'android',

  // Error kinds of the table code.
  invalidQRCode: 'invalidQRCode',
  invalidStore: 'invalidStore',
  invalidDisposition: 'invalidDisposition',

  header: 'header',

  // Field kinds of forms that come from the CMS.
  input: 'input',
  checkbox: 'checkbox',
  note: 'note',
  linkText: 'linktext',
  telKey: 'tel',

  // Messages that a web page posts to the app.
  goToSettings: 'go to settings',
  redirectToApp: 'redirect to app',
  audioPermission: 'audio permission',

  somethingWentWrong: 'Something went wrong',
  featureFlagError:
    'FeatureFlag component requires a valid non-empty string as the flag. Received flag: ',
} as const;
