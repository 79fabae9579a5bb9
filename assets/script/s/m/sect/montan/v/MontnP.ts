import { Label, type Node, type RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { toDateFormat } from '#m/uts/durations';
import { Now } from '#m/uts/serverClock';
import { inGreen, inRed } from '#m/uts/tints';
import { ShowItems } from '#s/com/item/itemLists';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { percent } from '../../texts';
import type { MthRole } from './MthRole';

const rowOf = (mountain: number) => Config.I.Cfg_Sect_Mountain_Data[mountain];

/** The mountain guard: five peaks, and the seven seats of the chosen one. */
export class MontnP extends CmpBse {
  range!: Node;
  /** Each with the children "name", "count" and "mine". */
  peaks: Node[] = [];
  summit!: Node;
  seats: MthRole[] = [];
  title!: Label;
  counts!: RichText;
  own!: RichText;
  prizes!: Node;

  private prizesOf = 0;

  override onLoad(): void {
    const model = SectM.I.mountains;
    for (const [at, peak] of this.peaks.entries()) {
      peak.setPosition(model.Mon_Point[at].x, model.Mon_Point[at].y);
      UIMgr.I.clk(peak, () => this.climb(at + 1), this);
    }
    for (const [at, { node }] of this.seats.entries()) node.setPosition(model.WZ_Point[at].x, model.WZ_Point[at].y);
    this.addE(EId.On_Sect_Seats, this.draw);
  }

  refreshUI(): void {
    SectN.I.CSSectIMInfo(SectM.I.mountains.selecInx);
    this.draw();
  }

  descend(): void {
    SectM.I.mountains.openMontn = false;
    this.refreshUI();
  }

  override uptPerS(): void {
    const { MyMonPos, myMountain, Timestamp, FightTstamp } = SectM.I.mountains;
    const payout = Timestamp ? `${toDateFormat(Timestamp, 'i:s')}后发放奖励` : '本次驻守的奖励已全部发放';
    const seat = `${inGreen(`${rowOf(myMountain)?.Name}${MyMonPos}号位`)}，${payout}`;
    const wait = FightTstamp > Now() ? inRed(`　挑战冷却${FightTstamp - Now()}秒`) : '';
    this.own.string = (MyMonPos ? `正在驻守${seat}` : '尚未驻守，占据一个位置即可持续获得奖励') + wait;
  }

  private climb(mountain: number): void {
    SectM.I.mountains.selecInx = mountain;
    SectM.I.mountains.openMontn = true;
    this.refreshUI();
  }

  private draw(): void {
    const model = SectM.I.mountains;
    const { openMontn, selecInx, MonAllPInfo: all, myMountain, MyMonPos } = model;
    const counts = all?.Mountain === selecInx && openMontn ? model.getMonInfo() : undefined;
    this.range.active = !counts;
    this.summit.active = Boolean(counts);
    this.title.string = counts ? (rowOf(selecInx)?.Name ?? '') : '海外五仙山';
    for (const [at, peak] of this.peaks.entries()) {
      peak.need('name', Label).string = rowOf(at + 1)?.Name ?? '';
      peak.need('count', Label).string = `驻守 ${all?.Held[at] ?? 0}/${this.seats.length}`;
      peak.need('mine').active = MyMonPos > 0 && myMountain === at + 1;
    }
    const shown = counts ? selecInx : myMountain || 1;
    if (shown !== this.prizesOf) ShowItems(this.prizes, rowOf(shown)?.Prize ?? '');
    this.prizesOf = shown;
    this.uptPerS();
    this.counts.string = counts
      ? `驻守人数：${inGreen(`${counts.AllNum}/${counts.length_N}`)}\n本宗${inGreen(counts.haveNum)}人，加成${inGreen(percent(counts.AddExp))}`
      : `${rowOf(shown)?.Name}的驻守奖励\n每${inGreen(Number(model.getSendReward()) / 60)}分钟发放一次`;
    if (!counts) return;
    const marks = this.seats.map((_, at) => myMountain === selecInx && MyMonPos === at + 1);
    for (const [at, seat] of this.seats.entries())
      seat.setData(all?.Players[at]?.UserId ? all.Players[at] : null, at, marks);
  }
}
