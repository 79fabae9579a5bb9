import type { Node } from '#engine';
import type { Row } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { RewardM } from '#s/com/model/RewardM';
import { ViewBlock } from '#s/uts/ViewBlock';

type Stage = Row<'Cfg_PrefectWarStage'>;

/** What a stage of the nine provinces gives for fighting, for helping and for being hired. */
export class ZZSTRd extends WinSm<WinFS1> {
  static Show(stage: Stage): void {
    UIMgr.I.showWinFSmall1<ZZSTRd>({ prefabName: 'p/m/kuafu/zzjz/ZZSTRd', title: '关卡奖励' }, stage);
  }

  rows: Node[] = [];

  override onShow([{ FightPrize, HelpPrize, HirePrize }]: [Stage]): void {
    for (const [index, group] of [FightPrize, HelpPrize, HirePrize].entries())
      ViewBlock.ShowItems(this.rows[index], RewardM.I.gReward(group));
  }
}
