import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CPlayerPractice } from '#types/proto';

/** The messages of the daily practice: its level, its tiers and what yesterday left to retrieve. */
export class PraN extends NetBse {
  static get I(): PraN {
    return single(PraN);
  }

  lvDat: Pick<S2CPlayerPractice, 'Data'> | null = null;

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CPlayerPractice_ID, (reply) => {
      this.lvDat = reply;
      bus.onE(EId.On_XL_LEVEL_DAT, reply);
    });
    this.hear(ProtoId.S2CPracticeLevelUp_ID, (reply) => {
      if (reply.Data) this.lvDat = reply;
      else if (!reply.Tag) this.getUpDat();
      bus.onE(EId.On_XL_LEVEL_UP, reply);
    });
    this.hear(ProtoId.S2CLastDayResourceRemain_ID, EId.On_XL_RES_DAT);
    this.hear(ProtoId.S2CResourceFind_ID, (reply) => bus.onE(EId.On_FIND_RES_DAT, reply));
    this.hear(ProtoId.S2CResourceFastFind_ID, (reply) => bus.onE(EId.On_FIND_FRES_DAT, reply));
    this.hear(ProtoId.S2CLastDayPracticeRemain_ID, EId.On_XL_XL_DAT);
    this.hear(ProtoId.S2CDayPracticeFind_ID, (reply) => bus.onE(EId.On_FIND_XL_DAT, reply));
    this.hear(ProtoId.S2CDayPracticeFastFind_ID, (reply) => bus.onE(EId.On_FIND_FXL_DAT, reply));
    this.addE(EId.On_Login_Success, this.getUpDat);
  }

  getUpDat(): void {
    this.send(ProtoId.C2SPlayerPractice_ID);
  }

  levelUp(): void {
    this.ask(ProtoId.C2SPracticeLevelUp_ID, {}, { repeats: true });
  }

  getResDat(): void {
    this.send(ProtoId.C2SLastDayResourceRemain_ID);
  }

  /** Without an id, the whole list. */
  findRes(Id?: number, Times?: number): void {
    if (Id) this.ask(ProtoId.C2SResourceFind_ID, { Id, Times });
    else this.ask(ProtoId.C2SResourceFastFind_ID);
  }

  getXLDat(): void {
    this.send(ProtoId.C2SLastDayPracticeRemain_ID);
  }

  /** Without a task, the whole list. */
  findXL(TaskId?: number, Times?: number, Type?: number): void {
    if (TaskId) this.ask(ProtoId.C2SDayPracticeFind_ID, { TaskId, Type, Times });
    else this.ask(ProtoId.C2SDayPracticeFastFind_ID);
  }
}
