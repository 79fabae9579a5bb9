import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { showDarkRainBow } from '#m/uts/rainbow';
import { CEquipM, EquipFuncId } from '#s/com/equip/CEquipM';
import { CEquipN } from '#s/com/equip/CEquipN';
import { PARTS } from '#s/com/equip/kinds';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import { flash } from '#s/uts/flash';
import { MergedPage } from '../../ids';
import { partRecord } from './FCEqIt';
import { GearPage } from './GearPage';

const { TXHT } = EquipFuncId;

/** Strengthens the merged fairy's parts, level by level. */
export class FyCxSt extends GearPage {
  cell!: BgItem;
  effect!: Node;
  details!: Node;
  nothingWorn!: Node;
  pieceName!: Label;
  levels!: Label;
  attrs!: AttrBlock;
  raising!: Node;
  cost!: CostRow;
  button!: Node;
  full!: Node;

  /** 0 until a worn part is there to choose. */
  selectedPart = 0;

  override onLoad(): void {
    super.onLoad();
    this.addE(EId.On_EquipLevelUp, ({ FuncId }) => FuncId === TXHT && flash(this.effect, 'e/fairy/ui_8152'));
    this.addEach([EId.On_EquipInfo, EId.On_Bag_Item_Change], this.choose);
  }

  override onEnable(): void {
    if (this.started) this.choose();
  }

  strengthen(): void {
    if (this.cost.ensure()) CEquipN.I.cLvUp(this.selectedPart, TXHT);
  }

  /** A tap on the part that would be chosen tells why there is none. */
  private choose(): void {
    if (this.selectedPart || !this.node.activeInHierarchy) return;
    this.slots.cells[CEquipM.I.defaultPart(PARTS.length, TXHT) - 1]?.onClick();
  }

  protected override onPart(part: number): void {
    this.selectedPart = part;
    this.drawSoon();
  }

  protected draw(): void {
    const model = CEquipM.I;
    const part = this.selectedPart || model.defaultPart(PARTS.length, TXHT);
    const { ItemId = 0, SL = 0 } = partRecord(part) ?? {};
    const piece = Config.I.GetCfgItem(ItemId);
    const need = model.gSthNeed(TXHT, 0, part, SL + 1);
    this.selectedPart = piece ? part : 0;
    this.slots.upUi(MergedPage.strengthen, this.selectedPart);
    this.showPower(model.gSthAttr(), ['强化属性', '全身强化属性']);
    this.cell.fill(piece && { IId: ItemId }, { ...BARE, needLink: false });
    this.details.active = !!piece;
    this.nothingWorn.active = !piece;
    if (!piece) return;
    showDarkRainBow(piece.Name, this.pieceName, piece.Quality);
    this.levels.string = need ? `强化 +${SL} → +${SL + 1}` : `强化 +${SL}`;
    this.attrs.show(model.gPartSthAttr(SL, part), need && model.gPartSthAttr(SL + 1, part));
    this.raising.active = !!need;
    this.full.active = !need;
    if (need) this.cost.setData(need.i, need.n);
    this.button.need('red').active = this.cost.isEnough;
  }
}
