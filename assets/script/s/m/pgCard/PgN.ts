import { EId } from '#m/net/EId';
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
    this.relay(ProtoId.S2CWeekCardDayPrize_ID, EId.On_WeekCardPrize);
    this.relay(ProtoId.S2CMonthCardDayPrize_ID, EId.On_MonthCardPrize);
    this.relay(ProtoId.S2CLifeCardDayPrize_ID, EId.On_LifeCardPrize);
  }

  CSOpenCard(): void {
    this.send(ProtoId.C2SOpenCard_ID);
  }

  CSWeekDPrize(Day: number): void {
    this.ask(ProtoId.C2SWeekCardDayPrize_ID, { Day });
  }

  CSMonthDPrize(Day: number): void {
    this.ask(ProtoId.C2SMonthCardDayPrize_ID, { Day });
  }

  CSLifeDPrize(): void {
    this.ask(ProtoId.C2SLifeCardDayPrize_ID);
  }
}
