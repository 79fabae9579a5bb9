import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { gEnoughColor } from '#m/uts/colors';
import { String2Item } from '#m/uts/itemTexts';
import { showDarkRainBow } from '#m/uts/rainbow';
import { BgItem } from '#s/com/item/BgItem';
import { ActM } from '#s/m/activy/ActM';
import { ClhM } from '#s/m/clhClt/ClhM';
import { COLLECTION_BOX } from '#s/m/clhClt/ids';
import { BagM } from '../../BagM';

interface Chooser {
  setChose(itemId: number): void;
}

const COLLECTION_ACTIVITIES = [201, 211];
const COLLECTION_GROUPS = [1, 2, 3, 4];
const CHOSEN_AT_ONCE = 0;

/** The target of the item's task in the first group that is not done. */
function collectionTarget(itemName: string): number | undefined {
  ClhM.I.uptActId(COLLECTION_ACTIVITIES.find((id) => ActM.I().getAcvitityData(id).ActId) ?? 0);
  const groups = COLLECTION_GROUPS.map((index) => ClhM.I.getGL(index));
  const group = groups.find((each) => each && each.state < 1) ?? groups.at(-1);
  return group?.desc[Math.max(0, group.name.indexOf(itemName))]?.[1];
}

/** One entry of a choice box: the item, and how many are held of how many are needed. */
export class OpnItm extends CmpBse {
  ItemPar!: Node;
  ItemName!: Label;
  limitLab!: Label;
  chosenMark!: Node;

  itemId = 0;
  itemNum = 0;
  parentItem = 0;

  private popup: Chooser | undefined;

  override onLoad(): void {
    UIMgr.I.clk(this.node, () => this.popup?.setChose(this.itemId), this);
    this.addE(EId.On_Bag_Item_Change, this.resetMyHas);
  }

  setData(itemText: string, mode = 1, parentItem = 0, popup?: Chooser): void {
    if (!itemText) return;
    this.parentItem = parentItem;
    ({ id: this.itemId, num: this.itemNum } = String2Item(itemText));
    this.updateUi();
    this.popup = popup;
    if (mode === CHOSEN_AT_ONCE) popup?.setChose(this.itemId);
  }

  updateUi(): void {
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(this.itemId) ?? {};
    BgItem.fillSlot(this.ItemPar, { IId: this.itemId, N: this.itemNum }, { needName: false, needLevel: false });
    showDarkRainBow(Name, this.ItemName, Quality);
    this.resetMyHas();
  }

  resetMyHas(): void {
    const { Name = '', NeedNum = 0 } = Config.I.GetCfgItem(this.itemId) ?? {};
    const isCollected = this.parentItem === COLLECTION_BOX;
    const held = BagM.I.getNumByIId(this.itemId);
    const needed = isCollected ? collectionTarget(Name) : NeedNum;
    const { node } = this.limitLab;
    if (node.parent) node.parent.active = isCollected || NeedNum > 0;
    this.limitLab.string = needed === undefined ? String(held) : `${held}/${needed}`;
    node.color = gEnoughColor(held >= (needed ?? 1));
  }
}
