import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { Tool } from '#m/uts/Tool';
import { intoTheScene } from '#s/reg/GameRunTime';
import type * as proto from '#types/proto';
import { ProtoId } from '#types/proto';
import { JXSCM } from './JXSCM';

/** The messages of the extreme survival. */
export class JXSCN extends NetBse {
  static get I(): JXSCN {
    return single(JXSCN);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CJXSCSignUpInterval_ID, this.onInterval);
    this.hearDone(ProtoId.S2CJXSCLeaveScene_ID, this.onLeft);
    this.hear(ProtoId.S2CJXSCStageChange_ID, this.onStage);
    this.hear(ProtoId.S2CJXSCSkinChange_ID, (reply) => bus.onE(EId.On_S2CJXSCSkinChange, reply));
    this.hear(ProtoId.S2CJXSCOpenBox_ID, (reply) => bus.onE(EId.On_S2CJXSCOpenBox, reply));
    this.hear(ProtoId.S2CJXSCKeyNum_ID, (keys) => bus.onE(EId.On_S2CJXSCKeyNum, keys));
    this.hear(ProtoId.S2CJXSCMyScore_ID, (score) => bus.onE(EId.On_S2CJXSCMyScore, score));
  }

  signUp(): void {
    this.ask(ProtoId.C2SJXSCSignUp_ID, {}, ProtoId.S2CJXSCSignUp_ID, intoTheScene);
  }

  interval(): void {
    NetMgr.I.sendMessage(ProtoId.C2SJXSCSignUpInterval_ID, {});
  }

  skinUp(): void {
    // The button has begun its pause, which a missing answer must end as a refusal does.
    this.ask(ProtoId.C2SJXSCSkinChange_ID, {}, ProtoId.S2CJXSCSkinChange_ID, {
      refused: (Tag) => E.I.onE(EId.On_S2CJXSCSkinChange, { Tag, SkinId: 0 }),
    });
  }

  toNext(): void {
    this.ask(ProtoId.C2SJXSCJoinNextLayer_ID, {}, ProtoId.S2CJXSCJoinNextLayer_ID);
  }

  leaveScene(): void {
    this.ask(ProtoId.C2SJXSCLeaveScene_ID, {}, ProtoId.S2CJXSCLeaveScene_ID);
  }

  openBox(Id: number): void {
    this.ask(ProtoId.C2SJXSCOpenBox_ID, { Id }, ProtoId.S2CJXSCOpenBox_ID);
  }

  gKeyNum(): void {
    NetMgr.I.sendMessage(ProtoId.C2SJXSCKeyNum_ID, {});
  }

  gRankScore(): void {
    NetMgr.I.sendMessage(ProtoId.C2SJXSCMyScore_ID, {});
  }

  private onInterval(signUp: proto.S2CJXSCSignUpInterval): void {
    JXSCM.I.intervalD = signUp;
    E.I.onE(EId.On_S2CJXSCInterval, signUp);
  }

  /** After a refusal the role is still on the map, and needs its controls. */
  private onLeft(reply: proto.S2CJXSCLeaveScene): void {
    E.I.onE(EId.On_S2CJXSCLeave, reply);
    E.I.onE(EId.On_Nearby_Show, false);
    E.I.onE(EId.On_Exit_Jxsc);
  }

  private onStage(stage: proto.S2CJXSCStageChange): void {
    JXSCM.I.stateData = stage;
    Tool.I.log('S2CJXSCStageChange', stage);
    E.I.onE(EId.On_S2CJXSCStageChange, stage);
  }
}
