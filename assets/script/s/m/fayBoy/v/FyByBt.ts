import { Label, type Node } from '#engine';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap, showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { SetGrey } from '#m/uts/sprites';
import { BuyPrp } from '#s/com/item/BuyPrp';
import type { PrgPro } from '#s/com/PrgPro';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { CostRow } from '#s/com/v/CostRow';
import type { ItemNeed } from '#s/com/v/ItemNeed';
import type { PetPrp } from '#s/com/v/PetPrp';
import { held } from '#s/m/bag/BagM';
import { RedDot } from '#s/m/redDot/RedDot';
import { badgesOf } from '../badges';
import { type Condition, FayBoyM, type Gate } from '../FayBoyM';
import { FayBoyN } from '../FayBoyN';
import { FayBoyFn, Growth } from '../ids';

function isToldOff({ b, s }: Gate): boolean {
  if (b && s) MsgToast.Show(s);
  return b;
}

/** The lower part of the upgrade page: the attributes, and the block that activates, levels or stages the chosen one. */
export class FyByBt extends CmpBse {
  titleLb!: Label;
  pryNd!: AttrBlock;

  actNd!: Node;
  actCond!: Node;
  actItm!: ItemNeed;
  btnAct!: Node;

  levNd!: Node;
  lvLb!: Label;
  progNd!: PrgPro;
  exDNd: PetPrp[] = [];
  btnone!: Node;
  btnoneKey!: Node;
  pryNoLv!: Node;
  noFull!: Node;
  ndFull!: Node;

  gradeNd!: Node;
  stagesLb!: Label;
  propNd!: CostRow;
  btnGUp!: Node;
  noFullG!: Node;
  gdPryNd!: Node;
  ndFullG!: Node;

  private mode = Growth.level;
  private slot = 0;

  private get kid(): number {
    return FayBoyM.I.uPartnerId;
  }

  private get seleId(): number {
    return FayBoyM.I.gPLvIm(this.kid, this.slot);
  }

  override onLoad(): void {
    const changes = [EId.On_FayBoySel, EId.On_FayBoyUP, EId.On_GetPartner];
    this.addEach([...changes, EId.On_Marry_Porpose, EId.On_Marry_PorNotify], this.upUI);
    this.addE(EId.On_Bag_Item_Change, this.upExUI);
    this.addE(EId.On_RoleAttr_Change, () => this.actNd.active && this.upUI());
    for (const [slot, { node }] of this.exDNd.entries()) UIMgr.I.clk(node, () => this.clkSel(slot), this);
  }

  stData(mode: Growth): void {
    this.mode = mode;
    this.upUI();
  }

  onActivate(): void {
    const row = FayBoyM.I.gPartnerCfg(this.kid);
    const obstacle = FayBoyM.I.obstacle(this.kid);
    if (obstacle) MsgToast.Show(`条件:${obstacle.s}`);
    else if (row) FayBoyN.I.cUnlockNewPartner(row.Id, row.Type);
  }

  onUseOne(): void {
    this.feed(1, 1);
  }

  onUseAll(): void {
    this.feed(held(this.seleId), this.gAutoNum());
  }

  onStageUp(): void {
    const record = FayBoyM.I.owned(this.kid);
    if (record && !isToldOff(FayBoyM.I.isCanGd(this.kid)) && this.propNd.ensure())
      FayBoyN.I.starUp(record.T, record.Id);
  }

  private feed(times: number, offered: number): void {
    const record = FayBoyM.I.owned(this.kid);
    const cell = this.exDNd[this.slot];
    if (held(this.seleId) === 0) BuyPrp.I.buyPrp(this.seleId, offered);
    else if (record && !isToldOff(FayBoyM.I.isCanLv(this.kid)))
      FayBoyN.I.levelUp(record.T, record.Id, this.seleId, times, 0, () => cell.isValid && cell.playEf());
  }

  /** How many of the chosen item the next level takes. */
  private gAutoNum(): number {
    const model = FayBoyM.I;
    const lacking = (model.gPartnerL(this.kid, true)?.NeedTotalExp ?? 0) - (model.owned(this.kid)?.E ?? 0);
    return Math.max(1, Math.ceil(lacking / (model.gPfos(this.kid, this.slot) || 1)));
  }

  private upUI(): void {
    const model = FayBoyM.I;
    const id = this.kid;
    const row = model.gPartnerCfg(id);
    if (!row) return;
    const isOwned = Boolean(model.owned(id));
    const isStage = this.mode === Growth.stage;
    const attributes = (next: boolean) => (isStage ? model.gGdAttr(id, next) : model.gLevAttr(id, next));
    this.titleLb.string = isStage ? '进阶属性' : '升级属性';
    this.pryNd.show(attributes(false), attributes(true));
    this.actNd.active = !isOwned;
    this.levNd.active = isOwned && !isStage;
    this.gradeNd.active = isOwned && isStage;
    if (!isOwned) this.stNoActUI(row.UnlockItem);
    else if (isStage) this.stGradeUI();
    else this.stUpUI();
    const badges = badgesOf(row.Sex);
    RedDot.Add(badges.activate, this.btnAct);
    for (const button of [this.btnone, this.btnoneKey]) RedDot.Add(badges.level, button);
    RedDot.Add(badges.stage, this.btnGUp);
  }

  private stNoActUI(unlockItem: number): void {
    const conditions = FayBoyM.I.gActPtLimt(this.kid)?.desc ?? [];
    showEach(this.actCond, conditions, (cell, condition) => this.showCondition(cell, condition));
    this.actItm.setData(unlockItem, 1);
    SetGrey(this.btnAct, Boolean(FayBoyM.I.obstacle(this.kid)));
  }

  private stUpUI(): void {
    const model = FayBoyM.I;
    const id = this.kid;
    const now = model.gPartnerL(id);
    const next = model.gPartnerL(id, true);
    const gate = model.isCanLv(id);
    this.lvLb.string = `Lv${now?.Level ?? 0}`;
    this.lvLb.node.active = this.progNd.node.active = Boolean(next);
    if (next) this.progNd.setNewData(model.owned(id)?.E ?? 0, next.NeedTotalExp);
    this.showGate(this.pryNoLv, gate, FayBoyFn.stage);
    this.noFull.active = Boolean(next) && !gate.b;
    this.ndFull.active = !next;
    const items = this.exDNd.map((cell, slot) => {
      const itemId = model.gPLvIm(id, slot);
      cell.node.active = itemId > 0;
      if (itemId > 0) cell.stData(itemId);
      cell.stDesc(`经验*${model.gPfos(id, slot)}`);
      return itemId;
    });
    const firstHeld = items.findIndex((itemId) => held(itemId) > 0);
    this.clkSel(Math.max(0, firstHeld));
  }

  /** Whatever else comes into the bag, the player's choice stays while it lasts. */
  private upExUI(): void {
    const { slot, seleId } = this;
    this.upUI();
    if (held(seleId) > 0) this.clkSel(slot);
  }

  private stGradeUI(): void {
    const model = FayBoyM.I;
    const id = this.kid;
    const stage = model.owned(id)?.S ?? 0;
    const isTop = model.isGdMan(id);
    const cost = model.gGdPartnerD(id);
    this.stagesLb.string = `${stage}阶 → ${stage + 1}阶`;
    this.noFullG.active = !isTop;
    this.ndFullG.active = isTop;
    if (!isTop) this.propNd.setData(cost.id, cost.num);
    const gate = model.isCanGd(id);
    this.showGate(this.gdPryNd, gate, FayBoyFn.level);
    SetGrey(this.btnGUp, gate.b);
  }

  private clkSel(slot: number): void {
    this.slot = slot;
    for (const [at, cell] of this.exDNd.entries()) cell.stSel(at === slot);
  }

  private showGate(row: Node, { b, s }: Gate, lk: number): void {
    row.active = b;
    this.showCondition(row, { s: s ?? '', lk, bO: !b });
  }

  private showCondition(row: Node, { s, lk, bO }: Condition): void {
    const words = row.need('LabelDesc', Label);
    const go = row.need('LabelGo');
    words.string = s;
    words.node.color = bO ? this.color_g : this.color_r;
    go.active = !bO && lk > 0;
    setTap(go, () => Link.I.To(lk));
  }
}
