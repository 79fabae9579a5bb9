import type { Node, Sprite } from '#engine';
import type { List } from '#m/cmp/List';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { Attribute } from '#s/com/attr/AttrModel';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { DrugM, type PillRow } from '#s/m/drug/DrugM';
import { DrugN } from '#s/m/drug/DrugN';
import { ALL_PILLS } from '#s/m/drug/ids';
import { RebitM } from '#s/m/xiuXan/RebitM';
import { flash } from '#s/uts/flash';
import { DanItm } from './DanItm';
import { FVDtl } from './FVDtl';

/** The attribute pills, which are eaten singly or all at once, up to a limit that grows with rebirth. */
export class XiaDan extends CmpBse {
  power!: ZhanLiNode;
  pill!: Sprite;
  effect!: Node;
  attrs!: AttrBlock;
  list!: List;
  allDot!: Node;

  private pills: PillRow[] = [];
  private chosen: PillRow | undefined;

  override start(): void {
    this.pills = DrugM.I.pills;
    this.chosen = this.pills.find((row) => DrugM.I.canEat(row)) ?? this.pills[0];
    this.addEach([EId.On_Drug_Change, EId.On_Bag_Item_Change], this.showPills);
    // Rebirths and the stars of skins raise the limits.
    const raising = [RoleM.I.getAttrEId('Level'), EId.On_Skin_SkinUnlock, EId.On_Skin_SkinUp];
    this.addEach(raising, this.showPills);
    this.showPills();
  }

  renderPill(item: Node, index: number): void {
    const row = this.pills[index];
    item.need('', DanItm).show(row, row === this.chosen, () => {
      this.chosen = row;
      this.showPills();
    });
  }

  eatOne(): void {
    const row = this.chosen;
    if (!row) return;
    const canBeReborn = RoleM.I.getReborn() < RebitM.I.MaxRebron;
    if (DrugM.I.isFull(row)) MsgToast.ShowWithColor(`已达服用上限${canBeReborn ? '，转生后可继续服用' : ''}`);
    else if (DrugM.I.canEat(row)) this.eat(row.Id);
    else showSources(row.Id);
  }

  eatAll(): void {
    if (this.pills.some((row) => DrugM.I.canEat(row))) this.eat(ALL_PILLS);
    else MsgToast.ShowWithColor('没有可服用的丹药');
  }

  private eat(itemId: number): void {
    DrugN.I.cEat(itemId, () => this.isValid && flash(this.effect, 'e/xiaDan/ui_8231'));
  }

  private showPills(): void {
    const model = DrugM.I;
    const { chosen } = this;
    const total = model.gDAtt();
    this.power.show(total.fightValue, FVDtl.Show);
    this.attrs.show(total, chosen && !model.isFull(chosen) ? Attribute.add1(total, model.attrsOf(chosen.Id)) : null);
    if (chosen) setItemIcon(this.pill, chosen.Id);
    this.allDot.active = this.pills.some((row) => model.canEat(row));
    this.list.numItems = this.pills.length;
  }
}
