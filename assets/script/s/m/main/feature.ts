import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { Views } from '#m/ui/Views';
import { FunOpnM } from '#s/m/funOpn/FunOpnM';
import { RId } from '#s/m/redDot/RId';
import { StageFn } from '#s/m/stage/ids';
import type { Feature } from '#s/reg/Feature';
import { flyTargets } from '#s/uts/flyTargets';
import { Bottom1 } from './Bottom1';
import { LobbySlot } from './functionIds';
import { LobbyPlugs } from './LobbyPlugs';
import { LobUI } from './LobUI';
import { LobyCt } from './LobyCt';
import { Top1 } from './Top1';

export default {
  models() {
    flyTargets.topBar = () => Top1.I?.currencyRow;
    flyTargets.bagButton = () => LobyCt.I?.btn_pkg;
    flyTargets.expBar = () => Bottom1.I?.expBar.barSprite?.node;
    LobbyPlugs.I.sideEntries.push({
      name: 'btnIdle',
      text: '挂机',
      icon: 'i/com/medal/idle',
      when: () => OpenLmtM.CalcLimit(StageFn.idle, false),
      open: () => Views.OnHook.show(),
      badge: RId.OnHook_Btn,
      slot: LobbySlot.idle,
    });
    return FunOpnM.I;
  },
  mainViews: { LobUI: LobUI.Show, Top1: Top1.Show, Bottom1: Bottom1.Show },
} satisfies Feature;
