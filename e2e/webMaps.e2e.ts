/*
 * Runs the HTML of the two map builders in a browser page and checks what that page reports and
 * shows. `openMap` hands a builder settings that point at the test's own server, serves the result
 * as a page and gathers its messages in `said`. A test picks the builder, the message to wait for
 * and, if something is to fail, a `Spoil`. The last test goes through the app's store search
 * instead and looks into the map's frame.
 */
import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import { packages } from '@/config/publicHosts';
import { buildMultipleMarkerHtml } from '@/features/maps/webMap/multipleMarkerPage';
import type { WebMapSettings } from '@/features/maps/webMap/settings';
import { buildAfriGisMapHtml } from '@/features/maps/webMap/singlePinPage';

import { plugIn } from '../backend/webMap/plugIn';
import { visit } from './harness';
import { playPublicHosts, withoutOptionalKeys } from './steps/publicHosts';
import { openStoreSearch, searchPlace } from './steps/stores';

const region = { latitude: -26.2, longitude: 28.05 };
const locationsList = [
  { ...region, title: 'Vyn Marshalltown' },
  { latitude: -26.21, longitude: 28.06, title: '<b>Vyn</b> Jeppestown' },
];

interface Said {
  type: string;
  stage?: string;
  source?: string;
  message?: string;
  latitude?: number;
}

type Spoil = (settings: WebMapSettings) => WebMapSettings;

/** Opens a map page as the app's web view does, and hears what it says until `last`. */
async function openMap(
  write: (settings: WebMapSettings) => string,
  last: string,
  spoil: Spoil = (settings) => settings,
) {
  const { page, address } = await visit({ path: '/flags/za' });
  // Both hosts get the same path and digest, so a copy from the mirror has to match the same
  // digest.
  const file = (name: keyof typeof packages, host = 'packages') => ({
    url: `${address}/${host}/${packages[name].path}`,
    digest: packages[name].digest,
  });
  const html = write(
    spoil({
      library: [file('mapLibrary'), file('mapLibrary', 'packages-mirror')],
      styles: file('mapStyles'),
      afriGis: { url: `${address}/web-map/afrigis.js`, digest: plugIn.digest },
      tiles: { url: `${address}/tiles/{z}/{x}/{y}`, attribution: '' },
    }),
  );
  const said: Said[] = [];
  // This and the init script must be in place before `goto`, as the page may post while it loads
  // and those messages would be lost.
  await page.exposeFunction('hear', (text: string) => said.push(JSON.parse(text)));
  await page.addInitScript('window.ReactNativeWebView = { postMessage: (text) => hear(text) }');
  await page.route('**/map-page', (route) =>
    route.fulfill({ contentType: 'text/html', body: html }),
  );
  await page.goto(`${address}/map-page`);
  const hear = async (stage: string) => {
    const deadline = Date.now() + 10_000;
    // The name may stand in any of three fields. The search covers all of `said`, so a message
    // that came before the call counts too, and a repeated one is not waited for anew.
    while (!said.some((message) => [message.stage, message.source, message.type].includes(stage))) {
      assert.ok(Date.now() < deadline, `no "${stage}" in ${JSON.stringify(said)}`);
      await page.waitForTimeout(20);
    }
  };
  await hear(last);
  return { page, said, hear };
}

const manyPins = (settings: WebMapSettings) =>
  buildMultipleMarkerHtml({ region, locationsList, authKey: 'key', settings });
const onePin = (settings: WebMapSettings) =>
  buildAfriGisMapHtml({ region, authKey: 'key', enableDragOnMap: true, settings });

/**
 * A digest that belongs to another file: the address still works, but the content does not match.
 */
const withoutPlugIn: Spoil = (settings) => ({
  ...settings,
  afriGis: { ...settings.afriGis, digest: packages.mapStyles.digest },
});

test('stores stand on the map under their own names, whatever these are', async () => {
  const { page, said } = await openMap(manyPins, 'mapReady');
  // The whole list is compared, so one extra message, such as a failure, breaks the test.
  assert.deepEqual(said, [{ type: 'webDebug', stage: 'mapReady', markerCount: 2 }]);
  await page.evaluate('focusMarker(1)');
  const widths = await page
    .locator('.leaflet-marker-icon')
    .evaluateAll((icons) => icons.map((icon) => icon.clientWidth));
  // Markers count from 0, so the second is in focus and is the wider one.
  assert.deepEqual(widths, [17, 28]);
  await page.locator('.leaflet-marker-icon').nth(1).click();
  // Were the title taken as markup, the tags would be missing from the text and this wait would
  // time out.
  await page.getByText('<b>Vyn</b> Jeppestown').waitFor();
});

test('a plug-in that is not the right one is not run, and there is a map all the same', async () => {
  const { said } = await openMap(manyPins, 'mapReady', withoutPlugIn);
  assert.deepEqual(
    said.map(({ message, stage }) => message ?? stage),
    ['Failed: afrigis', 'mapReady'],
  );
});

test('the delivery map tells where it was moved, also from the second host', async () => {
  const firstHostDown: Spoil = (settings) => ({
    ...settings,
    library: [{ ...settings.library[0], url: 'http://127.0.0.1:9/' }, settings.library[1]],
  });
  const { page, said, hear } = await openMap(onePin, 'mapInitialized', firstHostDown);
  await page.getByRole('button', { name: 'Zoom out' }).click();
  await hear('mapZoomChange');
  await page.mouse.move(200, 400);
  await page.mouse.down();
  // Dragging up by 100 pixels pulls the map north under its centre, so the latitude ends below the
  // -26.2 it began with.
  await page.mouse.move(200, 300, { steps: 5 });
  await page.mouse.up();
  await hear('mapDragEnd');
  assert.equal(said.filter(({ type }) => type === 'mapDragEnd').length, 1);
  assert.ok(said.at(-1)!.latitude! < region.latitude);
});

test('without the map library the page says so', async () => {
  const nothing: Spoil = (settings) => ({
    ...settings,
    library: [{ url: 'http://127.0.0.1:9/', digest: '' }],
  });
  const { page } = await openMap(onePin, 'fallbackInit', nothing);
  await page.getByText('Map failed to load.').waitFor();
});

test('South Africa has its map of stores without a plug-in, a library or tiles of the chain', async () => {
  const here = await visit({ tenant: 'za', prepare: withoutOptionalKeys });
  await playPublicHosts(here);
  await openStoreSearch(here.page, 'pickup');
  await searchPlace(here.page, 'Marshalltown');
  await here.page.getByTestId('btn-map').click();
  const map = here.page.frameLocator('iframe');
  await map.locator('.leaflet-tile-loaded').first().waitFor();
  await map.getByText('© OpenStreetMap').waitFor();
  // `count` does not wait, hence the waits for a tile and the attribution first.
  assert.equal(await map.locator('.leaflet-marker-icon').count(), 10);
});
