import type { Label, Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinMi } from '#m/ui/WinMi';
import { ConvertNum } from '#m/uts/numbers';
import { isKeptByFight } from '#s/com/fights/isKeptByFight';
import { type BangDanJJRank, type BangDanJJUnit, Msg, type S2CBangDanJJViewFight } from '#types/proto';
import { RnkCptN } from '../RnkCptN';
import { RkBtDI } from './RkBtDI';

/** A ranked player's best fight: who dealt what, and its replay. */
export class RkBtDt extends WinMi {
  static Show(jjId: number, rankType: number, row: BangDanJJRank): void {
    const size = { width: 650, height: 760 };
    UIMgr.I.showWindowFrameMiddle<RkBtDt>(
      { prefabName: 'p/m/boss/rnkCpt/RkBtDt', title: '战斗详情', size },
      jjId,
      rankType,
      row,
    );
  }

  list!: List;
  total!: Label;

  totalDamage = 0;

  private row = new Msg.BangDanJJRank();
  private fight: S2CBangDanJJViewFight | null = null;
  private units: BangDanJJUnit[] = [];

  override onShow([jjId, rankType, row]: [number, number, BangDanJJRank]): void {
    const isOurs = ({ JJId, Type, PlayerId }: S2CBangDanJJViewFight) =>
      JJId === jjId && Type === rankType && PlayerId === row.Id;
    this.row = row;
    this.addE(EId.On_S2CBangDanJJViewFight, (fight) => isOurs(fight) && this.showFight(fight));
    RnkCptN.I.c_C2SBangDanJJViewFight(jjId, rankType, row.Id);
  }

  renderUnit(item: Node, index: number): void {
    item.need('', RkBtDI).init(this.units[index], this.totalDamage, this.row);
  }

  replay(): void {
    if (this.fight && !isKeptByFight('战斗中，请稍后...')) RnkCptN.I.replay(this.fight);
  }

  private showFight(fight: S2CBangDanJJViewFight): void {
    this.fight = fight;
    this.units = (fight.Report?.Units ?? []).toSorted((a, b) => b.Damage - a.Damage);
    this.totalDamage = this.units.reduce((sum, { Damage }) => sum + Damage, 0);
    this.total.string = ConvertNum(this.totalDamage);
    this.list.numItems = this.units.length;
  }
}
