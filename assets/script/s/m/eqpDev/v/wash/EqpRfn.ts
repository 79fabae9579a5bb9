import { Label, type Node, ProgressBar, Sprite, type Toggle } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config, type Keyed } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking, showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { getDarkNamecolor, getNamecolor, getQualityColorString } from '#m/uts/colors';
import { gtVpNl } from '#m/uts/gameTexts';
import { type ItemCount, String2Item } from '#m/uts/itemTexts';
import { showPropFont } from '#m/uts/labels';
import { SetGrey, setSprite } from '#m/uts/sprites';
import type { BgItem } from '#s/com/item/BgItem';
import { BARE } from '#s/com/item/cellOptions';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { CostRow } from '#s/com/v/CostRow';
import { PriceTag } from '#s/com/v/PriceTag';
import { ConstItem, type HeldItem, held } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import type { WashAttr } from '#types/proto';
import { EqDevN } from '../../EqDevN';
import { SLOTS } from '../../kinds';
import { PartPage, type SlotLook } from '../PartPage';
import { AdLuck } from './AdLuck';
import { RfnCfm } from './RfnCfm';

const ORANGE = 4;
const WASH_EFFECT = 'e/eqpDev/ui_8013';

/** Washing: rolls a part's extra attributes anew, and advances their caps. */
export class EqpRfn extends PartPage {
  level!: Label;
  hint!: Label;
  rowList!: Node;
  rows: Node[] = [];
  closedLine!: Label;
  prices!: Node;
  freeLine!: Label;
  cost!: CostRow;
  lockIcon!: Sprite;
  lockPrice!: Label;
  advanceTip!: Node;
  charmButton!: Node;
  charmCell!: BgItem;
  charmCount!: Label;
  jadeOption!: Node;
  jade!: Toggle;
  jadePrice!: Label;
  btnWash!: Node;
  washText!: Label;

  /** The locked slots, from 1. */
  lkArr: number[] = [];
  private readonly lastRfnLv: Keyed<number> = {};

  private get isFree(): boolean {
    return (
      this.lkArr.length === 0 && !this.jade.isChecked && !this.forge.wash.luckLv && this.forge.wash.freeWashes() > 0
    );
  }

  private get materials(): ItemCount[] {
    return this.isFree ? [] : this.forge.wash.washCost();
  }

  private get jadeCost(): ItemCount[] {
    return this.jade.isChecked ? [{ id: ConstItem.Coin3, num: this.forge.wash.gRfnXY() }] : [];
  }

  private get mayWash(): boolean {
    return this.forge.wash.canPayWash() || (!this.forge.wash.luckLv && this.forge.wash.freeWashes() > 0);
  }

  private get mayLockMore(): boolean {
    return this.lkArr.length < this.forge.wash.gRflin(RoleM.I.d.VipLevel) - 1;
  }

  protected override begin(): void {
    this.forge.wash.eqpRfnOpened = true;
    RDM.I.Check(EId.On_Bag_Item_Change);
    this.addE(EId.On_EqpForgeLuckChanged, this.drawSoon);
    this.addE(EId.On_EqpForgeSuccess, () => AiaCfg.I.showEffect(WASH_EFFECT, this.animNd));
    for (const slot of SLOTS) UIMgr.I.clk(this.rows[slot - 1].need('known/lock'), () => this.toggleLock(slot), this);
    PriceTag.Show(this.jadePrice, ConstItem.Coin3, this.forge.wash.gRfnXY());
  }

  onJade(): void {
    this.drawSoon();
  }

  chooseCharm(): void {
    if (!this.jade.isChecked) {
      AdLuck.Show();
      return;
    }
    const func = () => {
      if (this.isValid) this.jade.isChecked = false;
      this.drawSoon();
      AdLuck.Show();
    };
    MsgBox.Ask('当前已选择消耗仙玉必出紫色及以上品质属性，是否解除选择并放入其他洗炼道具？', func, { cross: true });
  }

  submit(): void {
    const { forge, selPart: Part } = this;
    if (!this.piece) MsgToast.Show('此部位未穿戴装备，不可洗炼');
    else if (!forge.wash.isWashOpen(Part)) MsgToast.Show('转生等级不足，此部位不能洗炼');
    else if (forge.wash.canRfnLvUp(Part)) EqDevN.I.CForgeUp(Part);
    else if (ensure(this.materials, (itemId) => showSources(itemId, '获取途径')) && ensure(this.jadeCost, sayLacking)) {
      const request = { Part, Locks: [...this.lkArr], Luck: forge.wash.luckLv, UseJade: this.jade.isChecked };
      const wash = () => EqDevN.I.CWash(request);
      const losesGoodOne = forge.wash.gRfnQ(Part)?.some(({ q }, at) => q >= ORANGE && !this.lkArr.includes(at + 1));
      if (losesGoodOne && !forge.wash.rfnCfm) RfnCfm.Show(wash);
      else wash();
    }
  }

  protected override admits(part: number): boolean {
    if (!this.forge.wash.isWashOpen(part)) MsgToast.Show(this.openingOf(part));
    else if (!this.forge.isWearPartEqp(part)) MsgToast.Show('需穿戴装备才可洗炼属性');
    else return true;
    return false;
  }

  protected override onSelected(): void {
    this.lkArr = [];
  }

  protected slotOf(part: number, piece: HeldItem | null): SlotLook {
    if (!this.forge.wash.isWashOpen(part)) return { lock: `${this.forge.wash.getRfP(part)}转1重开启` };
    if (!piece) return {};
    return { marks: this.forge.wash.gRfnQ(part)?.map(({ q }) => `i/m/eqpDev/img_equip_xl${q}`), isRed: this.mayWash };
  }

  protected drawPart(part: number, piece: HeldItem | null): number {
    const { forge } = this;
    const level = forge.wash.gRfnLv(part);
    const attrs = forge.wash.gRfnQ(part) ?? [];
    const needed = forge.wash.gRfnQu(part);
    if (level > (this.lastRfnLv[part] ?? level)) {
      this.lkArr = [];
      AiaCfg.I.showEffect(WASH_EFFECT, this.animNd);
      Views.BatXiL.Show({ LV: level, next: attrs });
    }
    this.lastRfnLv[part] = level;

    const isOpen = forge.wash.isWashOpen(part);
    this.level.string = `洗炼 ${level}阶`;
    this.hint.string = needed > 0 ? getQualityColorString(needed) : '';
    this.hint.node.color = getNamecolor(needed);
    if (!piece) this.hint.string = '需穿戴装备才可洗炼属性';
    this.hint.node.parent!.active = this.hint.string !== '';
    this.rowList.active = isOpen;
    this.closedLine.node.active = !isOpen;
    this.closedLine.string = this.openingOf(part);
    for (const slot of SLOTS) this.drawRow(slot, level, attrs[slot - 1]);
    SetGrey(this.rowList, !piece);
    this.drawPrices(forge.wash.canRfnLvUp(part));
    return forge.wash.gRfnFV(part);
  }

  private openingOf(part: number): string {
    return `角色达到${this.forge.wash.getRfP(part)}转1重开启洗炼`;
  }

  private drawRow(slot: number, level: number, attr: WashAttr | undefined): void {
    const row = this.rows[slot - 1];
    const vip = this.forge.wash.getRfA(slot);
    const isOpen = vip <= RoleM.I.d.VipLevel;
    const { N, L } = gtVpNl(vip);
    row.need('known').active = isOpen;
    row.need('vip', Label).string = isOpen ? '' : `${N}${L}开启第${slot}条属性`;

    const cap = attr ? this.forge.wash.gRfMV(level, attr.k) : 0;
    const isFull = attr !== undefined && attr.v >= cap;
    const name = Config.I.Cfg_EquipForge_Data[`${level}_${attr?.k}`]?.AttrName ?? '';
    row.need('known/attr', Label).string = attr ? `${name} +${attr.v}${isFull ? '(满)' : ''}` : '？？？';
    row.need('known/attr').color = getDarkNamecolor(attr?.q ?? 0);
    row.need('known/progress', ProgressBar).progress = attr && cap ? Math.min(1, attr.v / cap) : 0;
    row.need('known/cap', Label).string = attr && !isFull ? ` (满值：${cap})` : '';

    const isLocked = this.lkArr.includes(slot);
    row.need('known/lock').active = attr !== undefined && (isLocked || this.mayLockMore);
    row.need('known/lock/Label', Label).string = isLocked ? '已锁' : '未锁';
    setSprite(row.need('known/lock/icon', Sprite), isLocked ? 'i/com/b/img_suo2' : 'i/com/b/img_suo1');
  }

  private drawPrices(advances: boolean): void {
    const { forge } = this;
    const isFree = this.isFree && !advances;
    const charm = forge.wash.charm();
    const lock = String2Item(forge.wash.gLkXY(this.lkArr.length));
    this.washText.string = advances ? '进 阶' : '洗 炼';
    this.advanceTip.active = advances;
    this.charmButton.active = !advances || charm > 0;
    this.jadeOption.active = !advances && !charm;

    this.freeLine.node.active = isFree;
    this.freeLine.string = `今日免费次数：${forge.wash.freeWashes()}/${forge.wash.gFreeT()}`;
    this.cost.node.active = !isFree;
    this.cost.setData(ConstItem.XiLianShi, forge.wash.gRfnS());
    this.prices.need('locks').active = lock.num > 0 && !advances;
    if (lock.num > 0) setItemIcon(this.lockIcon, lock.id, true);
    PriceTag.Show(this.lockPrice, lock.id, lock.num);

    this.charmCell.fill(charm ? { IId: charm } : null, { ...BARE, needLink: false });
    this.charmButton.need('plus').active = !charm;
    if (charm) showPropFont(this.charmCount, held(charm), Number(!advances));
    else Object.assign(this.charmCount, { string: '洗炼符' }).node.color = getDarkNamecolor(0);
    const holdsCharm = held(ConstItem.XiLianFu1) + held(ConstItem.XiLianFu2) > 0;
    RedDot.add1(this.charmButton, null, !charm && holdsCharm && forge.wash.canPayWash());
    RedDot.add1(this.btnWash, null, this.mayWash);
  }

  private toggleLock(slot: number): void {
    if (this.lkArr.includes(slot)) this.lkArr = this.lkArr.filter((locked) => locked !== slot);
    else if (this.mayLockMore) this.lkArr.push(slot);
    this.drawSoon();
  }
}
