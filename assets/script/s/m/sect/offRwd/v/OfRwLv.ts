import { Label, type Node, type ProgressBar } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { shareOf } from '#s/com/PrgBase';
import type { S2CPlayerXZXS } from '#types/proto';
import { SectORM } from '../SectORM';
import { showStars } from './OfRwIt';

export function showExperience(bar: ProgressBar, text: Label, { Level, CurExp, MaxLevel }: S2CPlayerXZXS): void {
  const needed = SectORM.I.getLvCfg(Level)?.Exp ?? 0;
  bar.progress = Level < MaxLevel ? shareOf(CurExp, needed) : 1;
  text.string = Level < MaxLevel ? `${CurExp}/${needed}` : '已满级';
}

function drawLevel(box: Node, level: number): void {
  const { GenTaskMaxQuality = 0, GenTaskTotalNum = 0 } = SectORM.I.getLvCfg(level) ?? {};
  box.need('level', Label).string = `${level}级`;
  box.need('count', Label).string = `每日任务：${GenTaskTotalNum}个`;
  showStars(box.need('stars'), GenTaskMaxQuality);
}

/** What the bounty level gives, now and next. */
export class OfRwLv extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<OfRwLv>({ prefabName: 'p/m/sect/offRwd/OfRwLv', title: '悬赏等级' });
  }

  bar!: ProgressBar;
  exp!: Label;
  current!: Node;
  arrow!: Node;
  next!: Node;

  override onShow(): void {
    const record = SectORM.I.offRwdData;
    if (!record) return;
    showExperience(this.bar, this.exp, record);
    this.arrow.active = this.next.active = record.Level < record.MaxLevel;
    drawLevel(this.current, record.Level);
    drawLevel(this.next, record.Level + 1);
  }
}
