import { Label, type Node, type RichText, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { flash } from '#s/uts/flash';
import { type DrugRow, FayBoyM } from '../FayBoyM';
import { FayBoyN } from '../FayBoyN';
import { DRUG_CLASS } from '../ids';
import { demandAny } from '../opening';
import { FByAPy } from './com/FByAPy';

/** The drugs that the fairy boys eat, each up to a limit that the toy master lifts. */
export class FyByMd extends CmpBse {
  /** Each has the children "Background", "SpriteIcon", "SpriteName", "count", "sel" and "red". */
  cells: Node[] = [];
  effect!: Node;
  zhanNd!: ZhanLiNode;
  nameLb!: Label;
  attrs!: AttrBlock;
  limitRt!: RichText;
  cost!: CostRow;
  btnEat!: Node;
  fullNd!: Node;

  private chosen: DrugRow | undefined;

  override onLoad(): void {
    const changes = [EId.On_DrugBaseGet, EId.On_ToyMaster_Change, EId.On_Bag_Item_Change, EId.On_GetPartner];
    this.addEach(changes, this.stData);
    this.addE(EId.On_DrugBaseEat, () => flash(this.effect, 'e/story/ui_6081'));
    const rows = FayBoyM.I.DrugBaseD(DRUG_CLASS);
    const choose = (row: DrugRow | undefined) => {
      this.chosen = row;
      this.stData();
    };
    for (const [at, cell] of this.cells.entries()) UIMgr.I.clk(cell, () => choose(rows[at]), this);
    choose(rows.find((row) => FayBoyM.I.canEat(row)) ?? rows.at(0));
  }

  stData(): void {
    const model = FayBoyM.I;
    const rows = model.DrugBaseD(DRUG_CLASS);
    for (const [at, cell] of this.cells.entries()) {
      cell.active = at < rows.length;
      if (cell.active) this.drawCell(cell, rows[at]);
    }
    const total = model.DrugAllAttr(DRUG_CLASS);
    this.zhanNd.show(total.fightValue, () => FByAPy.Show(total));
    if (!this.chosen) return;
    const { Class, Type, Name, AttrId, ItemId } = this.chosen;
    const count = model.gDrugBsD(Class, Type);
    const isFull = model.isDrugFull(this.chosen);
    const setOf = (times: number) => AttrModel.GetAttributeTimes(AttrId, times);
    this.nameLb.string = Name;
    this.attrs.show(setOf(count), isFull ? null : setOf(count + 1));
    this.limitRt.string = model.DrugBsLmtDesc(Class, Type, model.toyMasterLevel) || '吞食上限已提升至最高';
    this.cost.setData(ItemId, 1);
    this.cost.node.active = this.btnEat.active = !isFull;
    this.btnEat.need('red').active = model.canEat(this.chosen);
    this.fullNd.active = isFull;
  }

  onEat(): void {
    const row = this.chosen;
    if (row && demandAny() && this.cost.ensure()) FayBoyN.I.gDrugBaseEat(row.Type, row.Class);
  }

  private drawCell(cell: Node, row: DrugRow): void {
    const model = FayBoyM.I;
    setSprite(cell.need('Background', Sprite), `i/m/fayBoy/${row.BgIconId}`);
    setSprite(cell.need('SpriteIcon', Sprite), `i/m/bag/itIcon/${row.PicId}`);
    setSprite(cell.need('SpriteName', Sprite), `i/m/fayBoy/${row.NameStr}`);
    cell.need('count', Label).string = `${model.gDrugBsD(row.Class, row.Type)}/${model.drugLimit(row)}`;
    cell.need('sel').active = row === this.chosen;
    cell.need('red').active = model.canEat(row);
  }
}
