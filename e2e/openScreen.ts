import type { Page } from '@playwright/test';
import { expect } from './fixtures';
import { screensAboveTabs } from './screens';

/** The parts of React's internal tree that lead to the navigation. */
interface Fiber {
  child: Fiber | null;
  sibling: Fiber | null;
  memoizedProps: { route?: object; navigation?: { dispatch: (action: object) => void; getState: () => { routeNames: string[] } } } | null;
}

/** Hands an action to the navigation of the first screen, as a press there would, and gives the names of all screens. After a reload this waits until there is a screen. */
const dispatch = (page: Page, action: object) =>
  page.waitForFunction((given) => {
    const root = (document.getElementById('root') ?? {}) as unknown as Record<string, { stateNode: { current: Fiber } }>;
    // React keeps two trees, which take turns. `current` is the tree on the screen.
    const container = Object.keys(root).find((name) => name.startsWith('__reactContainer'));
    const waiting = container ? [root[container]!.stateNode.current] : [];
    for (let fiber = waiting.pop(); fiber; fiber = waiting.pop()) {
      const { navigation, route } = fiber.memoizedProps ?? {};
      if (navigation && route) {
        navigation.dispatch(given);
        return navigation.getState().routeNames;
      }
      waiting.push(...[fiber.sibling, fiber.child].filter((next) => next !== null));
    }
    return null;
  }, action);

/** Goes back to the tabs. */
export const closeScreens = (page: Page) => dispatch(page, { type: 'POP_TO_TOP' });

/** The names of all screens of the running edition that open above the tabs. */
export async function screenNames(page: Page): Promise<string[]> {
  const names = await (await dispatch(page, { type: 'POP_TO_TOP' })).jsonValue();
  return screensAboveTabs(names ?? []);
}

/** Opens a screen directly above the tabs, and waits until all its content has come. */
export async function openScreen(page: Page, name: string, params?: unknown) {
  await closeScreens(page);
  await dispatch(page, { type: 'NAVIGATE', payload: { name, params } });
  await expect(page).toHaveURL(new RegExp(`/${name}$`));
  // Right after signing in, the records of an account may still be on their way.
  await expect(page.locator('[aria-busy="true"]:visible')).toHaveCount(0);
}
