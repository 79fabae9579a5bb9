import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { DAY } from '#m/uts/timeUnits';
import { yuanOf } from '#s/m/exChag/payFor';
import { CURRENCY } from '#s/m/shop/ids';
import { BuffM } from '#s/m/skill/BuffM';
import { CARD_DAYS, CARD_GOODS, CardNo } from './ids';

export { PgType } from './ids';

export interface CardDay {
  /** From 1. */
  day: number;
  isCanGain: boolean;
  /** There is no card, or the day is not yet due. */
  noCanGain: boolean;
  isGained: boolean;
  /** Claimable, not yet due, claimed. */
  T: number;
}

const settings = () => Config.I.Cfg_Config_HDCard_Data;
const jade = (count: number) => `${CURRENCY.jade}:${Number(count)}`;
const daily = (count: number, card: CardNo) => Math.round(Number(count) * BuffM.I.gtSkinBuff(card));

/** The week card, the month card and the life card, as the role's record has them. */
export class PgM extends ModBse {
  static get I(): PgM {
    return single(PgM);
  }

  private readonly openedTabs = new Set<number>();

  /** When it runs out; 0 if it was never bought. */
  getIsWCard(): number {
    return RoleM.I.d.WeekCard;
  }

  getIsMCard(): number {
    return RoleM.I.d.MonthCard;
  }

  getIsLCard(): number {
    return RoleM.I.d.LifeCard;
  }

  getLifePrizeT(): number {
    return RoleM.I.d.LifeCardDayPrize;
  }

  getWOrMPrizeT(card: CardNo): CardDay[] {
    const { d } = RoleM.I;
    const length = CARD_DAYS[card] ?? 0;
    const [flags, end] = card === CardNo.week ? [d.WeekCardDayPrize, d.WeekCard] : [d.MonthCardDayPrize, d.MonthCard];
    const reached = length - Math.floor(Math.max(0, end - Now()) / DAY);
    const claimed = flags.split('|').map(Number);
    return Array.from({ length }, (_, index) => {
      const isGained = Boolean(claimed[index]);
      const isCanGain = flags !== '' && !isGained && index < reached;
      const T = index + (isGained ? 300 : isCanGain ? 100 : 200);
      return { day: index + 1, isCanGain, isGained, noCanGain: !isCanGain && !isGained, T };
    }).sort((a, b) => a.T - b.T);
  }

  checkRedDot(card: CardNo): boolean {
    return this.getWOrMPrizeT(card).some(({ isCanGain }) => isCanGain);
  }

  getWBuyPrize(): string {
    return settings().WeekCardPrize;
  }

  getMBuyPrize(): string {
    return jade(settings().MonthCardCoinPrize);
  }

  /** What the first month card brings besides. */
  getMBuyPrize2(): string {
    return jade(settings().MonthCardCoinPrize2);
  }

  getLBuyPrize(): string {
    return jade(settings().LifeCardCoinPrize);
  }

  getWeekXYNum(): number {
    return daily(settings().WeekCardDayCoinPrize, CardNo.week);
  }

  getMonthXYNum(): number {
    return daily(settings().MonthCardDayCoinPrize, CardNo.month);
  }

  getLifeXYNum(): number {
    return daily(settings().LifeCardDayCoinPrize, CardNo.life);
  }

  /** The life card's title. */
  getLiftGH(): number {
    return settings().LifeCardSKinId;
  }

  getGoods(card: number): number {
    return CARD_GOODS[card] ?? 0;
  }

  /** In yuan. */
  getChargeM(card: number): number | undefined {
    return yuanOf(this.getGoods(card));
  }

  setIsClk(tab: number): void {
    this.openedTabs.add(tab);
  }

  getIsClk(tab: number): boolean {
    return this.openedTabs.has(tab);
  }
}
