import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { GemM } from './GemM';
import type { TaskKind } from './ids';

/** The treasures' network module. */
export class GemN extends NetBse {
  static get I(): GemN {
    return single(GemN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    const model = GemM.I;
    this.hear(ProtoId.S2CAladdinLampInfo_ID, (lamp) => model.setLampInfo(lamp));
    this.hearDone(ProtoId.S2CAladdinLampUnlock_ID, () => model.setAlaLampLock());
    this.hearDone(ProtoId.S2CAladdinLampStoneUse_ID, ({ Stone }) => Stone && model.setLampStoneUse(Stone));
    this.hearDone(ProtoId.S2CAladdinLampStoneUpLevel_ID, ({ Stone }) => Stone && model.setLapmStoneUp(Stone));
    this.hearDone(ProtoId.S2CAladdinLampWish_ID, ({ Id, WishEnd }) => {
      model.setLampWish(Id, WishEnd);
      // The lamp's own record has it, too.
      if (!WishEnd) this.CSAlaLampInfo(0);
    });
    this.hear(ProtoId.S2CChangeBaoWuTask_ID, (tasks) => model.setGemTask(tasks));
    this.hear(ProtoId.S2COtherBaoWuTask_ID, (tasks) => model.setOtherTask(tasks));
    this.hearDone(ProtoId.S2COneKeyReceiveBaoWuPrize_ID, ({ Type }) => model.setOneKeyPrize(Type));
    this.relay(ProtoId.S2CGuardBuy_ID, EId.On_GuardBuy);
    this.relay(ProtoId.S2CGuardOverTime_ID, EId.On_GuardOverTime, () => (GemM.I.isNetGura = true));
  }

  /** 0 asks for the own lamp. */
  CSAlaLampInfo(UserId: number): void {
    this.send(ProtoId.C2SAladdinLampInfo_ID, { UserId });
  }

  CSAlaLampUnlock(): void {
    this.ask(ProtoId.C2SAladdinLampUnlock_ID, {}, { quiet: true });
  }

  CSAlaLStoneUse(Pos: number): void {
    this.ask(ProtoId.C2SAladdinLampStoneUse_ID, { Pos }, { quiet: true });
  }

  CSAlaStoneLevUp(Pos: number): void {
    this.ask(ProtoId.C2SAladdinLampStoneUpLevel_ID, { Pos }, { repeats: true, quiet: true });
  }

  CSAlaWish(): void {
    this.ask(ProtoId.C2SAladdinLampWish_ID, {}, { quiet: true });
  }

  CSOtherBWTask(OtherId: number): void {
    this.send(ProtoId.C2SOtherBaoWuTask_ID, { OtherId });
  }

  CSOneKReceivePrize(Type: TaskKind): void {
    this.ask(ProtoId.C2SOneKeyReceiveBaoWuPrize_ID, { Type }, { quiet: true });
  }

  /** Renews the guard spirit. */
  CGBuy(): void {
    this.ask(ProtoId.C2SGuardBuy_ID, {}, { quiet: true });
  }
}
