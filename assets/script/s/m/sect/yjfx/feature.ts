import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { Views } from '#m/ui/Views';
import { ActNtN } from '#s/m/actNte/ActNtN';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { openBig } from '#s/uts/openBig';
import { SectM } from '../SectM';
import { RACE_TAB } from './ids';
import { YJFXM } from './YJFXM';
import { YJFXN } from './YJFXN';

const calls = () =>
  SectM.I.isMember && OpenLmtM.isOpen(FuncType.YJFX) && ActNtN.I.isRunning(YJFXM.I.getActId()) && !YJFXM.I.isInside;

/** Sword race. */
export default {
  packets: () => [YJFXN.I],
  routes: {
    [FuncType.YJFX]: () => (SectM.I.isMember ? openBig(UI_PH.SMthPan, RACE_TAB) : Views.SecDor.Show()),
  },
  badges: () => [
    { id: RId.Sect_YJFX_Tab, parent: RId.Sect_SceneZZ, when: calls, on: [EId.On_SectInfo, EId.On_ActStartChange] },
  ],
} satisfies Feature;
