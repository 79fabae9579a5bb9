import { Label, type Node, type TouchEvent } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { showSources } from '#m/ui/showSources';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { showDarkRainBow } from '#m/uts/rainbow';
import { GetStr } from '#s/com/attr/attrTexts';
import { BgItem } from '#s/com/item/BgItem';
import { BagM } from '#s/m/bag/BagM';
import type { HeldItem } from '#s/m/bag/ItemData_C';
import { GCfg } from '../../GCfg';
import { GradeM } from '../../GradeM';
import { DeBEqI } from '../cells/DeBEqI';
import { wearPiece } from './wearPiece';

/** The equipment of a line: the piece in a slot, and those in the bag that fit it. */
export class DegEqp extends WinSm<WinFS1> {
  /** `slot` counts from 0. */
  static Show(line: { type: number }, slot = 0): void {
    const title = `${GradeM.I.getGradeTypeName(line.type)}装备`;
    UIMgr.I.showWinFSmall1<DegEqp>({ prefabName: UI_PH.DegEqp, title }, line, slot);
  }

  slots: Node[] = [];
  list!: List;
  nothing!: Node;

  private type = 0;
  private slot = 0;
  private worn: HeldItem | undefined;
  private pieces: HeldItem[] = [];

  override onShow([{ type }, slot = 0]: [{ type: number }, number?]): void {
    this.type = type;
    this.slot = slot;
    this.addEach([EId.On_Bag_Equip_Change, EId.On_Bag_Item_Change], this.redraw);
    this.redraw();
  }

  pickSlot({ currentTarget }: TouchEvent): void {
    this.slot = this.slots.indexOf(currentTarget);
    this.redraw();
  }

  renderPiece(row: Node, index: number): void {
    const piece = this.pieces[index];
    const { Name, Quality } = piece.cfg_Item;
    BgItem.of(row.need('cell'))?.fill(piece.itemData, { needName: false });
    showDarkRainBow(Name, row.need('name', Label), Quality);
    row.need('power', Label).string = `战力 ${BagM.I.rules.worthOf(piece)}`;
    row.need('attrs', Label).string = GetStr(piece.attr, 1, '  ');
    row.need('worn').active = piece === this.worn;
    row.need('wear').active = piece !== this.worn;
    row.need('wear/img_hongdian').active = BagM.I.rules.isBetterEquip(piece.itemData.Id);
  }

  wear({ currentTarget }: TouchEvent): void {
    const piece = this.pieces.find((_, index) => this.list.getItemByListId(index) === currentTarget?.parent);
    if (piece) wearPiece(piece);
  }

  showSources(): void {
    showSources(GCfg.GetEqauipImgByTypePart_S(this.type, this.slot + 1));
  }

  private redraw(): void {
    const { type, slot } = this;
    const worn = GradeM.T(type).gEquipInf();
    for (const [index, button] of this.slots.entries()) {
      button.need('DeBEqI', DeBEqI).stData(worn[index], { type }, index + 1);
      button.need('chosen').active = index === slot;
    }
    const { rules } = BagM.I;
    const held = BagM.I.getItemDataByCanEquiped(type, slot + 1).toSorted((a, b) => rules.worthOf(b) - rules.worthOf(a));
    this.worn = worn[slot];
    this.pieces = this.worn ? [this.worn, ...held] : held;
    this.list.numItems = this.pieces.length;
    this.nothing.active = this.pieces.length === 0;
  }
}
