import type { Label, Node, RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { ACTIVE_SKILL, CfgModM, type SkillRecord } from './CfgModM';
import { CFG_TAB, CusCfg } from './CusCfg';

/** One level of one skill in the configuration browser. */
export class CfgSKItm extends CmpBse {
  lbl_SkilId!: Label;
  lal_Name!: Label;
  lal_Level!: Label;
  lbl_Type!: Label;
  lbl_Desc!: RichText;
  btn_Node!: Node;
  curData: SkillRecord | null = null;

  setData(record?: SkillRecord): void {
    if (!record) return;
    this.curData = record;
    const { Cfg_Skill: skill, Cfg_SkillData: level } = record;
    this.lbl_SkilId.string = skill.SkillId;
    this.lal_Name.string = skill.SkillName;
    this.lal_Level.string = level.SkillLevel;
    this.lbl_Type.string = level.Effect_Type === ACTIVE_SKILL ? '主动技能' : '被动技能';
    this.lbl_Desc.string = CfgModM.I.skDeP(level, skill.SkillDesc, level.SkillLevel);
  }

  showBuffs(): void {
    const level = this.curData?.Cfg_SkillData;
    if (!level) return;
    if (level.Effect_Type === ACTIVE_SKILL) MsgToast.Show('开发中...');
    else if (!level.Param1) MsgToast.Show('没有搜索到BUFF数据');
    else CusCfg.I?.jumpTab(CFG_TAB.buffs, level.Param1.split('|'));
  }
}
