import { Label, type Node, type Toggle } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { type ItemCount, String2Item } from '#m/uts/itemTexts';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { BuyPrp } from '#s/com/item/BuyPrp';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { ItemNeed } from '#s/com/v/ItemNeed';
import { BagM, ConstItem, type HeldItem } from '#s/m/bag/BagM';
import { canPay, ensure, lackOf } from '#s/m/bag/costs';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { runesBadge } from '../../badges';
import { EqDevN } from '../../EqDevN';
import { PartPage, type SlotLook, showMarks } from '../PartPage';
import { chanceOf, moonsOf, targetsOf } from './tiers';

const PAUSE_MS = 500;
const CHARM: ItemCount = { id: ConstItem.LianQiLucky, num: 1 };

/** Refining: attempts at a part's next tier, one by one or in a run up to a target. */
export class EqpSteel extends PartPage {
  moons!: Node;
  oldTier!: Label;
  nextSection!: Node;
  nextTier!: Label;
  chance!: Label;
  attrs!: AttrBlock;
  materials!: Node;
  warning!: Label;
  cost!: CostRow;
  aid!: ItemNeed;
  noAid!: Node;
  luckBox!: Toggle;
  runeBox!: Toggle;
  targetText!: Label;
  targetList!: Node;
  autoText!: Label;
  btnRunes!: Node;

  /** The tier at which the automatic run stops, once chosen or begun. */
  sltValue = 0;
  isAutoing = false;
  private pause: TimerHandle | null = null;

  private get tier(): number {
    return this.forge.refine.gSteelLv(this.selPart);
  }

  /** 0 without a worn piece. */
  private get cap(): number {
    return this.piece ? this.forge.refine.gMaxSt(this.piece.cfg_Item.Reborn) : 0;
  }

  private get nextRow() {
    return this.tier < this.cap ? Config.I.Cfg_Equip_Steel_Data[this.tier + 1] : undefined;
  }

  private get rune(): ItemCount {
    return String2Item(this.nextRow?.GoldItem);
  }

  /** Where the run ends that is under way, or that the button would begin; 0 for nowhere. */
  private get target(): number {
    return this.isAutoing || this.sltValue > this.tier ? this.sltValue : (targetsOf(this.tier, this.cap)[0] ?? 0);
  }

  /** What goes in beside the essence. */
  private get chosenAid(): ItemCount | null {
    return this.runeBox.isChecked ? this.rune : this.luckBox.isChecked ? CHARM : null;
  }

  protected override begin(): void {
    this.addE(EId.On_EqpSteelSuccess, (part) => this.onAttempt(part, true));
    this.addE(EId.On_EqpSteelFail, (part) => this.onAttempt(part, false));
    for (const [at, entry] of this.targetList.children.entries()) UIMgr.I.clk(entry, () => this.chooseTarget(at), this);
    RDM.I.remMap(RId.Equip_LQ_Tab);
    E.I.onE(EId.On_RedDot_State_Change);
    RedDot.Add(runesBadge(), this.btnRunes);
  }

  /** A run does not go on spending behind another tab. */
  override onDisable(): void {
    this.stopRun();
  }

  refine(): void {
    this.stopRun();
    if (this.isBelowCap() && this.hasMaterials(true)) this.attempt();
  }

  toggleRun(): void {
    if (this.isAutoing) this.stopRun();
    else if (!this.isBelowCap()) return;
    else if (!this.target) MsgToast.Show('请选择目标等级');
    else if (this.hasMaterials(true)) {
      this.sltValue = this.target;
      this.isAutoing = true;
      this.drawSoon();
      this.attempt();
    }
  }

  toggleTargets(): void {
    const targets = targetsOf(this.tier, this.cap);
    this.targetList.active = targets.length > 0 && !this.targetList.active;
    this.targetList.children.forEach((entry, at) => {
      entry.active = at < targets.length;
      if (entry.active) entry.need('Label', Label).string = `目标${targets[at]}层`;
    });
  }

  onLuck({ isChecked }: Toggle): void {
    this.drawSoon();
    if (!isChecked) return;
    if (canPay(CHARM)) {
      this.runeBox.isChecked = false;
      return;
    }
    this.luckBox.isChecked = false;
    const func = () => (Game.I.paymentsAreOff ? MsgToast.Show('ios端不支持支付') : Views.ShopP.Show());
    MsgBox.Ask('<color=#8D4A2C>幸运符可以提高成功几率，是否前往购买？</c>', func);
  }

  onRune({ isChecked }: Toggle): void {
    this.drawSoon();
    if (!isChecked) return;
    if (ensure(this.rune, showSources)) this.luckBox.isChecked = false;
    else this.runeBox.isChecked = false;
  }

  showSuit(): void {
    const [tier, { Level }] = BagM.I.starSuit();
    if (tier > 0) Views.SteelTips.Show();
    else MsgToast.Show(`全身10件装备全部达到${Level}层时激活`);
  }

  showRunes(): void {
    Views.GodRne.Show();
  }

  protected override onSelected(): void {
    this.stopRun();
    this.sltValue = 0;
    this.targetList.active = false;
    this.runeBox.isChecked = false;
  }

  protected slotOf(part: number, piece: HeldItem | null): SlotLook {
    return piece ? { caption: `${this.forge.refine.gSteelLv(part)}层` } : {};
  }

  protected drawPart(_part: number, piece: HeldItem | null): number {
    const { tier, cap, nextRow, chosenAid, forge } = this;
    this.targetText.string = piece ? `目标${this.target || cap}层` : '';
    this.autoText.string = this.isAutoing ? '取消自动' : '自动炼器';
    showMarks(this.moons, moonsOf(tier, piece ? Config.I.getMaxSteelById(piece.cfg_Item.Id) : 1));
    this.oldTier.string = `${tier}层`;
    this.attrs.node.active = piece !== null;
    if (piece) this.attrs.show(forge.refine.steelAttr(piece, tier), nextRow && forge.refine.steelAttr(piece, tier + 1));

    this.nextSection.active = this.materials.active = this.cost.node.active = Boolean(nextRow);
    this.warning.node.active = !nextRow;
    this.warning.string = piece ? '炼器层级已达到上限' : '要先穿戴装备才可以炼器';
    if (nextRow) {
      this.nextTier.string = `${tier + 1}层`;
      this.chance.string = chanceOf(nextRow.Rate, this.luckBox.isChecked, this.runeBox.isChecked);
      this.cost.setData(ConstItem.LianQiJingHua, String2Item(nextRow.Item).num);
      this.aid.node.active = chosenAid !== null;
      this.noAid.active = chosenAid === null;
      if (chosenAid) this.aid.setData(chosenAid.id, chosenAid.num);
    }
    return piece ? BagM.I.gStarFV(piece) : 0;
  }

  private chooseTarget(at: number): void {
    this.sltValue = targetsOf(this.tier, this.cap)[at] ?? this.sltValue;
    this.targetList.active = false;
    this.drawSoon();
  }

  private isBelowCap(): boolean {
    if (!this.nextRow) MsgToast.Show(this.cap === 0 ? '要先穿戴装备才可以炼器' : '炼器层级已达到上限');
    return Boolean(this.nextRow);
  }

  private hasMaterials(prompts: boolean): boolean {
    const { chosenAid, cost } = this;
    if (prompts) return (!chosenAid || ensure(chosenAid, showSources)) && cost.ensure();
    const lack = lackOf({ id: ConstItem.LianQiJingHua, num: String2Item(this.nextRow?.Item).num });
    return (!chosenAid || canPay(chosenAid)) && (!lack || (cost.autoBuy && BuyPrp.I.canBuy1(lack.id, lack.num)));
  }

  private attempt(): void {
    const { selPart: Part, luckBox, runeBox, cost } = this;
    const request = { Part, UseLuck: luckBox.isChecked, UseGold: runeBox.isChecked, AutoBuy: cost.autoBuy };
    EqDevN.I.CSteel(request, () => this.stopRun());
  }

  private onAttempt(part: number, succeeded: boolean): void {
    MsgToast.Show(succeeded ? '炼器成功' : '炼器失败');
    if (succeeded && part === this.selPart) this.celebrate();
    if (!this.isAutoing) return;
    if (this.tier >= this.sltValue || !this.hasMaterials(false)) this.stopRun();
    else this.pause = this.after(PAUSE_MS, () => this.attempt());
  }

  private stopRun(): void {
    this.isAutoing = false;
    this.cancel(this.pause);
    this.drawSoon();
  }
}
