import { Label, type Node, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { Attribute } from '#s/com/attr/AttrModel';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ItemNeed } from '#s/com/v/ItemNeed';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { ensure } from '#s/m/bag/costs';
import { DrugM } from '#s/m/drug/DrugM';
import { DrugN } from '#s/m/drug/DrugN';
import { GOD_KINDS, GodOp } from '#s/m/drug/ids';
import { flash } from '#s/uts/flash';
import { ProtoId } from '#types/proto';
import { GodDTP } from './GodDTP';

const EFFECTS = { [GodOp.eat]: 'e/xiaDan/ui_8231', [GodOp.gradeUp]: 'e/xiaDan/ui_8232' };

/** The four god pills: each is eaten until its grade is full, and then graded up. */
export class GodDan extends CmpBse {
  itemList: Node[] = [];
  btnUp!: Node;
  btnUse!: Node;
  full!: Node;
  itemIcon!: ItemNeed;
  fightValue!: ZhanLiNode;
  cName!: Sprite;
  cGrade!: Label;
  pill!: Sprite;
  effect!: Node;
  tArrt!: AttrBlock;
  bArrt!: Label;

  /** The selected kind. */
  curIndex = 1;

  override start(): void {
    for (const kind of GOD_KINDS) UIMgr.I.clk(this.itemList[kind - 1], () => this.clickItem(kind), this);
    this.addE(EId.On_GodDrug_Change, this.allDrugInfo);
    // A cost leaves the bag before the fresh list comes: choosing a kind in between would judge by the old one.
    this.addE(
      EId.On_Bag_Item_Change,
      () => DrugN.I.isAsking(ProtoId.C2SPlayerGoldDrugGradeUp_ID) || this.allDrugInfo(),
    );
    DrugN.I.cGetGods();
    this.allDrugInfo();
  }

  /** Eats or grades up, whichever is next. */
  advance(): void {
    const step = DrugM.I.godStep(this.curIndex);
    if (!step || !ensure(step.cost, showSources)) return;
    DrugN.I.cGodUp(this.curIndex, step.op, () => this.isValid && flash(this.effect, EFFECTS[step.op]));
  }

  openTotals(): void {
    GodDTP.Show();
  }

  private allDrugInfo(): void {
    for (const kind of GOD_KINDS) {
      const cell = this.itemList[kind - 1];
      const { Exp, Sum } = DrugM.I.godRecord(kind);
      const row = DrugM.I.godRow(kind);
      if (row) setItemIcon(cell.need('SpriteIcon', Sprite), row.ItemId);
      cell.need('LabelNum', Label).string = row?.MaxExp ? `${Exp}/${row.MaxExp}` : `${Sum}/${Sum}`;
    }
    this.clickItem(DrugM.I.kindToShow(this.curIndex));
  }

  private clickItem(kind: number): void {
    const model = DrugM.I;
    const step = model.godStep(kind);
    const { base, raised, percent, fightValue } = model.godAttrs(kind);
    this.curIndex = kind;
    for (const [index, cell] of this.itemList.entries()) cell.need('SpriteSel').active = index + 1 === kind;
    setSprite(this.pill, `e/prefab/shendan/sd_${kind}`);
    setSprite(this.cName, `i/m/xiaDan/font_${kind}`);
    this.cGrade.string = `${model.godRecord(kind).Grade}阶`;
    this.bArrt.string = raised ? `神丹${raised}增加${percent}` : '暂未激活';
    this.tArrt.show(base, step && Attribute.add1(base, model.attrsOf(step.pill)));
    this.fightValue.show(fightValue);
    this.btnUse.active = step?.op === GodOp.eat;
    this.btnUp.active = step?.op === GodOp.gradeUp;
    this.itemIcon.node.active = step !== undefined;
    this.full.active = !step;
    if (!step) return;
    this.itemIcon.setData(step.cost.id, step.cost.num);
    for (const button of [this.btnUse, this.btnUp]) button.need('img_hongdian').active = model.canPay(step);
  }
}
