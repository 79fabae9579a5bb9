import { type Label, Layout, type Node, type Sprite } from '#engine';
import { gPName } from '#m/uts/gameTexts';
import { ConvertNum } from '#m/uts/numbers';
import { getBgImg } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { CEquipM } from '#s/com/equip/CEquipM';
import type { ItemData_C } from '#s/m/bag/BagM';
import { WORN } from '#s/m/bag/itemKinds';
import type { BgItem } from '../BgItem';
import { BARE } from '../cellOptions';
import type { Owner } from '../ItemDataDetail';
import { ItemPopup } from './ItemPopup';

/** The information popup of a hero's equipment. */
export class InfEqHero extends ItemPopup {
  /** Mode 2: the piece is worn. */
  static Show(item: ItemData_C, mode: number, owner: Owner, showSell = false): void {
    ItemPopup.open('p/com/bag/InfEqp/InfEqHero', InfEqHero, (popup) => popup.init(item, mode, owner, showSell));
  }

  iBg!: Sprite;
  iEqpd!: Node;
  itmNam!: Label;
  cell!: BgItem;
  tPart!: Label;
  tFV!: Label;
  tAttr!: Label;
  tSthAttr!: Label;
  tJLAttr!: Label;
  nSrc!: Node;
  srcList!: Node;
  sellBtn!: Node;

  init(item: ItemData_C, mode: number, owner: Owner, showSell: boolean): void {
    const row = item.cfg_Item;
    if (!row) {
      this.node.destroy();
      return;
    }
    const { ObjType, ObjId, EquipPart } = row;
    const base = AttrModel.GetAttribute(row.AttrId);
    this.itemData = item;
    this.sellBtn.active = showSell && row.SellCon !== '';
    showRainBowStr(row.Name + (item.itemData?.Lev ? ` Lv.${item.itemData.Lev}` : ''), this.itmNam, row.Quality);
    setSprite(this.iBg, getBgImg(row.Quality));
    this.tPart.string = `部位：${gPName(EquipPart, row.EquipType)}`;
    this.cell.fill({ IId: row.Id, N: 1 }, { ...BARE, needLink: false, src: mode });
    this.iEqpd.active = mode === WORN;
    this.tFV.string = ConvertNum(base.fightValue);
    this.tAttr.string = base.attrs.map(({ name, showValue }) => `${name}：${showValue}`).join('\n');

    const equipment = owner?.gear ?? CEquipM.I;
    const { SL = 0, RL = 0 } = equipment.gPartEquip(EquipPart, ObjType, ObjId) ?? {};
    writeBlock(this.tSthAttr, equipment.gPartSthAttr(SL, EquipPart, ObjType, ObjId));
    writeBlock(this.tJLAttr, AttrModel.GetAttribute(equipment.gJLCfg(RL, EquipPart, ObjType, ObjId)?.AttrId ?? 0));
    this.listSources(row.Id, this.nSrc, this.srcList);
    Layout.updateTree(this.panel);
  }
}

function writeBlock(lines: Label, set: Attribute): void {
  lines.string = AttrModel.GetStr(set, 1, '\n');
  if (lines.node.parent) lines.node.parent.active = set.attrs.length > 0;
}
