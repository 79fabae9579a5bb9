/** What the skill window shows and sends, for a line and for a spirit companion. */
import { Config, rowsOf } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import type { Attribute } from '#s/com/attr/Attribute';
import { GetColorStr } from '#s/com/attr/attrTexts';
import { canPay, ensure } from '#s/m/bag/costs';
import { GhostM } from '#s/m/role/ghost/GhostM';
import { RoleN } from '#s/m/role/RoleN';
import { SkillM } from '#s/m/skill/SkillM';
import { GradeUpType } from '../../FuncType';
import { GradeM } from '../../GradeM';
import { canRaiseSkill } from '../../lineState';
import type { CompanionRecord, SkillData } from '../../records';
import { ZVSkillN } from '../../ZVSkillN';
import type { DeSkIt } from '../cells/DeSkIt';

type Block = [title: string, text: string];

export interface SkillDetail {
  name: string;
  description?: string;
  first: Block;
  /** None at the top level. */
  second?: Block;
  /** The text of the activation button, while the skill is not learnt. */
  activation?: string;
  showsCost: boolean;
  isRed: boolean;
  /** Stands in place of the buttons. */
  notice?: string;
}

export interface SkillPage {
  skills(): SkillData[];
  drawCell(cell: DeSkIt, skill: SkillData): void;
  detail(skill: SkillData): SkillDetail;
  /** Activates it, or raises it by a level. */
  raise(skill: SkillData): void;
}

const effect = (attr: Attribute | null) => GetColorStr(attr, 1, '  ', '#8D4A2C', '#12a710');
const costOf = ({ nItem, nNum }: SkillData) => ({ id: nItem, num: nNum });
const ACTIVATE = '激  活';

function learnt({ attr, nAttr, lv, maxLv }: SkillData): Pick<SkillDetail, 'first' | 'second' | 'showsCost'> {
  return {
    first: ['当前效果', effect(attr)],
    second: lv < maxLv ? ['下级效果', effect(nAttr)] : undefined,
    showsCost: lv < maxLv,
  };
}

export function linePage(type: number): SkillPage {
  const model = GradeM.T(type);
  const level = () => model.getUserGrade()?.L ?? 0;
  return {
    skills: () => model.gSkilInf(),
    drawCell: (cell, skill) => cell.stData(skill, { level: level() }),
    detail(skill) {
      const common = { name: `${skill.name}  Lv.${skill.lv}`, isRed: canRaiseSkill(skill, level()) };
      if (skill.lv > 0) return { ...common, ...learnt(skill) };
      return {
        ...common,
        first: ['下级效果', effect(skill.nAttr)],
        second: ['激活条件', `<color=#F91802>${model.getGradeTypeName()}达到${skill.openLv}阶</c>`],
        activation: ACTIVATE,
        showsCost: false,
      };
    },
    raise(skill) {
      if (skill.lv === 0 && level() < skill.openLv) MsgToast.Show(`达到${skill.openLv}阶可激活`);
      else if (skill.lv === 0 || ensure(costOf(skill))) RoleN.I.CGradeUp(type, GradeUpType.Skill, skill.part);
    },
  };
}

export interface CompanionMode {
  isWep: boolean;
  /** A worn skin's skill takes the place of the companion's, or of the weapon's. */
  forceUpSkin1: boolean;
  forceUpSkin2: boolean;
}

/** A skin's skill has the id of the one it replaces plus `offset`, which is at least `from`. */
const OWN = { offset: 20, from: 171, notice: '幻化后皮肤技能将顶替Zorvan技能生效' };
const WEAPON = { offset: 5, from: 9806, notice: '幻化后皮肤技能将顶替灵武技能生效' };
const WEAPON_FIRST = '需灵武等级达到1阶';
const OWN_SKILL = 1;

export function companionPage(
  opened: CompanionRecord,
  { isWep, forceUpSkin1, forceUpSkin2 }: CompanionMode,
): SkillPage {
  const record = () => GhostM.I.currZVNData(opened.Zorvan.ObjId - 1);
  const replaced = (forceUpSkin1 && OWN) || (forceUpSkin2 && WEAPON) || undefined;
  const rowOf = ({ skillID }: SkillData) =>
    rowsOf(Config.I.Cfg_Zorvan_Skill_Data).find(
      ({ ObjId, SkillId, IsSelf }) =>
        ObjId === record().Zorvan.ObjId &&
        [0, (IsSelf === OWN_SKILL ? OWN : WEAPON).offset].includes(skillID - SkillId),
    );
  const isUnlocked = ({ part }: SkillData) =>
    Boolean((isWep ? record().LWSkill?.[0] : record().Skills[part - 1])?.Unlock);
  const isRed = (skill: SkillData) => {
    const needed = rowOf(skill)?.Unlock ?? 0;
    return (
      skill.lv < skill.maxLv &&
      canPay(costOf(skill)) &&
      record().Zorvan.Level >= needed &&
      (needed > 0 || isUnlocked(skill))
    );
  };

  function locked(skill: SkillData): Pick<SkillDetail, 'first' | 'second' | 'showsCost' | 'activation'> {
    const needed = rowOf(skill)?.Unlock ?? 0;
    const color = record().Zorvan.Level < needed ? '#F91802' : '#12A710';
    const condition = needed ? `<color=${color}>Zorvan等级达到${needed}级</c>` : `<color=#ff1122>${WEAPON_FIRST}</c>`;
    return {
      first: ['下级效果', effect(skill.attr ?? skill.nAttr)],
      second: ['激活条件', condition],
      activation: needed ? ACTIVATE : '未 激 活',
      showsCost: needed > 0,
    };
  }

  return {
    skills: () => (isWep ? GradeM.I.gSkilInfZVLW(record()) : GradeM.I.gSkilInfZV(record())),
    drawCell(cell, skill) {
      const skinPage = (isWep ? Views.GhtWepSkin : Views.GhostSkin).I;
      cell.stDataZV(skill, record(), Boolean(skinPage && !skinPage.curDt?.act));
      cell.redNd.active = !isWep && !replaced && isRed(skill);
    },
    detail(skill) {
      const described = skill.skillID + (replaced && skill.skillID < replaced.from ? replaced.offset : 0);
      return {
        name: skill.name,
        description: SkillM.I.gDescZV(described, Math.min(skill.lv + 1, skill.maxLv)),
        ...(isUnlocked(skill) ? learnt(skill) : locked(skill)),
        isRed: isRed(skill),
        notice: replaced?.notice,
      };
    },
    raise(skill) {
      const row = rowOf(skill);
      if (!row) return;
      if (!ensure(costOf(skill), showSources)) return;
      if (!isWep) ZVSkillN.I.raiseSkill(row.ObjId, row.Id);
      else if (!row.Unlock && !isUnlocked(skill)) MsgToast.Show(WEAPON_FIRST);
      else ZVSkillN.I.raiseWeaponSkill(row.ObjId, row.Id);
    },
  };
}
