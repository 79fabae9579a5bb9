import { BlockTouches, type Node } from '#engine';
import type { CmpBse } from '#m/ui/CmpBse';
import { windowLayers } from '#m/ui/createUi';
import { Floor } from '#m/ui/Floor';

const LOOK_EVERY_MS = 500;

/** Another tab is open, or another window lies over this one. */
function isOutOfSight({ node }: CmpBse): boolean {
  const windows = windowLayers().flatMap(({ children }) => children);
  const above = windows.slice(windows.findIndex((window) => node.isWithin(window)) + 1);
  const covers = (window: Node) =>
    window.active && !Floor.I.asides.has(window) && window.getComponentsInChildren(BlockTouches).length > 0;
  return !node.activeInHierarchy || above.some(covers);
}

/** The next step of what a page goes on with by itself, and pays for: it waits until the player looks at the page. */
export function whenSeen(page: CmpBse, ms: number, step: () => void): void {
  page.after(ms, () => (isOutOfSight(page) ? whenSeen(page, LOOK_EVERY_MS, step) : step.call(page)));
}
