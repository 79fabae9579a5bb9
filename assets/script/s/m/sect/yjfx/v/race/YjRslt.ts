import type { Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { TimeLimitEx } from '#m/uts/durations';
import { inLime, inRed, inYellow } from '#m/uts/tints';
import { ShowItems } from '#s/com/item/itemLists';
import { RewardM } from '#s/com/model/RewardM';
import type { ShowYJFXMatchData } from '#types/proto';
import { YJFXM } from '../../YJFXM';
import { YJFXN } from '../../YJFXN';

/** The own sect's result, and what it brings. */
export class YjRslt extends CmpBse {
  static show(own: ShowYJFXMatchData): void {
    const callFunc = (node: Node) => node.need('', YjRslt).setData(own);
    UIMgr.I.createUi({ prefabName: 'p/m/sect/yjfx/YjRslt', parent: GmMgr.I.topUI, callFunc });
  }

  richTxt!: RichText;
  crossTit!: Node;
  finishing!: Node;
  rwdBox1!: Node;
  rwdBox2!: Node;

  setData({ Rank, Complete, Distance, UseTimes }: ShowYJFXMatchData): void {
    const { MatchCompleteRewardId } = Config.I.Cfg_Config_YJFX;
    ShowItems(this.rwdBox2, RewardM.I.gReward(YJFXM.I.getRkRwdId(Rank)));
    this.crossTit.active = this.finishing.active = Complete;
    if (Complete && MatchCompleteRewardId) ShowItems(this.rwdBox1, RewardM.I.gReward(MatchCompleteRewardId));
    const [head, way, prizes] = Complete
      ? [
          inYellow('飞完全程！'),
          `总用时${inLime(TimeLimitEx(UseTimes))}`,
          `${inYellow('冲线奖励')}和${inYellow('排名奖励')}`,
        ]
      : [inRed('未飞完全程！'), `飞行距离${inLime(YJFXM.metres(Distance))}`, inYellow('排名奖励')];
    this.richTxt.string = `您的仙宗${head}<br/>${way}，排名第 ${inLime(Rank)}<br/>您可获得${prizes}`;
  }

  toRanking(): void {
    this.end(true);
  }

  override colse(): void {
    this.end(false);
  }

  private end(toRanking: boolean): void {
    this.node.destroy();
    YJFXN.I.leave(true, toRanking);
  }
}
