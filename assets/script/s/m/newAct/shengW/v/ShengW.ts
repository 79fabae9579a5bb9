import type { Label, Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { SetGrey } from '#m/uts/sprites';
import type { EquipInfoL } from '#s/com/equip/CEquipM';
import type { CostRow } from '#s/com/v/CostRow';
import { Resume } from '#s/com/v/Resume';
import type { SkItem } from '#s/com/v/SkItem';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { canPay } from '#s/m/bag/costs';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { SkillM } from '#s/m/skill/SkillM';
import { MARK_BADGES, MARK_SKILLS, RELIC_RULES, RelicTab } from '../ids';
import { ShengWM } from '../ShengWM';
import { ShengWN } from '../ShengWN';
import type { SWSlot } from './SWSlot';

const UNLOCKED = '#46FF69';
const LOCKED = '#FF4242';
const UNKNOWN = { isCanStrength: false, isAllMaxLv: false, isNoEquip: false, isNotUplv: false, isLackItem: false };

/** The holy marks, a tab for each: the relics that one wears, its skills and its awakening. */
export class ShengW extends WinBig {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<ShengW>({ prefabName: 'p/m/shengW/ShengW', selectedIndex: tab }, tab);
  }

  NodeAni!: Node;
  LabelLv!: Label;
  power!: ZhanLiNode;
  slots: SWSlot[] = [];
  skills: SkItem[] = [];
  skillTaps: Node[] = [];
  skillLines: Label[] = [];
  /** On skills that can be raised. */
  raises: Node[] = [];
  cost!: CostRow;
  BtnUp!: Node;
  BtnAwake!: Node;
  awakeWord!: Label;
  BtnOnekey!: Node;
  BtnBag!: Node;

  shengHData: EquipInfoL | undefined;
  strength_state = { ...UNKNOWN };

  private _nowidx = 0;
  private figure = '';

  get markId(): number {
    return this._nowidx + 1;
  }

  override init([tab = 0]: [tab?: number]): void {
    RedDot.Add(RId.ShengW_OnKeyWear_Btn, this.BtnOnekey);
    RedDot.Add(RId.ShengW_OnKeyUpLv_Btn, this.BtnUp);
    RedDot.Add(RId.ShengW_ShengHUpLv_Btn, this.BtnAwake);
    RedDot.Add(RId.ShengW_Bag_Btn, this.BtnBag);
    for (const [at, badge] of MARK_BADGES.entries()) RedDot.Add(badge, this.winframe.btns[at]);
    const changes = [EId.On_EquipInfo, EId.On_ShengHenLevelUp, EId.On_ShengWuSmelt, EId.On_ShengHSkillUp];
    this.addEach([...changes, EId.On_Bag_Item_Change], this.refresh);
    this.addE(EId.On_ShengWClose, this.onClose);
    for (const pos of MARK_SKILLS)
      UIMgr.I.clk(this.skillTaps[pos - 1], () => Views.SWSkil.Show(this.markId, pos), this);
    ShengWN.I.c_C2SGetAllShengHen();
    this.changeTab(tab);
  }

  override changeTab(tab = 0): void {
    super.changeTab(tab);
    this._nowidx = tab;
    this.shengHData = undefined;
    this.strength_state = { ...UNKNOWN };
    if (ShengWM.I.getData(this.markId)) this.refresh();
    else ShengWN.I.c_C2SShengHenData(this.markId);
  }

  onHelp(): void {
    Resume.ShowId(RELIC_RULES.marks);
  }

  onUp(): void {
    const { isAllMaxLv, isNoEquip, isLackItem, isCanStrength } = this.strength_state;
    if (isAllMaxLv && !isNoEquip) MsgToast.ShowWithColor('获得<color=#018200>高阶圣物</c>后突破强化上限');
    else if (isNoEquip) MsgToast.ShowWithColor('未穿戴圣物不可强化');
    else if (isLackItem) {
      MsgToast.ShowWithColor('强化消耗道具不足');
      showSources(this.cost.itemId);
    } else if (!isCanStrength) MsgToast.ShowWithColor('没有可强化的圣物');
    else ShengWN.I.c_ShengWOneKeyUp(this.markId);
  }

  onBag(): void {
    Views.SWMBag.Show(ShengWM.I.upShengWUpsRed() ? RelicTab.starUp : RelicTab.bag, this.markId);
  }

  onAwake(): void {
    const { shengHData } = this;
    if (!shengHData) return;
    if (shengHData.ShengHenLv === 0) ShengWN.I.c_ShengHUp(this.markId);
    else Views.SHAwak.Show(shengHData);
  }

  onResonance(): void {
    Views.SHGM.Show(this.shengHData?.ShengHenSuit ?? [], this.markId);
  }

  onWearAll(): void {
    ShengWN.I.c_OneKeyWearShengW(this.markId);
  }

  private refresh(): void {
    const { markId } = this;
    const model = ShengWM.I;
    const risen = model.getSLvChange(this.shengHData);
    this.shengHData = model.getData(markId);
    if (!this.shengHData) return;
    const canWear = this.drawSlots(this.shengHData);
    SetGrey(this.BtnUp, this.strength_state.isNoEquip);
    this.drawSkills(this.shengHData);
    this.power.show(model.gTFV(markId), () => Views.MrAddP.Show(model.gTAttr(markId), '为角色加成属性'));
    this.drawFigure(this.shengHData, canWear);
    RDM.I.ChgSta(RId.ShengW_OnKeyWear_Btn, canWear);
    RDM.I.ChgSta(RId.ShengW_OnKeyUpLv_Btn, this.strength_state.isCanStrength);
    RDM.I.ChgSta(RId.ShengW_Bag_Btn, model.rStarUpByShengH(markId));
    E.I.onE(EId.On_RedDot_State_Change);
    for (const part of risen) this.slots[part - 1]?.shine();
  }

  /** Answers whether one key would put something on. */
  private drawSlots({ equipMap }: EquipInfoL): boolean {
    const model = ShengWM.I;
    const { markId } = this;
    const costs = { open: [] as number[], capped: [] as number[], blocked: [] as number[], empty: 0 };
    let canWear = false;
    const parts = model.getEquipPosList();
    for (const part of parts) {
      const slot = equipMap[part];
      const relic = model.wornIn(markId, part);
      const strength = slot?.SL ?? 0;
      const level = relic?.cfg_Item.Level ?? 0;
      const isCapped = !!relic && strength >= model.getStrengthMaxLv(part, level);
      const canRise = !!relic && model.isStrength(part, strength, level);
      const offers = relic ? !!slot && model.isReplace(slot) : model.getShengWBagByPart(part).length > 0;
      const next = Math.min(strength + 1, model.getShengWMaxSLv());
      const [, count] = model.getStrengthNeed(part, relic ? next : 1);
      if (!relic) costs.empty = count;
      else (canRise ? costs.open : isCapped ? costs.capped : costs.blocked).push(count);
      canWear ||= offers;
      this.slots[part - 1]?.fill(markId, part, isCapped);
      model.upShengWFrameRed(markId, part, offers || canRise);
    }
    const [itemId] = model.getStrengthNeed(1, 1);
    const state = this.strength_state;
    state.isCanStrength = costs.open.length > 0;
    state.isNoEquip = costs.open.length + costs.capped.length + costs.blocked.length === 0;
    state.isAllMaxLv = costs.capped.length === parts.length;
    state.isNotUplv = costs.capped.length + costs.blocked.length > 0;
    const waiting = state.isAllMaxLv ? costs.capped : costs.blocked;
    const offered = state.isCanStrength ? costs.open : waiting;
    const needed = state.isNoEquip ? costs.empty : Math.min(...offered);
    const count = Number.isFinite(needed) ? needed : 0;
    state.isLackItem = !canPay({ id: itemId, num: count });
    this.cost.setData(itemId, count);
    return canWear;
  }

  private drawSkills({ ShengHenSkill, ShengHenLv }: EquipInfoL): void {
    const model = ShengWM.I;
    for (const pos of MARK_SKILLS) {
      const level = ShengHenSkill[pos - 1] ?? 0;
      const info = model.getSkillInfo(this.markId, pos, level);
      const skill = SkillM.I.describe(info?.SkillId ?? 0, Math.max(level, 1));
      const canActivate = model.isSkillCanActivate(this.markId, pos, level);
      const isUnlocked = ShengHenLv >= (info?.Unlock ?? 0);
      const cell = this.skills[pos - 1];
      const line = this.skillLines[pos - 1];
      cell.fill({ ...skill, Level: 0, Active: level > 0 || canActivate });
      line.string = level > 0 ? `lv.${level}` : isUnlocked ? '可激活' : `${info?.Unlock}级解锁`;
      line.node.color = level > 0 ? '#ffffff' : isUnlocked ? UNLOCKED : LOCKED;
      const canRise = model.isSkillCanLvUp(this.markId, pos, level);
      this.raises[pos - 1].active = canRise;
      RedDot.add1(cell.node, null, canActivate || canRise);
    }
  }

  private drawFigure({ ShengHenLv }: EquipInfoL, canWear: boolean): void {
    const model = ShengWM.I;
    const { markId } = this;
    const path = `e/shengW/${model.gInfo(markId)?.PicPath}`;
    // The sheet may arrive later.
    const shade = () => SetGrey(this.NodeAni, !model.isActiveShengH(this.markId));
    if (path !== this.figure) {
      this.figure = path;
      this.NodeAni.clearChildren();
      AiaCfg.I.showEffect(path, this.NodeAni, 'loop', shade);
    }
    const isActive = model.isActiveShengH(markId);
    shade();
    this.LabelLv.string = `lv.${ShengHenLv}`;
    this.awakeWord.string = isActive ? '觉醒' : '激活';
    this.BtnOnekey.active = isActive && canWear;
    RDM.I.ChgSta(RId.ShengW_ShengHUpLv_Btn, isActive ? model.isCanLv(markId, ShengHenLv) : true);
  }
}
