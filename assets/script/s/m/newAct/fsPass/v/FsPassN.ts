import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CGetPassCheckData, type S2CPassCheckGetPrize } from '#types/proto';
import { FSAtTp } from './FSAtTp';
import { FsPassM } from './FsPassM';

/** The messages of the pass. */
export class FsPassN extends NetBse {
  static get I(): FsPassN {
    return single(FsPassN);
  }

  override init(): void {
    this.hear(ProtoId.S2CGetPassCheckData_ID, this.onData);
    this.hear(ProtoId.S2CPassCheckGetPrize_ID, this.onClaimed);
    this.relay(ProtoId.S2CPassCheckBuyLevel_ID, EId.On_FsPassBuyLevel);
    this.relay(ProtoId.S2CPassCheckGetExpBox_ID, EId.On_DailyExpBag);
  }

  cGetPass(ActId: number): void {
    this.send(ProtoId.C2SGetPassCheckData_ID, { ActId });
  }

  cBuyLv(ActId: number, BuyLevel: number): void {
    this.ask(ProtoId.C2SPassCheckBuyLevel_ID, { ActId, BuyLevel }, { quiet: true });
  }

  /** Claims all that is due, free and paid. */
  cGetPrize(ActId: number): void {
    this.ask(ProtoId.C2SPassCheckGetPrize_ID, { ActId }, { quiet: true });
  }

  cGetExp(ActId: number): void {
    this.ask(ProtoId.C2SPassCheckGetExpBox_ID, { ActId }, { quiet: true });
  }

  private onData(data: S2CGetPassCheckData): void {
    if (data.Tag || !data.ActId || data.ActId !== FsPassM.I.PanActId) return;
    FsPassM.I.setData(data);
    E.I.onE(EId.On_FsPassData, data);
  }

  /** Whoever claims a big prize is shown what the paid ones would add. */
  private onClaimed({ Tag, PrizeLevel }: S2CPassCheckGetPrize): void {
    const pass = FsPassM.I.passCheckData;
    if (Tag || !pass || pass.Unlock) return;
    const rows = Config.I.Cfg_ActPassCheckLevel_Data[pass.ActId]?.[pass.LevelGroup];
    if (PrizeLevel.some((level) => rows?.[level]?.ShowBigPrize)) FSAtTp.Show(pass.ActId);
  }
}
