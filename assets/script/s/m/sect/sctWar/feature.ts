import { UI_PH } from '#m/ui/UICfg';
import { Views } from '#m/ui/Views';
import { OwnExit, sceneExits } from '#s/com/SceQut';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { openBig } from '#s/uts/openBig';
import { SectFn } from '../ids';
import { SectM } from '../SectM';
import { SctM } from './SctM';
import { SctN } from './SctN';

const WAR_TAB = 1;
const CHAIN = [RId.Sect_SWGetPrize, RId.Sect_SectWar, RId.Sect_SceneZZ];

/** Sect war. */
export default {
  models() {
    sceneExits[OwnExit.SectWar] = () => {
      SctN.I.s_Leave();
      SctM.I.LeaveState = false;
    };
  },
  packets: () => [SctN.I],
  badges: () => [
    ...[RId.Sect_SWGetPrize1, RId.Sect_SWGetPrize2, RId.Sect_SWGetPrize3].map((id) => ({ id, parent: CHAIN[0] })),
    ...CHAIN.slice(1).map((parent, at) => ({ id: CHAIN[at], parent })),
  ],
  routes: {
    [SectFn.war]: () => (SectM.I.isMember ? openBig(UI_PH.SMthPan, WAR_TAB) : Views.SecDor.Show()),
  },
} satisfies Feature;
