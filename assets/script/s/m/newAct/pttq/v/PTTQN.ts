import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CGetPuTianTongQingData } from '#types/proto';
import type { GiftType } from '../kinds';
import { PTTQM } from './PTTQM';

/** The requests of the daily-gift celebrations. */
export class PTTQN extends NetBse {
  static get I(): PTTQN {
    return single(PTTQN);
  }

  override init(): void {
    this.hearDone(ProtoId.S2CGetPuTianTongQingData_ID, this.s_GetActInfo);
    for (const reply of [ProtoId.S2CRecPuTianTongQing_ID, ProtoId.S2CRepairSign_ID])
      this.relay(reply, EId.On_Act_PTTQ_GetGift);
  }

  c_GetActInfo(ActId: number): void {
    this.send(ProtoId.C2SGetPuTianTongQingData_ID, { ActId });
  }

  c_GetGift(ActId: number, Types: GiftType, Day: number): void {
    this.ask(ProtoId.C2SRecPuTianTongQing_ID, { ActId, Types, Day });
  }

  c_RepairSign(ActId: number, Types: GiftType, Day: number): void {
    this.ask(ProtoId.C2SRepairSign_ID, { ActId, Types, Day });
  }

  private s_GetActInfo(record: S2CGetPuTianTongQingData): void {
    PTTQM.I.setActData(record);
    E.I.onE(EId.On_Act_PTTQ_InfoUP, record.ActId);
  }
}
