import type { Page } from '@playwright/test';
import { expect } from './fixtures';

/** What of the drawn tree is needed to reach its navigation. */
interface Fiber {
  child: Fiber | null;
  sibling: Fiber | null;
  memoizedProps: { route?: object; navigation?: { dispatch: (action: object) => void } } | null;
}

/** Hands an action to the navigation of the first screen, as a press on it would. After a reload it takes a moment until there is one. */
const dispatch = (page: Page, action: object) =>
  page.waitForFunction((given) => {
    const root = (document.getElementById('root') ?? {}) as unknown as Record<string, { stateNode: { current: Fiber } }>;
    // Of the two trees that take turns, the one that is shown.
    const container = Object.keys(root).find((name) => name.startsWith('__reactContainer'));
    const waiting = container ? [root[container]!.stateNode.current] : [];
    for (let fiber = waiting.pop(); fiber; fiber = waiting.pop()) {
      const { navigation, route } = fiber.memoizedProps ?? {};
      if (navigation && route) {
        navigation.dispatch(given);
        return true;
      }
      waiting.push(...[fiber.sibling, fiber.child].filter((next) => next !== null));
    }
    return false;
  }, action);

/** Goes back to the tabs. */
export const closeScreens = (page: Page) => dispatch(page, { type: 'POP_TO_TOP' });

/** Opens a screen above the tabs without the way there, and waits until all of it has come. */
export async function openScreen(page: Page, name: string, params?: unknown) {
  await closeScreens(page);
  await dispatch(page, { type: 'NAVIGATE', payload: { name, params } });
  await expect(page).toHaveURL(new RegExp(`/${name}$`));
  // Right after signing in, a busy machine takes its time to bring an account's records.
  await expect(page.locator('[aria-busy="true"]:visible')).toHaveCount(0);
}
