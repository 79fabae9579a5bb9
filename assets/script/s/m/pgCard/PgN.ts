import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The claims of the cards' daily prizes. */
export class PgN extends NetBse {
  static get I(): PgN {
    return single(PgN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    const bus = E.I;
    this.hearDone(ProtoId.S2CWeekCardDayPrize_ID, () => bus.onE(EId.On_WeekCardPrize));
    this.hearDone(ProtoId.S2CMonthCardDayPrize_ID, () => bus.onE(EId.On_MonthCardPrize));
    this.hearDone(ProtoId.S2CLifeCardDayPrize_ID, () => bus.onE(EId.On_LifeCardPrize));
  }

  CSOpenCard(): void {
    NetMgr.I.sendMessage(ProtoId.C2SOpenCard_ID, {});
  }

  CSWeekDPrize(Day: number): void {
    this.ask(ProtoId.C2SWeekCardDayPrize_ID, { Day }, ProtoId.S2CWeekCardDayPrize_ID);
  }

  CSMonthDPrize(Day: number): void {
    this.ask(ProtoId.C2SMonthCardDayPrize_ID, { Day }, ProtoId.S2CMonthCardDayPrize_ID);
  }

  CSLifeDPrize(): void {
    this.ask(ProtoId.C2SLifeCardDayPrize_ID, {}, ProtoId.S2CLifeCardDayPrize_ID);
  }
}
