import { type Node, type ProgressBar, type RichText, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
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
/** Later bosses have the last of these pictures. */
const MEDALS = 3;
/** The tip must not leave the screen on either side. */
const TIP_HALF = 200;
const LEFTMOST = -140;

/** The dungeon's bosses in their order, how far the people have come, and how each is ranked. */
export class SYFBBosses extends CmpBse {
  progressBar!: ProgressBar;
  /** With an icon for each boss. */
  icons!: Node;
  tipsNode!: Node;
  nameRichText!: RichText;
  desRichText!: RichText;

  private shown = -1;
  /** In this visit the present boss has been introduced. */
  private isIntroduced = false;

  override start(): void {
    const bosses = SYFBM.I.boss.getBossInfoList();
    const step = this.width / Math.max(bosses.length, 1);
    showEach(this.icons, bosses, (icon, _boss, at) => {
      icon.x = (at + 1) * step - ICON_INSET - this.width / 2;
      setSprite(icon.need('imgTag', Sprite), `i/com/g/phb_bm_${Math.min(at + 1, MEDALS)}`);
      UIMgr.I.clk(icon, () => this.clkBossIcon(at), this);
    });
    this.addE(EId.On_SYFB_BossOcuppyChange, this.onBoss);
    this.addE(EId.On_SYFB_Exit, this.forget);
    this.onBoss();
  }

  private onBoss(): void {
    this.draw();
    const { boss } = SYFBM.I;
    if (this.isIntroduced || !boss.isHaveBoss()) return;
    this.isIntroduced = true;
    this.showBossTips(boss.boss_index, true);
  }

  private forget(): void {
    this.isIntroduced = false;
    this.hideTip();
  }

  private get width(): number {
    return this.progressBar.node.width;
  }

  override uptPerS(): void {
    this.draw();
  }

  private draw(): void {
    const { boss } = SYFBM.I;
    const count = Math.max(boss.getBossInfoList().length, 1);
    const beaten = boss.boss_index;
    const isUp = boss.isHaveBoss() && boss.getCurBossHp() > 0;
    const hurt = isUp ? 1 - boss.getCurBossHp() / boss.getBossMaxHp() : 0;
    this.progressBar.progress = Math.min(1, (beaten + hurt) / count);
    for (const [at, icon] of this.icons.children.entries()) icon.need('imgType').active = at < beaten;
  }

  /** A beaten boss has nothing to tell. */
  private showBossTips(index: number, isShown: boolean): void {
    const icon = this.icons.children[index];
    if (!icon || icon.need('imgType').active) return;
    const [name, what] = CONTESTS[SYFBM.I.boss.getBossInfoList()[index]?.[3] || FbRankType.TotalHurt];
    const side = ShenYM.I.isNYStage() ? '阵营' : '仙宗';
    this.shown = isShown ? index : -1;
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
