import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { SetN } from '#s/m/set/SetN';
import type * as proto from '#types/proto';
import { ProtoId } from '#types/proto';
import { BossN, ENTERING } from '../BossN';
import { BossFn } from '../ids';
import { BosAreM } from './BosAreM';
import { OUT_OF_POWER } from './ids';

/** The messages of the boss area. */
export class BosAreN extends NetBse {
  static get I(): BosAreN {
    return single(BosAreN);
  }

  private reopens = true;

  override init(): void {
    this.hear(ProtoId.S2CZVBossList_ID, this.onBosses);
    this.hear(ProtoId.S2CZVJoinScene_ID, this.onJoined);
    this.hear(ProtoId.S2CZVLeaveScene_ID, this.onLeft);
    this.relay(ProtoId.S2CZVNoPower_ID, EId.On_NoPowerTip, () => (BosAreM.I.showNoPowerTip = true));
    this.hear(ProtoId.S2CZVHurtRank_ID, EId.On_UptZVHurtRankList);
    this.hearDone(ProtoId.S2CStartFightZVPVE_ID, EId.On_S2CStartFightZVPVE);
    this.addE(EId.On_S2CInviteTeamInfo, (invitation) => BosAreM.I.teamInviteMsg(invitation));
  }

  c_BossList(InsId: number): void {
    this.send(ProtoId.C2SZVBossList_ID, { InsId });
  }

  c_JoinFB(Type: number, InsId: number): void {
    const refused = (tag: number) => {
      BosAreM.I.dropTarget();
      ENTERING.refused(tag);
    };
    this.ask(ProtoId.C2SZVJoinScene_ID, { Type, InsId }, { ...ENTERING, refused });
  }

  c_LeaveFB(reopens: boolean): void {
    if (this.ask(ProtoId.C2SZVLeaveScene_ID)) this.reopens = reopens;
  }

  c_FgtPVP(InsId: number, UserId: number): void {
    this.ask(ProtoId.C2SStartFightZVPVP_ID, { InsId, UserId });
  }

  c_FgtPVE(InsId: number, Id: number): void {
    this.ask(ProtoId.C2SStartFightZVPVE_ID, { InsId, Id });
  }

  c_rankList(InsId: number): void {
    this.send(ProtoId.C2SZVHurtRank_ID, { InsId });
  }

  c_buyPower(): void {
    this.ask(ProtoId.C2SZVBuyPower_ID);
  }

  c_autoPower(on: boolean): void {
    this.send(ProtoId.C2SZVAutoPower_ID, { State: Number(on) });
  }

  private onBosses({ InsId, Items }: proto.S2CZVBossList): void {
    BosAreM.I.setBoss(InsId, Items);
    E.I.onE(EId.On_UptZVBoss, InsId);
  }

  private onJoined({ Tag, Type, InsId }: proto.S2CZVJoinScene): void {
    if (!Tag) {
      BosAreM.I.fgtType = Type;
      BosAreM.I.fgtInsId = InsId;
      BosAreM.I.autoAddPower = RoleM.I.d.AutoReplyPower > 0;
    }
  }

  private onLeft({ Tag }: proto.S2CZVLeaveScene): void {
    if (Tag && Tag !== OUT_OF_POWER) return;
    BosAreM.I.leftInsId = BosAreM.I.fgtInsId;
    BosAreM.I.fgtType = 0;
    BosAreM.I.fgtInsId = 0;
    BosAreM.I.showNoPowerTip = false;
    if (this.reopens) BossN.I.leftScene(BossFn.area);
    this.reopens = true;
    if (Tag) SetN.I.s_helpNext();
  }
}
