import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { LAST_PLAIN_VIP, WHOLE } from '#m/uts/numbers';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import type { SwordZhen } from '#types/proto';
import { EXP_PER_USE, ZhenCondition } from './ids';
import { SwordIndex } from './SwordIndex';
import { costsIn } from './soulCosts';

/** The role's sword formations. A grade's last star waits for the breakthrough. */
export class Formations {
  jz_data: SwordZhen[] = [];

  /** After these events one may be unlocked or rise. */
  readonly changes: readonly string[] = [
    EId.On_SwrdJZ_UpdateJZ,
    EId.On_Bag_Item_Change,
    EId.On_Role_LevelUp,
    EId.On_Role_CurrStage_Change,
    RoleM.I.getAttrEId('VipLevel'),
  ];

  store(record: SwordZhen): void {
    this.jz_data = [...this.jz_data.filter(({ Id }) => Id !== record.Id), record];
  }

  recordOf(id: number): SwordZhen | undefined {
    return this.jz_data.find(({ Id }) => Id === id);
  }

  getJZActiveById(id: number): boolean {
    return Boolean(this.recordOf(id));
  }

  getJZGradeById(id: number): number {
    return this.recordOf(id)?.Grade ?? 0;
  }

  getJZStarById(id: number): number {
    return this.recordOf(id)?.Star ?? 0;
  }

  getJZExpById(id: number): number {
    return this.recordOf(id)?.Exp ?? 0;
  }

  /** A locked formation shows its first level. */
  getJZGradeLevelById(id: number): string {
    const { Grade = 1, Star = 1 } = this.recordOf(id) ?? {};
    return SwordIndex.I.keyOf(id, Grade, Star);
  }

  getJZNextGradeLevelById(id: number, limit = SwordIndex.I.getMaxStarById(id)): string | undefined {
    const record = this.recordOf(id);
    if (!record) return undefined;
    if (record.Star < limit) return SwordIndex.I.keyOf(id, record.Grade, record.Star + 1);
    return record.Grade < SwordIndex.I.getMaxGradeById(id) ? SwordIndex.I.keyOf(id, record.Grade + 1, 1) : undefined;
  }

  isMaxStarJZ(id: number): boolean {
    return this.getJZActiveById(id) && !this.getJZNextGradeLevelById(id);
  }

  isNeedUpGrade(id: number): boolean {
    return this.getJZStarById(id) >= SwordIndex.I.getMaxStarById(id) && !this.isMaxStarJZ(id);
  }

  getJZAttr(key: string): Attribute {
    return AttrModel.GetAttribute(SwordIndex.I.levelAt(key)?.AttrId ?? 0);
  }

  getJZSkillAttr(key: string): Attribute {
    const factor = SwordIndex.I.levelAt(key)?.AttrId2;
    return factor ? this.getJZAttr(key).mul_ls((factor - WHOLE) / WHOLE) : new Attribute();
  }

  getJZAttrAddSkillAttr(key: string): Attribute {
    return this.getJZAttr(key).add(this.getJZSkillAttr(key));
  }

  /** What unlocks it: words, or a cost. */
  conditionOf(id: number): { isMet: boolean; text: string; cost: string } {
    const {
      ConditionFunc,
      Param1: least = 0,
      Param2 = 0,
    } = Config.I.Cfg_LimitCondition_Data[SwordIndex.I.rowOf(id)?.ActCond ?? 0] ?? {};
    const worded = (reached: number, text: string) => ({ isMet: reached >= least, text, cost: '' });
    const vip = least > LAST_PLAIN_VIP ? `SVIP等级达到${least - LAST_PLAIN_VIP}级解锁` : `VIP等级达到${least}级解锁`;
    if (ConditionFunc === ZhenCondition.level) return worded(RoleM.I.getLevel(), `角色等级达到${least}级解锁`);
    if (ConditionFunc === ZhenCondition.stage) return worded(RoleM.I.d.CurrStage, `通关关卡达到${least}关解锁`);
    if (ConditionFunc === ZhenCondition.vip) return worded(RoleM.I.d.VipLevel, vip);
    if (ConditionFunc !== ZhenCondition.item) return { isMet: false, text: '', cost: '' };
    return { isMet: canPay({ id: least, num: Param2 }), text: '', cost: `${least}:${Param2}` };
  }

  isCanActiveJZ(id: number): boolean {
    return !this.getJZActiveById(id) && this.conditionOf(id).isMet;
  }

  /** Of the breakthrough, or of one use. */
  costOf(id: number): string {
    if (!this.isNeedUpGrade(id)) return SwordIndex.I.getJZStarCost(this.getJZGradeLevelById(id));
    return Config.I.Cfg_SwordZhenGrade_Data[`${id}_${this.getJZGradeById(id)}`]?.Cost ?? '';
  }

  usesToFill(id: number): number {
    const full = SwordIndex.I.levelAt(this.getJZGradeLevelById(id))?.Exp ?? 0;
    return this.isNeedUpGrade(id) ? 1 : Math.ceil((full - this.getJZExpById(id)) / EXP_PER_USE);
  }

  usesPaid(id: number): number {
    const paid = costsIn(this.costOf(id)).map((cost) => Math.floor(held(cost.id) / cost.num));
    return Math.min(this.usesToFill(id), ...paid);
  }

  isShowRed(id: number): boolean {
    if (!this.getJZActiveById(id)) return this.isCanActiveJZ(id);
    return !this.isMaxStarJZ(id) && this.usesPaid(id) === this.usesToFill(id);
  }
}
