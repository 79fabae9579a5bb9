import { living } from '#engine';
import type { Sample, Samples } from '#m/ui/samples';
import { TaskQueue } from '#m/uts/TaskQueue';
import { openActivity } from '#s/m/activy/EntranceByType';
import { ZERO } from './kinds';
import { ZroBuy } from './v/ZroBuy';

const query = { veteran: 1, day: 8 };

/** Once the window is there. */
function openTab(tab: number): void {
  const turn = TaskQueue.I.setInterval(() => {
    const window = living(ZroBuy);
    if (!window) return;
    TaskQueue.I.clearInterval(turn);
    window.changeTab(tab);
  }, 50);
  openActivity(ZERO.page);
}
const except: Sample['except'] = [{ kind: 'dead', at: '领 取', because: 'it stays grey until the price comes back' }];
const discounts = (tab: number): Sample => ({ query, except, open: () => openTab(tab) });

export default {
  ZeroGf: { query, except, open: () => openActivity(ZERO.page) },
  PrfGif: discounts(1),
  'PrfGif-ingots': discounts(2),
} satisfies Samples;
