import type { Node, ProgressBar, RichText } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { ShenYM } from '../../../ShenYM';
import { FbRankType } from '../../../SYConfig';
import { SYFBM } from '../../SYFBM';

const CONTESTS: Record<FbRankType, [name: string, what: string]> = {
  [FbRankType.TotalHurt]: ['总伤害比拼', '总伤害'],
  [FbRankType.OneHurt]: ['单次伤害比拼', '单次最高伤害'],
  [FbRankType.HurtTimes]: ['总出手次数比拼', '总出手次数'],
};
/** An icon's distance from the end of its boss's part of the bar. */
const ICON_INSET = 20;
/** A tip that nobody closes goes by itself, for it lies over the map. */
const TIP_SECONDS = 4;
/** The tip must not leave the screen on either side. */
const TIP_HALF = 200;
const LEFTMOST = -140;

/** The dungeon's bosses in their order, how far the people have come, and how each is ranked. */
export class SYFBBosses extends CmpBse {
  progressBar!: ProgressBar;
  bossNodeList: Node[] = [];
  crosses: Node[] = [];
  tipsNode!: Node;
  nameRichText!: RichText;
  desRichText!: RichText;

  private shown = -1;
  private tipLeft = 0;

  override start(): void {
    const bosses = SYFBM.I.boss.getBossInfoList();
    const step = this.width / Math.max(bosses.length, 1);
    for (const [at, icon] of this.bossNodeList.entries()) {
      icon.active = at < bosses.length;
      icon.x = (at + 1) * step - ICON_INSET - this.width / 2;
    }
    for (const [at, icon] of this.bossNodeList.entries()) UIMgr.I.clk(icon, () => this.clkBossIcon(at), this);
    E.I.addE(EId.On_SYFB_BossOcuppyChange, this.draw, this);
    this.draw();
    if (SYFBM.I.boss.isHaveBoss()) this.showBossTips(SYFBM.I.boss.boss_index, true);
  }

  private get width(): number {
    return this.progressBar.node.width;
  }

  override uptPerS(): void {
    this.draw();
    if (this.shown >= 0 && --this.tipLeft <= 0) this.hideTip();
  }

  private draw(): void {
    const { boss } = SYFBM.I;
    const count = Math.max(boss.getBossInfoList().length, 1);
    const beaten = boss.boss_index;
    const isUp = boss.isHaveBoss() && boss.getCurBossHp() > 0;
    const hurt = isUp ? 1 - boss.getCurBossHp() / boss.getBossMaxHp() : 0;
    this.progressBar.progress = Math.min(1, (beaten + hurt) / count);
    for (const [at, cross] of this.crosses.entries()) cross.active = at < beaten;
  }

  /** A beaten boss has nothing to tell. */
  private showBossTips(index: number, isShown: boolean): void {
    const icon = this.bossNodeList[index];
    if (!icon || this.crosses[index].active) return;
    const [name, what] = CONTESTS[SYFBM.I.boss.getBossInfoList()[index]?.[3] || FbRankType.TotalHurt];
    const side = ShenYM.I.isNYStage() ? '阵营' : '仙宗';
    this.shown = isShown ? index : -1;
    this.tipLeft = TIP_SECONDS;
    this.tipsNode.active = isShown;
    this.tipsNode.x = icon.x - TIP_HALF < -this.width / 2 ? LEFTMOST : Math.min(icon.x, -LEFTMOST);
    this.nameRichText.string = `<color=#F3F049>${name}</color>`;
    this.desRichText.string = `<color=#46FF69>${side}</color>为单位，对成员${what}进行排名，获得积分`;
  }

  private clkBossIcon(index: number): void {
    this.showBossTips(index, this.shown !== index);
  }

  hideTip(): void {
    this.tipsNode.active = false;
    this.shown = -1;
  }
}
