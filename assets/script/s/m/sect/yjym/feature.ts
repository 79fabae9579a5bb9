import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { DragonBall, DragonBallId } from '#m/mgr/DragonBall';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { Views } from '#m/ui/Views';
import { Bottom1 } from '#s/m/main/Bottom1';
import { FightUIType } from '#s/m/main/FightBoards';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { LobUI } from '#s/m/main/LobUI';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { openBig } from '#s/uts/openBig';
import { SectM } from '../SectM';
import { ParkKind } from '../zoo/ids';
import { YMBatM } from './YMBatM';
import { YMBatN } from './YMBatN';
import { GATE_FN } from './YMConfig';

const calls = () => SectM.I.isMember && OpenLmtM.isOpen(GATE_FN) && YMBatM.I.isRunning && !YMBatM.I.isFbing;

/** At a login the bar must have started first, for the login waits for it. */
function hideBottom(): void {
  const hide = () => void (YMBatM.I.isFbing && E.I.onE(EId.On_Hide_LobUI_Bottom));
  const awaited = [...(LobUI.I ? [] : [DragonBallId.LobUI]), ...(Bottom1.I?.started ? [] : [DragonBallId.BottomUI])];
  if (awaited.length) DragonBall.I.AddConfig('DemonGate', awaited, hide);
  else hide();
}

/** Demon gate. */
export default {
  models() {
    E.I.addE(EId.On_YJYMFB_ENTER_YJ_SUCCEED, hideBottom, YMBatM.I);
    const withCamps = () => ({ fightUIType: FightUIType.demonGate });
    for (const kind of [BATTLE_TYPE.YM_XG, BATTLE_TYPE.YM_JYG, BATTLE_TYPE.YM_BOSS])
      LobbyPlugs.I.fights[kind] = withCamps;
  },
  packets: () => [YMBatN.I],
  routes: {
    [GATE_FN](): void {
      SectM.I.park.parkType = ParkKind.gate;
      if (SectM.I.isMember) openBig(UI_PH.ZooP, 0);
      else Views.SecDor.Show();
    },
  },
  badges: () => [{ id: RId.Sect_YJYM, parent: RId.SceneMC, when: calls, on: [EId.On_SectInfo, EId.On_ActStartChange] }],
} satisfies Feature;
