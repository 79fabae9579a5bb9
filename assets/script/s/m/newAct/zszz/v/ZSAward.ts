import type { Node, Skeleton } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { ViewBlock } from '#s/uts/ViewBlock';
import { ZsSetting } from '../ids';
import { gPrizeByGroupId, settingOf } from '../rules';
import { ZszzN } from '../ZszzN';

/** The chest for those who took part in the season. */
export class ZSAward extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/newAct/zszz/ZSAward', GmMgr.I.defaultUI);
  }

  NodeItem!: Node;
  chest!: Skeleton;

  override start(): void {
    this.chest.setAnimation('jiangli', false);
    this.chest.addAnimation('stand', true);
    ViewBlock.ShowItems(this.NodeItem, gPrizeByGroupId(settingOf(ZsSetting.seasonAward)));
  }

  claim(): void {
    ZszzN.I.sendSessionAward();
    this.colse();
  }
}
