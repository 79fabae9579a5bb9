import { type Label, type Node, Sprite } from '#engine';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { setState } from '#m/uts/sprites';
import { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { BagM } from '#s/m/bag/BagM';
import { DrugFn } from '#s/m/drug/ids';
import { FuncType } from '#s/m/grade/FuncType';
import type { GA } from '#s/m/guide/events';
import { GuideM } from '#s/m/guide/GuideM';
import { MarryM } from '#s/m/marry/MarryM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { SkillFn } from '#s/m/skill/ids';
import { SkinFn } from '#s/m/skin/ids';
import { flash } from '#s/uts/flash';
import { loopOn } from '#s/uts/loopingSheet';
import { EquipN } from '../../EquipN';
import { offerAnchors, pointAt, pointBack } from '../../guiding';
import { EQUIPMENT_PARTS, RoleFn, RoleTab } from '../../ids';
import { levelText } from '../../levelText';
import { showFigure } from '../../showFigure';
import { TitleFn } from '../../title/ids';
import { RoleUI } from './RoleUI';
import { FEATURES, TREASURES } from './roleEntries';

const ENTRIES = [...FEATURES, ...TREASURES];
const GUIDE_AFTER_MS = 200;
const SKILL_GUIDES: number[] = [RoleFn.skills, SkillFn.magic, SkillFn.talents, SkillFn.body];
/** The button that a guide leads to, by its function. */
const GUIDED_ENTRIES: Record<number, string> = {
  [DrugFn.pills]: 'Bt_DYao',
  [TitleFn.titles]: 'bYR',
  [SkinFn.fashion]: 'bYR',
};

/** The equipment tab: the role among its ten pieces, its treasures, and the ways to what else it wears. */
export class TabEqp extends CmpBse {
  img_role!: Node;
  aura!: Node;
  roleName!: Label;
  level!: Label;
  nEquipA: Node[] = [];
  nZhanli!: ZhanLiNode;
  /** Health, attack and defence. */
  figures: Label[] = [];
  /** The buttons of `FEATURES`, then those of `TREASURES`. */
  entries: Node[] = [];
  bEquip!: Node;

  /** The instance in each slot when it was last drawn. */
  private readonly lastEquipMap = new Map<number, string | undefined>();

  override start(): void {
    for (const [index, { open, badge }] of ENTRIES.entries()) {
      UIMgr.I.clk(this.entries[index], () => open(), this);
      if (badge) RedDot.Add(badge, this.entries[index], { x: 32, y: 42 });
    }
    for (const [index, slot] of this.nEquipA.entries())
      RedDot.Add(RId.Role_Equip + EQUIPMENT_PARTS[index], slot, { x: 40, y: 40 });
    this.addEach([EId.On_UserGradeUp, EId.On_Bag_Item_Change, EId.On_RoleAttr_Change, EId.On_Role_LevelUp], this.UptUI);
    this.addE(EId.On_Avatar_Update, () => this.enabledInHierarchy && this.uptAva());
    loopOn(this.aura, 'e/role/aura');
    this.UptUI();
    this.after(GUIDE_AFTER_MS, () => offerAnchors(this.Do(0), this.Do(1)));
  }

  override onEnable(): void {
    this.uptAva();
  }

  override onDisable(): void {
    this.img_role.clearChildren();
  }

  override onDestroy(): void {
    GuideM.I.GuideDestroy([RoleFn.equipment, ...SKILL_GUIDES, ...Object.keys(GUIDED_ENTRIES).map(Number)]);
  }

  UptUI(): void {
    const { d } = RoleM.I;
    this.roleName.string = RoleM.I.getAreaNick2();
    this.level.string = levelText(RoleM.I);
    this.nZhanli.show(d.FightValue, () => this.showSheet());
    for (const [index, value] of [d.Hp, d.Atk, d.Def].entries()) this.figures[index].string = ConvertNum(value);
    for (const [index, slot] of this.nEquipA.entries()) this.drawSlot(slot, EQUIPMENT_PARTS[index]);
    this.bEquip.active = BagM.I.hasBetterGear();
    this.drawEntries();
  }

  uptAva(): void {
    showFigure(this.img_role, AiaMgr.I.getMeRoleNode());
  }

  Do(step = 0): GA[] {
    const guided = GuideM.I.funcId;
    const frame = RoleUI.I?.winframe;
    const entry = ENTRIES.findIndex(({ name }) => name === GUIDED_ENTRIES[guided]);
    if (entry >= 0) return [step ? pointBack(frame) : pointAt(this.entries[entry], ENTRIES[entry].text, { shape: 0 })];
    if (step) return [];
    if (SKILL_GUIDES.includes(guided)) return [pointAt(frame?.btns[RoleTab.skills], '技能')];
    if (guided !== RoleFn.equipment || !this.bEquip.active) return [];
    return [pointAt(this.bEquip, '一键换装', { ren: 1 }), pointBack(frame, { NCom: true })];
  }

  wearBest(): void {
    EquipN.I.Send_C2SWearEquip();
  }

  showSheet(): void {
    Views.RoleSe.Show(RoleM.I.d, RoleM.I);
  }

  showCard(): void {
    Views.PrsInf.Show();
  }

  private drawSlot(slot: Node, part: number): void {
    const item = BagM.I.getItemDataByEquiped(FuncType.RoleEquip, part)?.itemData;
    const isNew = item && this.lastEquipMap.has(part) && this.lastEquipMap.get(part) !== item.Id;
    this.lastEquipMap.set(part, item?.Id);
    slot.need('empty').active = !item;
    slot.need('cell').active = Boolean(item);
    if (item) BgItem.of(slot.need('cell'))?.fill(item, { needName: false, needNum: false });
    if (isNew) flash(slot.need('flash'), 'e/com/ui_8006');
  }

  private drawEntries(): void {
    for (const [index, { opensWith, isOwned }] of ENTRIES.entries()) {
      const button = this.entries[index];
      const isLocked = opensWith !== undefined && !OpenLmtM.CalcLimit(opensWith, false);
      button.need('lock').active = isLocked;
      setState(button.need('icon', Sprite), isLocked);
      if (!isOwned) continue;
      button.need('BtnAdd').active = !isLocked && !isOwned();
      button.need('shine').active = isOwned();
      if (isOwned()) loopOn(button.need('shine'), 'e/role/treasure');
    }
    const steps = MarryM.I.getRingGearInfo();
    const { RingGear } = RoleM.I.d;
    const ring = steps.at(RingGear - 1);
    const icon = this.entries[ENTRIES.findIndex(({ name }) => name === 'bRing')].need('icon', Sprite);
    if (!ring) return;
    setItemIcon(icon, ring.ItemId);
    setState(icon, RingGear === 0);
  }
}
