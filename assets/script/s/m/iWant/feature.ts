import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { WantFn } from './ids';
import { WantM } from './WantM';

const hasPrize = () => WantM.I.gTask().some((_goal, index) => WantM.I.canAwd(index));

/** Growth guide. */
export default {
  badges: () => [{ id: RId.Want_Btn, parent: RId.On_Head_SSBtn, when: hasPrize, on: [EId.On_Task_Change] }],
  routes: { [WantFn.growthGuide]: () => Views.WantUI.Show() },
} satisfies Feature;
