/** The grade model's lookups of line skins and partner skins. */
import { Config, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { str2Array } from '#m/uts/itemTexts';
import { gtSkId } from '#m/uts/pictures';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { SkillM } from '#s/m/skill/SkillM';
import { canGoldChaUnlock, cSkinExtUnlock, gComStarChaCfg, rowAt } from '#s/m/skin/extensions';
import { isHeld, SInfo } from '#s/m/skin/SInfo';
import { skinSort, skinsOfType, starGrowth, starOf } from '#s/m/skin/skinRows';
import { Msg, type SkinsExtData } from '#types/proto';
import { FuncType } from './FuncType';
import { shownAttrOf } from './lines';
import type { SkinInfoData, SkinSkillData, SkinSkillItem } from './records';

import type { SkinOwner } from './SkinOwner';

const PLAIN_MECHA = 1_500_100;
const PLAIN_DRAGON = 1_701_001;
const WAR_GOD_BASE_SKILL = 501;

/** The skin that a function type shows now; 0 for none. `belong` is a hero, a fairy boy, or `Horse_TLing`. */
export function shownSkin(type: number, belong = 0, godSkill = false): number {
  const { d } = RoleM.I;
  if (type === FuncType.HeroSknExt && godSkill) return d.Show_GodSkill_Skin;
  const name = shownAttrOf(type, belong, Config.I.Cfg_Partner_Data);
  const shown = (name && d[name]) || 0;
  if (type === FuncType.YanJa) return shown || PLAIN_MECHA;
  if (type === FuncType.DrgTrain) return shown || PLAIN_DRAGON + d.SL_Grade;
  return shown;
}

export const OWN_SKINS: SkinOwner = {
  skinOf: (skinId) => RoleM.I.gSkin(skinId),
  extensionOf: (skinId, type) => RoleM.I.gUserSkinExtD(skinId, type),
  shownSkin,
  holds: (itemId) => isHeld(itemId),
};

/** The top star of a line skin or a partner skin. */
export function gMaxStr(): number {
  return Number(Config.I.Cfg_Config_Data.SkinLevel_Grade) || Number.POSITIVE_INFINITY;
}

/** Undefined for a skin that the player is not to see. `force` admits one that has no unlock item. */
export function gSInfo(skinId: number, force = false, owner = OWN_SKINS): SInfo | undefined {
  const row = Config.I.Cfg_Skin_Data[skinId];
  if (!row || !(row.UnlockItem || force)) return undefined;
  const owned = owner.skinOf(skinId);
  const held = owner.holds(row.UnlockItem);
  // Whether another player holds the item is not known.
  const isFound = held || (owner !== OWN_SKINS && row.UnlockItem);
  if (!(row.IsShow || owned || (isFound && row.FieldId))) return undefined;

  const info = new SInfo(row, owned, held, Config.I.GetCfgItem(row.UnlockItem));
  const grown = Math.max(0, info.s - 1);
  if (owned) info.a.mul(1 + starGrowth(grown));
  info.i = row.UnlockItem;
  info.skAttr = gSkinSkillAttr(skinId, owner);
  info.isCur = owner.shownSkin(row.FuncType, row.BelongToId) === row.Id;
  info.isMax = info.act && info.s >= gMaxStr();
  info.goldCInfo = owner.extensionOf(skinId, row.Type);
  if (row.SpeFuncType) {
    const line = new Msg.SkinsExtData({ ...info.goldCInfo, Id: row.Id, FuncId: row.Type });
    line.Grade ||= 1;
    const isWarGod = row.Type === FuncType.Warrior;
    info.goldCInfo = line;
    info.cGoldUp = row.SpeFuncType;
    info.na = AttrModel.GetAttribute(row.AttrId).mul(1 + starGrowth(Math.min(grown + 1, gMaxStr())));
    info.GoldUpCfg = isWarGod ? canGoldChaUnlock(info) : cSkinExtUnlock(info, row.FuncType);
    // The star-up badge gives way to the extension's.
    if (line.Status && info.GoldUpCfg.state) info.cUp = false;
    if (line.Level) {
      const attrId = isWarGod ? gGoldAttr(line) : gComStarChaCfg(info, row.FuncType)?.AttrId;
      info.sknExtAttr = AttrModel.GetAttribute(attrId ?? 0);
    }
  }
  info.fv = info.a.fightValue + info.skAttr.fightValue + info.sknExtAttr.fightValue;
  return info;
}

interface SkinChoice {
  /** Only those of one partner. */
  belong?: number;
  /** Also those that no item unlocks. */
  force?: boolean;
  sort?: boolean;
  owner?: typeof OWN_SKINS;
}

/** The skins of a type that are no suit parts. */
export function skinList(type: number, choice: SkinChoice = {}): SInfo[] {
  const { belong, force = false, sort = false, owner = OWN_SKINS } = choice;
  const list = skinsOfType(type)
    .filter((row) => row.IsSuit <= 0 && (belong === undefined || row.BelongToId === belong))
    .flatMap((row) => gSInfo(row.Id, force, owner) ?? []);
  return sort ? skinSort(list) : list;
}

/** All that the owned skins of a type give: by their stars, their skills and their extensions. */
export function ownedSkinAttr(type: number, owner = OWN_SKINS): Attribute {
  const owned = skinsOfType(type).flatMap((row) => (owner.skinOf(row.Id) && gSInfo(row.Id, true, owner)) || []);
  return Attribute.Sum(owned.flatMap(({ a, skAttr, sknExtAttr }) => [a, skAttr, sknExtAttr]));
}

export function getSkinInfoById(skinId: number): SkinInfoData {
  const cfg = Config.I.Cfg_Skin_Data[skinId];
  if (!cfg) return { attrStr: '', fightValue: 0, needItem: 0, animId: '' };
  const factor = 1 + starGrowth(starOf(skinId));
  const attr = AttrModel.GetAttribute(cfg.AttrId);
  const fightValue = Math.round(attr.fightValue * factor);
  const attrStr = AttrModel.GetStr(attr, factor, '\n');
  return { attrStr, fightValue, needItem: cfg.UnlockItem, animId: gtSkId(cfg.AnimId), cfg };
}

/** How many pixels higher a preview places the skin's actor. */
export function getSkinOffsetYById(skinId: number): number {
  return Number.parseInt(String(Config.I.Cfg_Skin_Data[skinId]?.OffsetY).split(',')[1], 10) || 0;
}

/** The line whose advancement attributes a skin raises, and by how many percent. Takes its id or its item's. */
export function SkinExAttr(skinOrItemId: number): { fId: number; v: number } | undefined {
  const config = Config.I;
  const skin = config.Cfg_Skin_Data[skinOrItemId] ?? config.Cfg_Skin_ByItem[skinOrItemId];
  const set = skin && config.Cfg_Attribute_Data[skin.AttrId];
  return set && { fId: set.GradeType, v: set.GradeAdd / 100 };
}

/** The skins that raise the line's advancement attributes; `add` is in percent. */
export function raisingSkins(
  type: number,
  owner = OWN_SKINS,
): { func: number; add: number; skin: string; isActive: boolean }[] {
  return skinsOfType(type)
    .sort((a, b) => a.Id - b.Id)
    .flatMap(({ Id, Name }) => {
      const bonus = SkinExAttr(Id);
      return bonus?.fId === type ? { func: type, add: bonus.v, skin: Name, isActive: Boolean(owner.skinOf(Id)) } : [];
    });
}

/** The attribute set of a war-god skin's gold change as it stands. */
export function gGoldAttr({ Id, Grade, Level }: SkinsExtData): number {
  return rowAt(Config.I.Cfg_GoldChange_Warrior[Id], Grade, Level)?.AttrId ?? 0;
}

// Skills

const skillGrades = (skinId: number) => rowsOf(Config.I.Cfg_SkinGradeSkill_Data[skinId]);

export function gSkinSkill(skinId: number, owner = OWN_SKINS): SkinSkillData[] {
  const star = owner.skinOf(skinId)?.L ?? 0;
  return skillGrades(skinId)
    .map((grade) => {
      const rows = rowsOf(grade);
      const reached = rows.findLast((row) => row.Limit <= star);
      const next = rows.find((row) => row.Limit > star);
      const { Icon, Name, Star } = reached ?? rows[0];
      return {
        attr: reached ? AttrModel.GetAttribute(reached.AttrId) : null,
        nAttr: next ? AttrModel.GetAttribute(next.AttrId) : null,
        icon: Icon,
        name: Name,
        star: Star,
        openLv: next?.Limit ?? 0,
      };
    })
    .sort((a, b) => b.star - a.star);
}

export function gSkinSkillAttr(skinId: number, owner = OWN_SKINS): Attribute {
  return Attribute.Sum(gSkinSkill(skinId, owner).map(({ attr }) => attr));
}

/** No item for a skill without a row. */
function skillItem(id: number, level: number): SkinSkillItem[] {
  const skill = Config.I.Cfg_Skill_Data[id];
  if (!skill) return [];
  const desc = SkillM.I.gDesc(id, level);
  return [{ id, icon: skill.SkillIconID, name: skill.SkillName, desc, skillType: skill.SkillType }];
}

type SkillColumn = 'ActiveSkillIds' | 'PassiveSkills';

const firstStarSkills = (skinId: number, column: SkillColumn) =>
  skillGrades(skinId).flatMap((grade) => str2Array(grade[1]?.[column]).flatMap(({ a }) => skillItem(a, 1)));

/** A lone skin skill is shown with the war god's base skill, unless `base` asks for just what the rows list. */
export function gSSkillMars(skinId: number, base: number | boolean = 0, line?: SkinsExtData | null): SkinSkillItem[] {
  const table = Config.I.Cfg_GoldChange_Warrior[skinId];
  const listed =
    line?.Status && table
      ? str2Array(rowAt(table, line.Grade || 1, line.Level || 1)?.SkillId).flatMap(({ a, b }) => skillItem(a, b))
      : firstStarSkills(skinId, 'ActiveSkillIds');
  if (base) return listed;
  const own = listed.filter(({ id }) => id !== WAR_GOD_BASE_SKILL);
  return own.length === 1 ? [...skillItem(WAR_GOD_BASE_SKILL, 1), ...own] : own;
}

export function gSSkillDrgn(skinId: number): SkinSkillItem[] {
  return firstStarSkills(skinId, 'PassiveSkills');
}

/** A grade that has no row for the star gives no skill. */
export function skillsAtStar(skinId: number, star: number, column: SkillColumn): SkinSkillItem[] {
  return skillGrades(skinId).flatMap((grade) => {
    const [skill] = str2Array(grade[star]?.[column]);
    return skill ? skillItem(skill.a, star).map((item) => ({ ...item, level: skill.b })) : [];
  });
}
