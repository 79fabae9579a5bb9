import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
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
    this.hear(ProtoId.S2CJXSCSignUpInterval_ID, this.onInterval);
    this.hearDone(ProtoId.S2CJXSCLeaveScene_ID, this.onLeft);
    this.hear(ProtoId.S2CJXSCStageChange_ID, this.onStage);
    this.hear(ProtoId.S2CJXSCSkinChange_ID, EId.On_S2CJXSCSkinChange);
    this.hear(ProtoId.S2CJXSCOpenBox_ID, EId.On_S2CJXSCOpenBox);
    this.hear(ProtoId.S2CJXSCKeyNum_ID, EId.On_S2CJXSCKeyNum);
    this.hear(ProtoId.S2CJXSCMyScore_ID, EId.On_S2CJXSCMyScore);
  }

  signUp(): void {
    this.ask(ProtoId.C2SJXSCSignUp_ID, {}, intoTheScene);
  }

  interval(): void {
    this.send(ProtoId.C2SJXSCSignUpInterval_ID);
  }

  skinUp(): void {
    // The button has begun its pause, which a missing answer must end as a refusal does.
    const refused = (Tag: number) => E.I.onE(EId.On_S2CJXSCSkinChange, { Tag, SkinId: 0 });
    this.ask(ProtoId.C2SJXSCSkinChange_ID, {}, { refused });
  }

  toNext(): void {
    this.ask(ProtoId.C2SJXSCJoinNextLayer_ID);
  }

  leaveScene(): void {
    this.ask(ProtoId.C2SJXSCLeaveScene_ID);
  }

  openBox(Id: number): void {
    this.ask(ProtoId.C2SJXSCOpenBox_ID, { Id });
  }

  gKeyNum(): void {
    this.send(ProtoId.C2SJXSCKeyNum_ID);
  }

  gRankScore(): void {
    this.send(ProtoId.C2SJXSCMyScore_ID);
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
