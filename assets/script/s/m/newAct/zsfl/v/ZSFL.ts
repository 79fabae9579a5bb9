import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { ShowItemArray } from '#s/com/item/itemLists';
import type { ItemInfo } from '#types/proto';
import { ZSFLN } from '../ZSFLN';

/** The gift for the players of a platform channel. */
export class ZSFL extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/newAct/zsfl/ZSFL', GmMgr.I.defaultUI);
  }

  rewards!: Node;

  override start(): void {
    this.addE(EId.On_ZSFL_Rwd, this.showRwd);
    this.addE(EId.On_ZSFL_Rst, this.colse);
    ZSFLN.I.C2SGetChannelGiftInfo();
  }

  /** It closes without waiting: a refusal is told all the same. */
  claim(): void {
    ZSFLN.I.C2SGetChannelGiftPrize();
    this.colse();
  }

  private showRwd(prizes: readonly ItemInfo[]): void {
    const known = prizes.filter(({ ItemId }) => Config.I.GetCfgItem(ItemId));
    ShowItemArray(this.rewards, known);
  }
}
