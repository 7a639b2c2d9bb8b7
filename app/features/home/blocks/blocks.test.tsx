/*
 * Checks where the buttons of two home page blocks lead, by pressing them in a rendered app and
 * looking at the recorded calls. Navigation, popups and external links are replaced by spies, so
 * nothing really opens. The cases cover which link wins, an emptied web address, and the extra
 * parameters for a link to a dish.
 */
import { fireEvent } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { renderInApp } from '@/components/testing/renderInApp';
import { registerLinkReader } from '@/platform/appLinks';
import navigation from '@/routes/navigation';

import { GeneralRoutingCommunicationComponent } from './GeneralRoutingCommunicationComponent';
import { LTOBannerComponent } from './LTOBannerComponent';

const page = 'https://vyn.example/platter';
const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();
const openPopup = jest.spyOn(navigation, 'navigateToPopup').mockReturnValue();
const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
/**
 * The least state these blocks need, with an empty user status. The last test overrides
 * appStateReducer to give the customer a localized status.
 */
const guest = { appStateReducer: { userStatus: {} }, storesReducer: {}, productListingReducer: {} };

// Clears the recorded calls between cases but keeps the mocked return values. Without it the exact
// comparisons of calls below would also see those of earlier cases.
beforeEach(() => jest.clearAllMocks());

// The first case has both links and shows that url wins over the web page. The last has no usable
// link and still leads on, through the fallback to the menu.
test.each([
  [{ url: '/menu/chicken', externalUrl: page }, 'ModalSelectOrderType'],
  [{ externalUrl: page }, 'MoreOptionExplore'],
  [{ externalUrl: '' }, 'ModalSelectOrderType'],
])('an offer’s button with %j opens %s', (links, place) => {
  const button = { fields: { buttonText: 'Order now', ...links } };
  const { getByTestId, dispatched } = renderInApp(<LTOBannerComponent button={button} />, guest);
  fireEvent.press(getByTestId('btn-LTO'));
  // Pages and popups are joined into one list, so the comparison also proves that nothing else was
  // opened.
  expect([...navigate.mock.calls, ...openPopup.mock.calls].map(([name]) => name)).toEqual([place]);
  // Something dispatched must mention the category exactly when the offer had a url, so the chosen
  // target isn't lost behind the order type popup.
  expect(JSON.stringify(dispatched).includes('chicken')).toBe('url' in links);
});

test('an emptied web page hides no card’s button', () => {
  // The empty externalUrl must not hide the button or win over url, which holds the web page here.
  const button = { fields: { buttonText: 'See more', url: page, externalUrl: '' } };
  const cards = [{ fields: { displayButton: true, button } }];
  const { getByTestId } = renderInApp(
    <GeneralRoutingCommunicationComponent routingContent={cards} />,
    guest,
  );
  fireEvent.press(getByTestId('btn-vyn'));
  expect(openURL).toHaveBeenCalledWith(page);
});

test.each([
  ['/menu/wraps/garden-wrap', true],
  ['/menu/wraps/garden-wrap?action=addtocart', undefined],
  ['/menu/wraps', undefined],
])('with a store, %s says that its dish is missing: %s', (url, isFromMarketingHero) => {
  // This reader answers any link with a plain visit to 'order'. Differences in the parameters
  // below therefore come from the code that follows the link.
  registerLinkReader(() => () => navigation.navigate('order', {}));
  const { getByTestId } = renderInApp(
    <LTOBannerComponent button={{ fields: { buttonText: 'Order now', url } }} />,
    { ...guest, appStateReducer: { userStatus: { localized: true } } },
  );
  fireEvent.press(getByTestId('btn-LTO'));
  // Only the path with both category and dish gets names and the flag. The same path with an
  // action query, or a category alone, keeps the reader's empty parameters.
  expect(navigate.mock.calls).toEqual([
    [
      'order',
      isFromMarketingHero
        ? { categoryName: 'wraps', itemName: 'garden-wrap', isFromMarketingHero }
        : {},
    ],
  ]);
});
