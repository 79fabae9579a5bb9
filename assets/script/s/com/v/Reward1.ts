import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { destroyFading, popIn } from '#m/ui/windowMotion';
import { ViewBlock } from '#s/uts/ViewBlock';

export interface RewardEntry {
  Itemid: number;
  Itemnum: number;
  /** The item's id in the bag. */
  onlyId?: string;
}

/** The reward popup: shows items that the player has just been given. */
export class Reward1 extends CmpBse {
  static Show(rewards: readonly RewardEntry[], withNames = true, shown?: (popup: Reward1) => void): void {
    const fill = (node: Node) => {
      const popup = node.getOrAddComponent(Reward1);
      popup.sData(rewards, withNames);
      shown?.(popup);
    };
    UIMgr.I.createUi({ prefabName: 'p/com/Reward1', parent: GmMgr.I.topUI, callFunc: fill });
  }

  /** The pets come first, each as the item of its species. */
  static ShowPetItems(pets: readonly { IId: number }[], items: readonly RewardEntry[]): void {
    const cells = pets.map(({ IId }) => ({ Itemid: Config.I.GetPetInfoById(IId)?.UnlockItem ?? 0, Itemnum: 1 }));
    Reward1.Show([...cells, ...items]);
  }

  panel!: Node;
  cells!: Node;
  /** The confirm button. */
  bConf!: Node;
  /** Runs when the player dismisses the popup. */
  clkCallBack: (() => void) | null = null;

  override onLoad(): void {
    popIn(this.panel);
  }

  sData(rewards: readonly RewardEntry[], needName = true): void {
    const items = rewards.map(({ Itemid, Itemnum, onlyId }) => ({ Id: onlyId, IId: Itemid, N: Itemnum }));
    ViewBlock.ShowItemList(this.cells, items, { needName });
  }

  dismiss(): void {
    destroyFading(this.node, this.panel);
    this.clkCallBack?.();
  }
}
