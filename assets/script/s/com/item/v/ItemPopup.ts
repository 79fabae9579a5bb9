import { type ComponentType, instantiate, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { loadPrefab, maxTry } from '#m/ui/createUi';
import { Views } from '#m/ui/Views';
import { destroyFading, popIn } from '#m/ui/windowMotion';
import { single } from '#m/uts/single';
import { BagM, type HeldItem, type ItemData_C } from '#s/m/bag/BagM';
import { SYBagM } from '#s/m/newAct/shenYu/SYBagM';
import { ShowSourceItemMulti } from '../sourceLinks';
import { SellTips } from './SellTips';

/** The layouts that are on their way, so that a second tap opens no second popup. */
class Loading extends Set<string> {}

const ITEM_IN_CHAT = 101;

/** Base of the information popups: a panel over a veil on the top layer, about one item. */
export abstract class ItemPopup extends CmpBse {
  static override readonly sealedAgainstLinks = true;

  panel!: Node;
  itemData!: ItemData_C;

  protected static open<Popup extends ItemPopup>(
    path: string,
    type: ComponentType<Popup>,
    fill: (popup: Popup) => void,
  ) {
    const loading = single(Loading);
    if (loading.has(path)) return;
    loading.add(path);
    loadPrefab(
      path,
      maxTry,
      (prefab) => {
        loading.delete(path);
        const node = instantiate(prefab);
        GmMgr.I.topUI.addChild(node);
        fill(node.need('', type));
      },
      () => loading.delete(path),
    );
  }

  /** As it lies in the own bag or in that of the divine domain, or is worn. */
  protected get held(): HeldItem | null {
    const id = this.itemData.itemData?.Id ?? '';
    return BagM.I.getItemDataById(id) ?? SYBagM.I.getItemDataById(id);
  }

  protected get isHeld(): boolean {
    return this.held !== null;
  }

  override onLoad(): void {
    this.addE(EId.On_ItemTips_Close, this.colse);
    popIn(this.panel);
  }

  override colse(): void {
    destroyFading(this.node, this.panel);
  }

  sell(): void {
    const item = this.itemData.itemData;
    if (item) SellTips.Show(item.Id, item.IId, this.node);
  }

  protected showInChat(y: number, name = ''): void {
    const item = this.itemData.itemData;
    if (item) Views.PrbShw.Show(ITEM_IN_CHAT, item.IId, item.Id, { x: 257, y }, name);
  }

  /** Fills the block of sources, or hides it. A jump closes the popup. */
  protected listSources(itemId: number, block: Node, links: Node): void {
    ShowSourceItemMulti(itemId, links, () => {});
    block.active = links.children.some(({ active }) => active);
  }
}
