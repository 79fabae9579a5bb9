import type { SideTotal } from '#m/battle/events';
import type { FightState } from '#m/battle/play/FightState';

interface Sides<T> {
  mine: T;
  enemy: T;
}

/** The share of their health that both sides have left in a ladder series. In a double series each fight has half. */
export class LadderBars {
  private tianTiHPCC: Sides<SideTotal> | null = null;
  private tianTiHPCBefor: Sides<SideTotal> | null = null;

  constructor(private readonly isDouble: boolean) {}

  nextFight(): void {
    this.tianTiHPCBefor = this.tianTiHPCC;
  }

  setTianTiAllHp(state: FightState): Sides<number> {
    const now = { mine: state.total(false), enemy: state.total(true) };
    const before = this.tianTiHPCBefor;
    this.tianTiHPCC = now;
    const share = (side: keyof Sides<number>) => {
      if (!this.isDouble) return left(now[side]);
      return (left(now[side]) + (before ? left(before[side]) : 1)) / 2;
    };
    return { mine: share('mine'), enemy: share('enemy') };
  }
}

const left = ({ lastHp, max }: SideTotal) => (max > 0 ? lastHp / max : 0);
