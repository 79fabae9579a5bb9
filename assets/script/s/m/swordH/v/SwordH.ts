import type { Label, Node } from '#engine';
import { Config, rowsOf } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { percentFormat } from '#m/uts/placeholders';
import type { Attr } from '#s/com/attr/Attribute';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { HeldItem } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { SwordFn } from '../ids';
import { cellIds } from '../rows';
import { SwordM } from '../SwordM';
import { SwordN } from '../SwordN';
import { levelOf } from '../soulCosts';
import { SwrdIt } from './SwrdIt';
import { nameSoul } from './words';

/** The value itself at the next level. */
const gainOf = ({ isPer, value, showValue }: Attr) => `+${isPer ? `${Number(value.toFixed(2))}%` : showValue}`;

/** So many slots have places in the layout. */
const PLACES = 8;

function standOnRing(slot: Node, way: number): void {
  slot.position = { x: 250 * Math.sin(2 * Math.PI * way), y: 54 + 190 * Math.cos(2 * Math.PI * way) };
  slot.scale = 0.8;
}

/** The inlay page: the slots, and the level of the chosen slot's soul. */
export class SwordH extends CmpBse {
  power!: ZhanLiNode;
  node_slot!: Node;
  LabelDesc!: Label;
  chosenBlock!: Node;
  nothing!: Node;
  node_item!: BgItem;
  item_name!: Label;
  /** Above the values of the next level, which are whole and no gains. */
  nextHead!: Node;
  node_attrs!: AttrBlock;
  cost!: CostRow;
  next_man!: Node;
  btn_lvup!: Node;
  btn_changed!: Node;
  btn_fj!: Node;

  private cur_select_cellid = 0;

  override start(): void {
    const changes = [EId.On_S2CSwordSoulLvUp, EId.On_S2CSwordSoulHeCheng];
    this.addEach(changes, () => SwordM.I.updateAttrInfo());
    this.addEach([...changes, EId.On_Bag_Item_Change], this.draw);
    this.addE(EId.On_S2CSwordSoulEquip, ({ Tag, CellId }) => Tag === 0 && this.onEquip(CellId));
    this.addE(EId.On_SwordSelectIndex, this.select);
    this.addE(EId.On_SwordSoul_GetAttr, this.setFv);
    RedDot.Add(RId.SwdJH_BtnFj, this.btn_fj);
    this.onEquip(0);
    this.setFv();
  }

  onLevelUp(): void {
    const soul = SwordM.I.soulIn(this.cur_select_cellid);
    if (!soul) return;
    if (this.next_man.active) MsgToast.Show('剑魂已满级');
    else if (ensure(this.cost.amount, showSources)) SwordN.I.c_C2SSwordSoulLvUp(soul.itemData.Id);
  }

  onChange(): void {
    Views.SwdHSl.Show(this.cur_select_cellid);
  }

  onGuide(): void {
    Views.SwrdTJ.Show();
  }

  onResolve(): void {
    Views.SwrdFJ.Show();
  }

  onSources(): void {
    Views.ItemSourcePanel.Show(rowsOf(Config.I.Cfg_SwordSoul_Data)[0]?.Id ?? 0);
  }

  onTower(): void {
    Link.I.To(SwordFn.tower);
  }

  private onEquip(cellId: number): void {
    this.cur_select_cellid = cellId;
    SwordM.I.updateAttrInfo();
    this.draw();
  }

  private select(cellId: number): void {
    if (!SwordM.I.getLimitOpen(cellId, true)) return;
    if (!SwordM.I.soulIn(cellId)) Views.SwdHSl.Show(cellId);
    else {
      this.cur_select_cellid = cellId;
      this.draw();
    }
  }

  private draw(): void {
    const model = SwordM.I;
    const ids = cellIds();
    if (!model.soulIn(this.cur_select_cellid)) this.cur_select_cellid = ids.find((id) => model.soulIn(id)) ?? 0;
    showEach(this.node_slot, ids, (slot, id, at) => {
      if (ids.length > PLACES) standOnRing(slot, at / ids.length);
      slot.need('', SwrdIt).updateShow(id, id === this.cur_select_cellid);
    });
    this.updateShowTips();
    const soul = model.soulIn(this.cur_select_cellid);
    this.chosenBlock.active = !!soul;
    this.nothing.active = !soul;
    if (soul) this.updateSelectSoulInfo(soul);
  }

  private updateShowTips(): void {
    const model = SwordM.I;
    const next = model.getNextLimitOpenCellid();
    const hint = next
      ? percentFormat('通关剑魂塔%d层解锁镶嵌位%d', model.getNextLimitFloor(next), next)
      : model.getNextOpenSoulDesc();
    this.LabelDesc.string = hint || '通关剑魂塔可获得更多剑魂';
  }

  private updateSelectSoulInfo({ itemData }: HeldItem): void {
    const model = SwordM.I;
    const { IId } = itemData;
    const level = levelOf(itemData);
    const [cost] = model.getSoulLevelUpCost(IId, level);
    this.node_item.fill({ IId }, BARE);
    nameSoul(this.item_name, IId, ` Lv.${level}`);
    const next = model.getSwordSoulAttr(IId, level + 1)?.attrs ?? [];
    const lines = model.getSwordSoulAttr(IId, level)?.attrs ?? [];
    this.nextHead.active = next.length > 0;
    this.node_attrs.list(lines.map((line, at) => ({ ...line, gain: next[at] ? gainOf(next[at]) : 0 })));
    this.cost.node.active = !!cost;
    this.next_man.active = !cost;
    if (cost) this.cost.setData(cost.id, cost.num);
    this.btn_lvup.need('red').active = model.canLevelUp(this.cur_select_cellid);
    this.btn_changed.need('red').active = model.isNeedChange(this.cur_select_cellid);
  }

  private setFv(): void {
    const model = SwordM.I;
    const btnCallFunc = () =>
      model.getEquipSouls().length
        ? Views.SwAddP.Show([...model.getSwordSoulGuaJiAttrs(), ...model.getServerSwordSoulAttrs()])
        : MsgToast.Show('请先镶嵌剑魂');
    this.power.init({ numFP: model.serverSwordSoulFV, btnCallFunc });
  }
}
