import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { Views } from '#m/ui/Views';
import { String2Items } from '#m/uts/itemTexts';
import { gSkinR } from '#m/uts/pictures';
import { showDarkRainBow, showRainBowStr } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import type { Attribute } from '#s/com/attr/Attribute';
import { EquipFuncId } from '#s/com/equip/kinds';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import { ItemNeed } from '#s/com/v/ItemNeed';
import type { SkItem } from '#s/com/v/SkItem';
import { showSkinFigure } from '#s/com/v/skinFigure';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { HeldItem } from '#s/m/bag/BagM';
import { ensureOne } from '#s/m/bag/costs';
import { FuncType } from '#s/m/grade/FuncType';
import type { YJSuitInfo } from '../records';
import { pieceAttr } from '../rows';
import { forgeCost } from '../rules';
import { YanJM } from '../YanJM';
import { YanJN } from '../YanJN';
import { YJCrIt } from './YJCrIt';
import { YJEpIt } from './YJEpIt';

/** The suit page: forging and raising the pieces of each suit. */
export class YJSuit extends CmpBse {
  list!: List;
  power!: ZhanLiNode;
  s_Quity!: Sprite;
  lab_name!: Label;
  lab_lv!: Label;
  n_Ani!: Node;
  Suit_icon!: SkItem;
  n_Equip!: Node;
  Up_Item!: BgItem;
  Up_name!: Label;
  attr_Up!: AttrBlock;
  needs!: Node;
  btn_dz!: Node;
  btn_up!: Node;
  btn_Oneup!: Node;
  n_Ymj!: Node;

  private suitList: YJSuitInfo[] = [];
  /** Of the chosen slot's next step; empty at the top. */
  private cost = '';

  private get suit(): YJSuitInfo {
    return this.suitList.find(({ Typ }) => Typ === YanJM.I.curSuit_sel) ?? this.suitList[0];
  }

  override start(): void {
    this.addEach([EId.On_Bag_Item_Change, EId.On_EquipCompose, EId.On_EquipUpLev], this.stData);
    this.stData();
  }

  override onDestroy(): void {
    super.onDestroy?.();
    YanJM.I.curSuit_sel = 0;
    YanJM.I.curEquit_sel = 0;
  }

  stData(): void {
    this.suitList = YanJM.I.gSuitInfo();
    if (this.suitList.length === 0) return;
    YanJM.I.curSuit_sel = this.suit.Typ;
    this.list.numItems = this.suitList.length;
    this.suitSkill();
    this.showPartInfo(YanJM.I.curEquit_sel);
  }

  renderSuit(cell: Node, index: number): void {
    const suit = this.suitList[index];
    cell.name = `suit${suit.Typ}`;
    cell.need('', YJCrIt).setData(suit, suit === this.suit);
    setTap(cell, () => this.showList(suit.Typ));
  }

  onForge(): void {
    if (this.ensure()) YanJN.I.CSEquipCompose(EquipFuncId.YJXT, 0, this.suit.SuitItemId[YanJM.I.curEquit_sel]);
  }

  onUp(): void {
    const piece = this.suit.equipMap[YanJM.I.curEquit_sel];
    if (piece && this.ensure()) YanJN.I.CSEquipUpLev(EquipFuncId.YJXT, 0, piece.itemData.Id);
  }

  onOneKeyUp(): void {
    const { Typ } = this.suit;
    if (YanJM.I.gSuitRed(Typ).suit_OneKeyUp.includes(true)) YanJN.I.CSEquipOneKeyUpLev(EquipFuncId.YJXT, 0, Typ);
    else this.ensure();
  }

  onSkill(): void {
    const { Typ, state } = this.suit;
    const { data, Quality } = YanJM.I.gActiveSkill(YanJM.I.gYJEquipId(Typ));
    Views.FSkTip.Show((tip) => tip.upYJUi(data, Quality, state > 0, false));
  }

  /** The last item that is lacking is offered first. */
  private ensure(): boolean {
    return ensureOne(String2Items(this.cost).toReversed());
  }

  private showList(type: number): void {
    if (type === YanJM.I.curSuit_sel) return;
    YanJM.I.curSuit_sel = type;
    YanJM.I.curEquit_sel = 0;
    this.stData();
  }

  private suitSkill(): void {
    const { Typ, Quality, SuitName, SuitLev, equipMap } = this.suit;
    const count = equipMap.filter(Boolean).length;
    const { FV, base_A, more_A } = YanJM.I.gYJSuitAttr(equipMap, Typ, count);
    const mechaId = YanJM.I.gYJEquipId(Typ);
    this.lab_lv.string = `Lv.${SuitLev}`;
    setSprite(this.s_Quity, gSkinR(Quality));
    showRainBowStr(SuitName, this.lab_name, Quality);
    this.power.showSets(FV, count > 0, { 套装激活属性: base_A, 套装装备总属性: more_A });
    this.Suit_icon.fill({ Icon: YanJM.I.gActiveSkill(mechaId).data.iconId, Quality });
    showSkinFigure(this.n_Ani, FuncType.YanJa, {
      id: 0,
      aId: String(YanJM.I.gYJEquip(mechaId)?.AnimId),
      goldCInfo: undefined,
    });
  }

  private showPartInfo(slot: number): void {
    const { Typ, SuitItemId, equipMap } = this.suit;
    const { suit_EquipRed: reds } = YanJM.I.gSuitRed(Typ);
    YanJM.I.curEquit_sel = slot;
    equipMap.forEach((piece, index) => {
      const cell = this.n_Equip.children[index];
      cell
        .need('', YJEpIt)
        .setData({ piece, index, isChosen: index === slot, isRed: reds[index], itemId: SuitItemId[index] });
      setTap(cell, () => this.showPartInfo(index));
    });
    this.btn_Oneup.need('red').active = equipMap.some((piece, index) => piece && reds[index]);
    this.btn_up.need('red').active = this.btn_dz.need('red').active = reds[slot];
    this.DZOrUp(equipMap[slot], SuitItemId[slot]);
  }

  private DZOrUp(piece: HeldItem | null, itemId: number): void {
    const { Typ } = this.suit;
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(itemId) ?? {};
    const level = piece?.itemData.Lev ?? 0;
    const next = piece && YanJM.I.gSuitPUpLev(Typ, level + 1);
    this.cost = piece ? (next?.CostItem ?? '') : forgeCost(itemId);
    this.Up_Item.fill(piece?.itemData ?? { IId: itemId, Lev: 1 }, BARE);
    showDarkRainBow(piece ? `${Name} ${level}级` : Name, this.Up_name, Quality);
    this.attr_Up.node.active = !!piece;
    if (piece) this.attr_Up.show(whole(pieceAttr(piece, Typ)), next && whole(pieceAttr(piece, Typ, level + 1)));
    ItemNeed.ShowList(this.needs, this.cost);
    this.btn_dz.active = !piece;
    this.btn_up.active = this.btn_Oneup.active = !!next;
    this.n_Ymj.active = !!piece && !next;
  }
}

const whole = (set: Attribute) => set.mul(1);
