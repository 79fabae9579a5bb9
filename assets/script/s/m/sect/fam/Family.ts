import { Config, rowsOf } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import { Now } from '#m/uts/serverClock';
import { DAY } from '#m/uts/timeUnits';
import { AttrModel } from '#s/com/attr/AttrModel';
import type * as Msg from '#types/proto';
import { FamilyPos } from '../ids';
import { levelPrizes } from '../levelPrizes';
import { linesOf } from '../texts';

export enum GradeKind {
  bonus = 1,
  halo,
}

export interface FamilyGrade {
  curLev: number;
  /** The first unlock level, while even that lies ahead. */
  locklev: number;
  /** The family level of the next grade; 0 at the last. */
  nexlev: number;
  Id: number;
  type: GradeKind;
}

export type FamilyAction = 'handOver' | 'makeDeputy' | 'makeMember' | 'expel' | 'impeach' | 'leave';

const IMPEACH_AFTER_DAYS = 3;

function gradeAt(unlockLevel: string, level: number) {
  const levels = numbersOf(unlockLevel);
  const curLev = levels.findLastIndex((each) => each <= level) + 1;
  return { curLev, locklev: curLev ? 0 : (levels[0] ?? 0), nexlev: levels[curLev] ?? 0 };
}

/** The own family, and what the levels of any give. */
export class Family {
  _s2cFamInfo: Msg.S2CFamilyInfo | null = null;
  famList: Msg.S2CFamilyList | null = null;
  _GetLevelPrize: number[] = [];
  _FamDonTimes: Msg.FamilyDonateTimes[] = [];
  FamApySel = 0;
  famApplies: Msg.FamilyApplication[] = [];

  getFamInfo() {
    return this._s2cFamInfo;
  }

  getFamListInfo() {
    return this.famList;
  }

  clecrFamListInfo(): void {
    this.famList = null;
  }

  get createFamCfg() {
    return Config.I.Cfg_Config_Family_Data;
  }

  getFamZH() {
    return Config.I.Cfg_Family_Symbol_Data;
  }

  getFamGiveInfo() {
    return rowsOf(Config.I.Cfg_Family_Donate_Data);
  }

  donationsLeft(itemId: number): number {
    return this._FamDonTimes.find(({ ItemId }) => ItemId === itemId)?.RemainTimes ?? 0;
  }

  getFamLevPSort() {
    return levelPrizes(Config.I.getFamLevelInfo(), this._s2cFamInfo?.Level ?? 0, this._GetLevelPrize);
  }

  getFamBuff(level: number): FamilyGrade[] {
    return rowsOf(Config.I.Cfg_Family_Buff_Data).map(({ UnlockLevel, IncreaseId }) => ({
      ...gradeAt(UnlockLevel, level),
      Id: IncreaseId,
      type: GradeKind.bonus,
    }));
  }

  getFamHaloList(level: number): FamilyGrade[] {
    return rowsOf(Config.I.Cfg_Family_Halo_Data).map(({ UnlockLevel, SkillId }) => ({
      ...gradeAt(UnlockLevel, level),
      Id: SkillId,
      type: GradeKind.halo,
    }));
  }

  getHaloDesc(skillId: number, grade: number) {
    const halo_skill = Config.I.Cfg_Skill_Data[skillId];
    const step = Config.I.Cfg_SkillData2_Data[`${skillId}_${grade}`];
    const skill_Desc =
      halo_skill && step ? halo_skill.SkillDesc.replace('{0}', '').replace('{1}', step.Cparam || '0') : '';
    return { halo_skill, Quality: Config.I.Cfg_Family_Halo_Data[skillId]?.Quality ?? 0, skill_Desc };
  }

  getHoleInfo(skillId: number, level: number) {
    const { SkillName = '', UnlockLevel = '' } = Config.I.Cfg_Family_Halo_Data[skillId] ?? {};
    return { s_name: SkillName, s_Desc: this.getHaloDesc(skillId, gradeAt(UnlockLevel, level).curLev).skill_Desc };
  }

  getIncreaseInfo(increaseId: number, grade: number) {
    const buff_Cfg = rowsOf(Config.I.Cfg_Family_Buff_Data).find(({ IncreaseId }) => IncreaseId === increaseId);
    return { buff_Cfg, buff_Desc: linesOf(AttrModel.GetIncreaseDesc(increaseId, grade)) };
  }

  getPglInfo(level: number) {
    const [now, next] = [level, level + 1].map((each) => Config.I.Cfg_Family_Level_Data[each]);
    return {
      cur_AttrInfo: AttrModel.GetAttribute(now?.AttrId ?? 0),
      nex_AttrInfo: next ? AttrModel.GetAttribute(next.AttrId) : null,
    };
  }
}

export const daysOffline = ({ OfflineTime }: Pick<Msg.FamilyMember, 'OfflineTime'>) =>
  OfflineTime ? (Now() - OfflineTime) / DAY : 0;

/** What the player is offered for a member, besides the card. The server decides whether it succeeds. */
export function actionsOn(own: Msg.FamilyMember, other: Msg.FamilyMember): FamilyAction[] {
  if (own.Id === other.Id) return own.Pos === FamilyPos.head ? [] : ['leave'];
  if (own.Pos === FamilyPos.head) {
    return ['handOver', other.Pos === FamilyPos.deputy ? 'makeMember' : 'makeDeputy', 'expel'];
  }
  if (other.Pos === FamilyPos.head) return daysOffline(other) >= IMPEACH_AFTER_DAYS && !own.Accuse ? ['impeach'] : [];
  return own.Pos > other.Pos ? ['expel'] : [];
}
