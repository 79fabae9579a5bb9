import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { inGreen } from '#m/uts/tints';
import { SkpAN } from '#s/com/SkpAN';
import { RId } from '#s/m/redDot/RId';
import { ResultPlugs } from '#s/m/result/ResultPlugs';
import type { Feature } from '#s/reg/Feature';
import { GKM } from './GKM';
import { GKN } from './GKN';
import { StageFn } from './ids';

/** What the win panel says of the stage that has just been cleared. */
function clearedStage() {
  const cleared = RoleM.I.d.CurrStage;
  const won = GKM.I.getStage(Math.max(0, cleared - 1));
  const next = GKM.I.getStage(cleared);
  if (!won || !next) return { caption: '', lines: [] };
  const { times, count } = GKM.I.getStageDrawData();
  const lines = [
    `挂机收益：银两${inGreen(`${ConvertNum(next.CDG)}/分`)}　经验${inGreen(`${ConvertNum(next.CDE)}/分`)}`,
  ];
  if (GKM.I.getStageDrawGroup() > 0 && (times > 0 || !next.MapTG)) {
    lines.push(times > 0 ? `闯关转盘可抽奖${inGreen(times)}次` : `再通关${inGreen(`${count}关`)}即可获得抽奖机会`);
  }
  return { caption: `${won.SN} 第${won.SS}关`, lines };
}

export default {
  models() {
    ResultPlugs.I.captions[BATTLE_TYPE.STAGE_BOSS] = clearedStage;
    return GKM.I;
  },
  packets: () => [GKN.I, SkpAN.I],
  badges: () => [{ id: RId.OnHook_Btn, when: () => GKM.I.hasFreeQuickGain(), on: [EId.On_AFK_BuyInfo] }],
  routes: {
    [StageFn.stage]: () => Views.GkaPan.Show(),
    [StageFn.autoStage]: () => Views.GkaPan.Show(),
    [StageFn.idle]: () => Views.OnHook.show(),
    [StageFn.wheel]: () => Views.GKRun.Show(),
  },
} satisfies Feature;
