import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { showEntries } from '#s/com/item/itemLists';
import { ActivityNet } from '#s/m/activy/ActivityNet';

const PATH = 'p/m/rebateTurnTable/rebateTurnTableReward';

export interface RewardPrizeData {
  ActId: number;
  Prize: string;
}

/** The prize of a spin of the rebate wheel, to be claimed. */
export class RebateTurnTableReward extends CmpBse {
  static show(prize: RewardPrizeData): void {
    UIMgr.I.showPrefab(PATH, GmMgr.I.topUI, (node) => node.need('', RebateTurnTableReward).setData(prize));
  }

  static hide(): void {
    UIMgr.I.closePrefab(PATH);
  }

  Content!: Node;
  private actId = 0;

  setData({ ActId, Prize }: RewardPrizeData): void {
    this.actId = ActId;
    showEntries(this.Content, Prize, { needName: true });
  }

  claim(): void {
    ActivityNet.I().C2SChargeReturnReceivePrize(this.actId, { quiet: false });
  }
}
