import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { createUi } from '#m/ui/createUi';
import { ShowItems } from '#s/com/item/itemLists';
import { showSYRkRd } from '../../../openers';
import { ShenYM } from '../../../ShenYM';
import { SYGXZDM } from '../../../SYGXZDM';
import { SYStage } from '../../../stages';
import { SYACT_TYPE } from '../../kinds';
import { SYFBM } from '../../SYFBM';

const UNPLACED = '很遗憾您的积分未上榜';

/** A dungeon is over: what the player's own place wins. */
export class SYAtSt extends CmpBse {
  static Show(stage: SYStage): void {
    const callFunc = (node: Node) => node.need('', SYAtSt).setData(stage);
    createUi({ prefabName: 'p/m/newAct/shenYu/v/SYAtSt', parent: GmMgr.I.topUI, callFunc });
  }

  desc!: Label;
  titleText!: Label;
  content!: Node;
  btnText!: Label;

  private rank_type = SYACT_TYPE.GQ_SELF;

  setData(stage: SYStage): void {
    this.rank_type = stage === SYStage.NY ? SYACT_TYPE.TG_SELF : SYACT_TYPE.GQ_SELF;
    this.desc.string = `本次${SYFBM.I.getFbName()}攻占活动已结束`;
    this.addE(EId.On_SYHD_RankInfo, this.onRankInfo);
    SYGXZDM.I.sendRankInfo(this.rank_type);
  }

  private onRankInfo(): void {
    const results = SYGXZDM.I;
    const rank = results.getRanInfo(this.rank_type);
    const rewards = rank && results.getRankRewards(this.rank_type, rank.Index);
    const isPlaced = Boolean(rewards && rank.Point > 0);
    ShowItems(this.content, rewards && isPlaced ? rewards.ShowItems : '');
    this.btnText.string = isPlaced ? '领取奖励' : '查看排行';
    const isListed = isPlaced && rank!.Index > 0 && rank!.Index <= results.getActMaxRank(this.rank_type);
    this.titleText.string = isListed ? `恭喜您获得第${rank!.Index}名` : UNPLACED;
  }

  goOn(): void {
    showSYRkRd(ShenYM.I.getSYStage());
    this.colse();
  }
}
