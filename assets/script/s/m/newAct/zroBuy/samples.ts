import type { Sample, Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { TaskQueue } from '#m/uts/TaskQueue';
import { openActivity } from '#s/m/activy/EntranceByType';
import { ZERO } from './kinds';
import { ZroBuy } from './v/ZroBuy';

const query = { veteran: 1, day: 8 };

function openTab(tab: number): void {
  openActivity(ZERO.page);
  TaskQueue.I.setTimeout(() => UIMgr.I.bigWindow(ZroBuy)?.changeTab(tab), 1000);
}
const discounts = (tab: number): Sample => ({ query, open: () => openTab(tab) });

export default {
  ZeroGf: { query, open: () => openActivity(ZERO.page) },
  PrfGif: discounts(1),
  'PrfGif-ingots': discounts(2),
} satisfies Samples;
