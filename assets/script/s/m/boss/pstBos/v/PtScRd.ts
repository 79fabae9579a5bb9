import { Label, type Node, type ProgressBar } from '#engine';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ShowItems } from '#s/com/item/itemLists';
import { BossM } from '../../BossM';
import { BossN } from '../../BossN';

/** The rewards for the day's bounty score. */
export class PtScRd extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<PtScRd>({ prefabName: 'p/m/boss/PtScRd', title: '领取奖励' });
  }

  ItmList!: List;
  bar!: ProgressBar;
  CurJF!: Label;
  redDot!: Node;

  private readonly tiers = rowsOf(Config.I.Cfg_Boss_XuanShangScore);

  override onShow(): void {
    // The score also starts anew with the day.
    this.addEach([EId.On_S2CXuanShangBossInfo, EId.On_S2CXuanShangBossScoreReward], this.draw);
    this.draw();
  }

  renderTier(item: Node, index: number): void {
    const { Id, NeedScore, Reward } = this.tiers[index];
    const isClaimed = BossM.I.xs_bossInfo?.ScoreRewardGet.includes(Id) ?? false;
    item.need('LabelScore', Label).string = NeedScore;
    item.need('SpriteMask').active = item.need('SpriteGain').active = isClaimed;
    ShowItems(item.need('LayoutReward'), Reward);
  }

  claim(): void {
    BossN.I.xs_c_reward();
  }

  private draw(): void {
    const score = BossM.I.xs_bossInfo?.CurScore ?? 0;
    this.ItmList.numItems = this.tiers.length;
    this.ItmList.updateAll();
    this.bar.progress = Math.min(1, score / (this.tiers.at(-1)?.NeedScore || 1));
    this.CurJF.string = score;
    this.redDot.active = BossM.I.getCanRwd();
  }
}
