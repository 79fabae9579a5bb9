import { EId } from '#m/net/EId';
import { OwnExit, sceneExits } from '#s/com/SceQut';
import { instanceType } from '#s/m/boss/roleInScene';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { KuaFuFn } from '../ids';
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
    LobbyPlugs.I.joined[KuaFuFn.relic] = () => instanceType() === OwnExit.RelicContest;
  },
  badges: () => [unused(RId.KuaFu_YJZD_WT, 'OnWall'), unused(RId.KuaFu_YJZD_Receive, 'Taken')],
  packets: () => [RlcFgtN.I],
} satisfies Feature;
