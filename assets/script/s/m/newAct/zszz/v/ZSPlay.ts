import { act, type Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { CmpBse } from '#m/ui/CmpBse';
import type { ZSShow } from '#types/proto';
import { ZszzM } from '../ZszzM';
import type { ZSTopIt } from './ZSTopIt';

/** The role, and the opponent once there is one. */
export class ZSPlay extends CmpBse {
  own!: ZSTopIt;
  other!: ZSTopIt;
  versus!: Node;

  init(): void {
    this.uptMyPower();
    this.other.show();
    this.other.LabName.string = '正在寻找对手';
  }

  updateMatch(): void {
    const { _RoleOpp } = ZszzM.I.race;
    this.other.show(_RoleOpp?.UserId, _RoleOpp?.Show);
    this.versus.runAction(act.sequence(act.scaleTo(0.15, 1.6), act.scaleTo(0.25, 1)));
  }

  uptMyPower(): void {
    const { AreaName, Nick, Show_Head, Show_HeadFrame, FightValue } = RoleM.I.d;
    const Power = ZszzM.I.race._myFight || FightValue;
    const show: ZSShow = { Head: Show_Head, HeadFrame: Show_HeadFrame, AreaName, Name: Nick, Power };
    this.own.show(RoleM.I.userID, show);
  }
}
