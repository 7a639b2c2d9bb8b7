/*
 * Buttons for a developer screen that open pages, replay a notification or cause failures on
 * demand. Pop-ups go through `navigateToPopup` and stack pages through `navigate`, so a route
 * belongs to the list that matches its kind. Most buttons act directly in their press handler. The
 * onboarding sheet and the rating prompt are drawn beside their button instead, once local state
 * says so, and the FAQs page has its content fetched before it opens.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { appendLocaleInCMSRequest } from '@/api/cmsQuery';
import { VynButton } from '@/components/buttons/VynButton';
import { AppRatingPrompt } from '@/features/afterOrder/components/AppRatingPrompt';
import { OnboardingComponent } from '@/features/offers';
import { captureException } from '@/platform/monitoring';
import { send } from '@/platform/recorder';
import type { CmsEntries } from '@/records/cms';
import { popUpNavigation, stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { appStyles } from '@/theme/appStyles';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { translate } from '@/utils/language/translation';

export function OpenTimeFinderModal() {
  return (
    <VynButton
      buttonText={translate('ShowTimeFinder')}
      onPress={() => navigation.navigateToPopup(popUpNavigation.TimeFinderModal)}
      customButtonStyles={appStyles.whiteButton}
      testID="btn-changeButton"
    />
  );
}

export function OpenProductListingModal() {
  return (
    <VynButton
      buttonText="Listing options"
      onPress={() => navigation.navigateToPopup(popUpNavigation.ModalProductListing)}
      customButtonStyles={appStyles.whiteButton}
    />
  );
}

/**
 * The keys are the button texts and the values are pop-up routes. A new entry gets its button
 * without further code, but its route must be unique because it is also the React key.
 */
const unlinkedMenuPages = {
  'Item not available': popUpNavigation.ModalProductNotAvailabeComponent,
  'Menu filter': popUpNavigation.ModalProductFilterMenu,
};

/** Opens pages to which nothing in the app leads. */
export const OpenUnlinkedMenuPages = () =>
  Object.entries(unlinkedMenuPages).map(([title, route]) => (
    <VynButton
      key={route}
      buttonText={title}
      onPress={() => navigation.navigateToPopup(route)}
      customButtonStyles={appStyles.whiteButton}
    />
  ));

/**
 * These are stack routes, so they are opened with `navigate`. The route name also ends up in the
 * button text.
 */
const unlinkedRewardsPages = [
  stackNavigation.Overview,
  stackNavigation.OverviewGuest,
  stackNavigation.HowItWorks,
  stackNavigation.HowItWorksLoyalty,
  stackNavigation.SetBirthday,
];

/** The same for rewards pages, and for the sheet that introduces the rewards. */
export function OpenRewardsPages() {
  // Counts presses instead of holding a boolean, since the count is the sheet's React key. The
  // first press mounts it with key 1, the second replaces it by a fresh one with key 2. With a
  // plain `true`, a second press would change nothing.
  const [openings, setOpenings] = useState(0);
  return (
    <>
      {unlinkedRewardsPages.map((route) => (
        <VynButton
          key={route}
          buttonText={`Rewards: ${route}`}
          onPress={() => navigation.navigate(route)}
          customButtonStyles={appStyles.whiteButton}
        />
      ))}
      <VynButton
        buttonText="Rewards: onboarding"
        onPress={() => setOpenings(openings + 1)}
        customButtonStyles={appStyles.whiteButton}
      />
      {openings > 0 && <OnboardingComponent key={openings} visible />}
    </>
  );
}

/**
 * Gives the first entry found for the page name, or undefined if there is no client, no answer or
 * no match. A rejected request is passed on to the caller.
 */
async function cmsPage(page: string) {
  // `include` asks for linked entries up to five levels deep along with the page itself.
  const query = { content_type: 'staticLandingPage', 'fields.page': page, include: '5' };
  const answer = await getContentFulObject()?.getEntries(appendLocaleInCMSRequest(query));
  return (answer as CmsEntries | undefined)?.items?.[0];
}

async function openFaqs() {
  // Both pages are requested at the same time. If either request rejects, the navigation below is
  // not reached; a page that is merely not found is handed over as undefined.
  const [content, contactUsData] = await Promise.all([cmsPage('FAQ'), cmsPage('Contact Us')]);
  navigation.navigate(stackNavigation.FAQs, { content, contactUsData });
}

function playSurveyNotification() {
  // Whole seconds as text: 1700000000999 milliseconds become '1700000000'.
  const orderingDateTime = String(Math.floor(Date.now() / 1000));
  const order = {
    store: '101',
    order: '4711',
    service: 'pickup',
    firstName: 'Sam',
    orderingDateTime,
  };
  send('notifications', { data: { type: 'survey', ...order } });
}

export const OpenHelpPages = () => (
  <>
    <VynButton
      buttonText="FAQs"
      onPress={() => void openFaqs().catch(captureException)}
      customButtonStyles={appStyles.whiteButton}
    />
    <VynButton
      buttonText="Play a survey notification"
      onPress={playSurveyNotification}
      customButtonStyles={appStyles.whiteButton}
    />
  </>
);

/** Counts an order as a placed one would be, and says whether that calls for a rating. */
export function ShowInAppRatingsButton() {
  // Nothing sets this back, so the prompt is mounted by the first press and further presses have
  // no effect until the button itself is mounted anew.
  const [isTriggered, setTriggered] = useState(false);
  return (
    <View testID="ratingsReminderButton">
      <VynButton
        buttonText="Trigger InAppRating"
        onPress={() => setTriggered(true)}
        customButtonStyles={appStyles.whiteButton}
      />
      {isTriggered && <AppRatingPrompt debug />}
    </View>
  );
}

/** Throws an error that nothing catches, to test crash reports. */
export function ScriptCrashButton() {
  return (
    <VynButton
      buttonText="JS Crash Test"
      onPress={() => {
        // Thrown in a press handler and not while drawing, so React's error boundaries do not
        // catch it.
        throw new Error('Crash test of the app’s own code');
      }}
      customButtonStyles={appStyles.whiteButton}
    />
  );
}

export function NativeCrashButton() {
  return <VynButton buttonText="Native Crash Test" customButtonStyles={appStyles.whiteButton} />;
}
