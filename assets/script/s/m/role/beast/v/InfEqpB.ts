import { type Label, Layout, type Node, type Sprite } from '#engine';
import { gPName } from '#m/uts/gameTexts';
import { ConvertNum } from '#m/uts/numbers';
import { getBgImg } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { Attribute } from '#s/com/attr/Attribute';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { ItemPopup } from '#s/com/item/v/ItemPopup';
import { BagM, type ItemData_C } from '#s/m/bag/BagM';
import { BeastM } from '../BeastM';
import { BeastN } from '../BeastN';
import { BeastPieceMode } from '../kinds';

/** The information popup of a beast's piece. */
export class InfEqpB extends ItemPopup {
  /** `level` is the strengthening of a worn piece. */
  static Show(item: ItemData_C, mode: number, level: number | null = null, showSell = false): void {
    ItemPopup.open('p/com/bag/InfEqp/InfEqpB', InfEqpB, (popup) => popup.init(item, mode, level ?? 0, showSell));
  }

  iBg!: Sprite;
  iEqpd!: Node;
  itmNam!: Label;
  cell!: BgItem;
  tPart!: Label;
  tFV!: Label;
  /** The lines of the base, of strengthening and of the skill. */
  blocks: Label[] = [];
  nSrc!: Node;
  srcList!: Node;
  bEquip!: Node;
  sellBtn!: Node;

  init(item: ItemData_C, mode: number, level: number, showSell: boolean): void {
    const row = item.cfg_Item;
    if (!row) {
      this.node.destroy();
      return;
    }
    const model = BeastM.I;
    const isWorn = mode === BeastPieceMode.worn;
    const skill = isWorn ? model.gSkillPart(row.ObjId, row.EquipPart) : undefined;
    const Star = BagM.I.rules.gStar({ IId: row.Id, Star: item.itemData?.Star });
    const sets = [
      model.gBaseAttr(item),
      level > 0 ? model.gImproveCfg(level).attr : null,
      skill?.Level ? model.gSkillAdd(skill) : null,
    ];
    this.itemData = item;
    showRainBowStr(row.Name + (level > 0 ? ` +${level}` : ''), this.itmNam, row.Quality);
    setSprite(this.iBg, getBgImg(row.Quality));
    this.cell.fill({ IId: row.Id, Star }, { ...BARE, needLink: false });
    this.tPart.string = `部位：${gPName(row.EquipPart, row.EquipType)}    星级：${Star}`;
    this.tFV.string = ConvertNum(Attribute.Sum(sets).fightValue);
    this.iEqpd.active = isWorn;
    for (const [at, lines] of this.blocks.entries()) {
      lines.string = AttrModel.GetStr(sets[at], 1, '\n');
      if (lines.node.parent) lines.node.parent.active = lines.string !== '';
    }
    this.bEquip.active = (isWorn || this.isHeld) && model.rEquip(row.ObjId, row.EquipPart);
    this.sellBtn.active = showSell && this.isHeld && row.SellCon !== '';
    if (this.bEquip.parent) this.bEquip.parent.active = this.bEquip.active || this.sellBtn.active;
    this.listSources(row.Id, this.nSrc, this.srcList);
    Layout.updateTree(this.panel);
  }

  /** The best piece of the part. */
  wear(): void {
    const row = this.itemData.cfg_Item;
    if (row) BeastN.I.cEquip(row.ObjId, row.EquipPart);
    this.colse();
  }
}
