/*
 * Checks the tout by what it draws and by what a press or a layout event sets off: links, column
 * order, empty modules, reported heights and clicks on content cards. Each test renders through
 * draw, which puts a profile with a known id into the store. Logging is mocked and Linking.openURL
 * is replaced by a spy, so the tests read the recorded calls, which are cleared before each test.
 */
import { fireEvent } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { renderInApp } from '@/components/testing/renderInApp';
import { flexibleComponentElements as kinds } from '@/config/appConstants/content';
import { setMarketingAllowed } from '@/platform/marketing';

import type { CtaElement, ToutElement, ToutModule } from '../elements';
import FlexibleToutComponent, { type FlexibleToutProps } from './FlexibleToutComponent';

/**
 * The name has to begin with "mock": Jest moves jest.mock above the imports and lets its factory
 * refer only to outer variables with that prefix. The arrow function in the factory reads the
 * variable when an event is logged, by which time it has been set.
 */
const mockLogEvent = jest.fn();
jest.mock('@/analytics/events/logEvent', () => ({
  logEvent: (...event: unknown[]) => mockLogEvent(...event),
}));

const cta = (urlApp: string): CtaElement => ({ contentType: kinds.CTA, ctaText: 'Go', urlApp });
const headline = (text: string): ToutElement => ({ contentType: kinds.HEADLINE, text });
const picture: ToutElement = { contentType: kinds.PICTOGRAM, url: 'https://x/a.png' };

const draw = (module: ToutModule, props: FlexibleToutProps = {}) =>
  renderInApp(<FlexibleToutComponent module={module} {...props} />, {
    profileReducer: { basic: { id: 'me', email: 'a@b.c' } },
  });

const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

// This clears the recorded calls but keeps the implementations, so openURL still resolves to true.
beforeEach(() => jest.clearAllMocks());

test('a button follows its link, and one that leads nowhere is not drawn', () => {
  const url = 'https://vyn.example';
  // The second button has a blank for its link, which is expected to count as leading nowhere.
  const { getByText, queryByText } = draw({
    column1: [cta(url), { ...cta(' '), ctaText: 'Lost' } as CtaElement],
  });
  fireEvent.press(getByText('Go'));
  expect(openURL.mock.calls).toEqual([[url]]);
  expect(queryByText('Lost')).toBeNull();
});

test('a centred tout shows the first column above the second, and leaves out what it does not know', () => {
  // The cast gets a kind past the type checker that ToutElement does not have; ToutElementView
  // drops it in its default case.
  const stranger = { contentType: 'fctNew', text: 'Stranger' } as never;
  const { getAllByRole, queryByText } = draw({
    column1: [headline('One'), stranger],
    column2: [headline('Two')],
    isAppCentered: true,
  });
  // The headers come back in the order of the tree, so this also proves that column1 is drawn
  // before column2.
  expect(getAllByRole('header').map(({ props }) => props.children)).toEqual(['One', 'Two']);
  expect(queryByText('Stranger')).toBeNull();
});

test('a tout of which nothing can be shown leaves no empty box', () => {
  const { queryByTestId } = draw({ column1: [], column2: [], backgroundColor: 'Brand Black' });
  expect(queryByTestId('FlexibleToutComponent')).toBeNull();
});

test('an unmeasured tout counts as 250 high', () => {
  const updateModuleHeightsArray = jest.fn();
  const { getByTestId } = draw(
    { column1: [picture] },
    { moduleIndex: 2, updateModuleHeightsArray },
  );
  // A height of 0 is reported as 250, while 420 passes through unchanged.
  for (const height of [0, 420]) {
    fireEvent(getByTestId('FlexibleToutComponent'), 'layout', {
      nativeEvent: { layout: { height } },
    });
  }
  expect(updateModuleHeightsArray.mock.calls).toEqual([
    [2, 250],
    [2, 420],
  ]);
});

describe('a content card', () => {
  const card = { isFromBraze: true, isFirstClick: true, location: 'MENU' };
  beforeAll(() => setMarketingAllowed(true));

  test('is followed where the marketing platform says, never by its address', () => {
    const { getByText } = draw(
      { column1: [picture, headline('Hello'), cta('/menu')], componentName: 'card-1' },
      card,
    );
    // With isFromBraze set, the press goes to handleBrazeClick instead of openLink, even though
    // the button has a link.
    fireEvent.press(getByText('Go'));
    expect(openURL).not.toHaveBeenCalled();
    expect(mockLogEvent).toHaveBeenCalledWith(
      'contentCardClick',
      expect.objectContaining({
        '%userId%': 'me',
        '%eventSource%': 'MENU',
        '%contentName%': 'Hello',
        '%contentURLApp%': '/menu',
        '%contentDescription%': '',
        '%isFirstClick%': true,
      }),
    );
  });

  test('without a picture keeps no room for one', () => {
    // The margin of 7 marks the picture's wrapper in the serialized tree: if it is found there,
    // the wrapper was drawn.
    const wrapper = { pictogramWrapperStyle: { margin: 7 } };
    const drawWith = (element: ToutElement) =>
      JSON.stringify(draw({ column1: [element, headline('Hello')] }, wrapper).toJSON());
    expect(drawWith(picture)).toContain('"margin":7');
    expect(drawWith({ contentType: kinds.PICTOGRAM, image: {} })).not.toContain('"margin":7');
  });

  test('that is a picture is pressed as a whole', () => {
    // One picture followed by one button satisfies isPictureAlone, so the button's label is not
    // drawn and the whole card is the only thing to press.
    const { getByRole, queryByText } = draw({ column1: [picture, cta('/menu')] }, card);
    expect(queryByText('Go')).toBeNull();
    fireEvent.press(getByRole('button'));
    expect(mockLogEvent).toHaveBeenCalledTimes(1);
  });
});
