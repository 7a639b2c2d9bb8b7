import type { JSHandle, Page } from 'playwright-core';

import type { AppStore } from '../app/store/types';

interface App {
  store: AppStore;
  /** Of the tabs and all that lies above them. */
  navigation: { navigate(name: string, params?: object): void };
}

interface Fiber {
  child?: Fiber;
  sibling?: Fiber;
  memoizedProps?: Partial<App> & { route?: { name: string } };
}

/**
 * Store and navigator of the running app, to read what it holds, or for what no tap can do:
 *
 *     const app = await insidesOf(page);
 *     await app.evaluate(({ navigation }) => navigation.navigate('SetBirthday'));
 */
export const insidesOf = (page: Page) =>
  page.waitForFunction((): App | undefined => {
    const root = document.getElementById('root') as unknown as Record<string, Fiber>;
    const entry = Object.keys(root).find((key) => key.startsWith('__reactContainer'));
    const fibers: (Fiber | undefined)[] = [root[entry ?? '']];
    let store: App['store'] | undefined;
    while (fibers.length > 0) {
      const fiber = fibers.pop();
      const props = fiber?.memoizedProps;
      store ??= props?.store;
      if (store && props?.navigation && props.route?.name === 'Tab') {
        return { store, navigation: props.navigation };
      }
      if (fiber) fibers.push(fiber.sibling, fiber.child);
    }
    return undefined;
  }) as Promise<JSHandle<App>>;
