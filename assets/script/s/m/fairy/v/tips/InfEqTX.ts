import { type Label, Layout, type Node, type Sprite } from '#engine';
import { gPName } from '#m/uts/gameTexts';
import { ConvertNum } from '#m/uts/numbers';
import { getBgImg } from '#m/uts/pictures';
import { showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { AttrModel } from '#s/com/attr/AttrModel';
import { CEquipM, EquipFuncId } from '#s/com/equip/CEquipM';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { ItemPopup } from '#s/com/item/v/ItemPopup';
import type { Stone1 } from '#s/com/item/v/Stone1';
import type { ItemData_C } from '#s/m/bag/BagM';

/** The information popup of a piece of the merged fairy. A worn one also shows what its part adds. */
export class InfEqTX extends ItemPopup {
  static Show(item: ItemData_C): void {
    ItemPopup.open('p/m/fairy/InfEqTX', InfEqTX, (popup) => popup.init(item));
  }

  band!: Sprite;
  cell!: BgItem;
  pieceName!: Label;
  part!: Label;
  worth!: Label;
  wornMark!: Node;
  base!: Label;
  strengthBlock!: Node;
  strength!: Label;
  stones!: Stone1;
  sources!: Node;
  links!: Node;

  /** Whose merged fairy it is. */
  protected get equipment(): CEquipM {
    return CEquipM.I;
  }

  init(item: ItemData_C): void {
    const row = item.cfg_Item;
    if (!row) {
      this.node.destroy();
      return;
    }
    const equipment = this.equipment;
    const base = AttrModel.GetAttribute(row.AttrId);
    const part = equipment.gPartEquip(row.EquipPart, EquipFuncId.TXHT);
    const worn = part?.ItemId && part.SItemId === item.itemData?.Id ? part : undefined;
    const worths = worn ? equipment.gPartFV(worn.Pos).map(({ fv }) => fv) : [base.fightValue];
    this.itemData = item;
    setSprite(this.band, getBgImg(row.Quality));
    this.cell.fill({ IId: row.Id, N: 1 }, { ...BARE, needLink: false });
    showRainBowStr(row.Name + (worn?.SL ? ` +${worn.SL}` : ''), this.pieceName, row.Quality);
    this.part.string = `部位：${gPName(row.EquipPart, row.EquipType)}`;
    this.worth.string = ConvertNum(worths.reduce((sum, each) => sum + each, 0));
    this.wornMark.active = !!worn;
    this.base.string = AttrModel.GetStr(base, 1, '\n');
    this.strengthBlock.active = !!worn?.SL;
    this.strength.string = AttrModel.GetStr(equipment.gPartSthAttr(worn?.SL ?? 0, row.EquipPart), 1, '\n');
    this.stones.sData(worn?.Pos ?? 0);
    this.listSources(row.Id, this.sources, this.links);
    Layout.updateTree(this.panel);
  }
}
