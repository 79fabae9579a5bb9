import { type Label, Layout, type Node, type Sprite } from '#engine';
import { ConvertNum } from '#m/uts/numbers';
import { getBgImg } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { Owner } from '#s/com/item/ItemDataDetail';
import { ItemPopup } from '#s/com/item/v/ItemPopup';
import { BagM, type ItemData_C } from '#s/m/bag/BagM';
import { WORN } from '#s/m/bag/itemKinds';
import { wearLevelText } from '#s/m/bag/rules';
import { GradeM } from '../../GradeM';
import { wearPiece } from './wearPiece';

/** The information popup of a line's piece, and of any equipment that has no popup of its own. */
export class InfEqpG extends ItemPopup {
  static Show(item: ItemData_C, mode: number, owner: Owner, showSell = false): void {
    ItemPopup.open('p/com/bag/InfEqp/InfEqpG', InfEqpG, (popup) => popup.init(item, mode, owner, showSell));
  }

  iBg!: Sprite;
  iEqpd!: Node;
  itmNam!: Label;
  cell!: BgItem;
  tPart!: Label;
  tLv!: Label;
  tFV!: Label;
  tAttr!: Label;
  nRefined!: Node;
  tRefined!: Label;
  nSrc!: Node;
  srcList!: Node;
  buttons!: Node;
  bSell!: Node;
  bEquip!: Node;

  init(item: ItemData_C, mode: number, _owner: Owner, showSell: boolean): void {
    const row = item.cfg_Item;
    if (!row) {
      this.node.destroy();
      return;
    }
    this.itemData = item;
    const refinement = BagM.I.rules.getHJCfgData(row.ObjType, row.EquipPart, item.itemData?.HJLev ?? 0);
    const [base, refined] = [row.AttrId, refinement?.AttrId ?? 0].map((id) => AttrModel.GetAttribute(id));
    const isWorn = mode === WORN || (this.isHeld && item.itemData?.Pos === WORN);
    showRainBowStr(row.Name + (refinement ? `+${refinement.Level}` : ''), this.itmNam, row.Quality);
    setSprite(this.iBg, getBgImg(row.Quality));
    this.cell.fill({ IId: row.Id, N: 1 }, { ...BARE, needLink: false });
    this.iEqpd.active = isWorn;
    this.tPart.string = `类型：${GradeM.I.getGradeTypeName(row.ObjType || -1)}装备`;
    this.tLv.string = `等级：${wearLevelText(row.Level, '') || 0}`;
    this.tFV.string = ConvertNum(base.fightValue + refined.fightValue);
    this.tAttr.string = AttrModel.GetStr(base, 1, '\n');
    this.nRefined.active = refined.attrs.length > 0;
    this.tRefined.string = AttrModel.GetStr(refined, 1, '\n');
    this.bSell.active = showSell && !isWorn && row.SellCon !== '';
    this.bEquip.active = this.isHeld && !isWorn && row.ObjType in GradeM.UserGrade;
    this.buttons.active = this.bSell.active || this.bEquip.active;
    this.listSources(row.Id, this.nSrc, this.srcList);
    Layout.updateTree(this.panel);
  }

  wear(): void {
    if (wearPiece(this.itemData)) this.colse();
  }
}
