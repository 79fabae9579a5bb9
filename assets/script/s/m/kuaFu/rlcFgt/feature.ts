import { EId } from '#m/net/EId';
import { OwnExit, sceneExits } from '#s/com/SceQut';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { RlcFgtM } from './RlcFgtM';
import { RlcFgtN } from './RlcFgtN';

const unused = (id: RId, field: 'OnWall' | 'Taken') => ({
  id,
  parent: RId.KuaFu_YJZD_Delg,
  when: () => RlcFgtM.I.actJoin && RlcFgtM.I.entrustInfo?.[field] === 0,
  on: [EId.On_WT_Info, EId.On_S2CYiJiActEnd],
});

/** Relic contest. */
export default {
  models() {
    sceneExits[OwnExit.RelicContest] = () => RlcFgtN.I.C2SRlcLeaveScene();
  },
  badges: () => [unused(RId.KuaFu_YJZD_WT, 'OnWall'), unused(RId.KuaFu_YJZD_Receive, 'Taken')],
  packets: () => [RlcFgtN.I],
} satisfies Feature;
