import { stackNavigation, tabNavigation } from './names';
import navigation from './navigation';

const places = [tabNavigation.Account, stackNavigation.Account] as const;

/** Where the bar has no tab for the account, its page opens above the tabs. */
export const showAccount = () =>
  navigation.navigate(places.find(navigation.isReachable) ?? tabNavigation.Account);
