/** The mecha's rules, over the records of whoever owns it. */
import { Config } from '#m/cfg/Config';
import { numbersOf, String2Item, str2Array, str2ArrayEx } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { StringFormat } from '#m/uts/placeholders';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { PARTS } from '#s/com/equip/kinds';
import { WORN } from '#s/m/bag/itemKinds';
import type { SkillInfo } from '#s/m/fairy/records';
import { SkillM } from '#s/m/skill/SkillM';
import { CoreBoost, CoreState, FIRST_MECHA, SuitState } from './ids';
import type { MechaOwner, YJBHPartInfo, YJCoreInfo, YJPartEquip, YJSuitInfo } from './records';
import * as rows from './rows';
import { pillsIn } from './soulPills';

const ONE_VALUE_SKILLS = [9304, 9305, 9306];
const ACTIVE = 1;
const PLAIN_SUIT_SKILL = 9300;

const spareOf = (owner: MechaOwner, slot: number, itemId: number) =>
  owner.spare(slot).findLast(({ itemData }) => itemData.IId === itemId) ?? null;

export const canPay = (owner: MechaOwner, cost: string) => str2Array(cost).every(({ a, b }) => owner.count(a) >= b);
export const gOnEquip = (owner: MechaOwner) => PARTS.map((slot) => owner.worn(slot));
export const wornCore = (owner: MechaOwner) => owner.record()?.CoreList.findLast(({ Wear }) => Wear === 1);
export const shownMecha = (owner: MechaOwner) => rows.gYJEquip(owner.mechaId() || FIRST_MECHA);

export function gSuitInfo(owner: MechaOwner): YJSuitInfo[] {
  const worn = gOnEquip(owner);
  const suits = rows.gYJSuitList().map(({ Quality, Typ, Name, SuitItemId: listed }) => {
    const SuitItemId = numbersOf(listed);
    const equipMap = SuitItemId.map((id, at) =>
      worn[at]?.itemData.IId === id ? worn[at] : spareOf(owner, at + 1, id),
    );
    const held = equipMap.flatMap((piece) => piece?.itemData ?? []);
    const isWhole = held.length === PARTS.length;
    const wholeState = held.every(({ Pos }) => Pos === WORN) ? SuitState.worn : SuitState.held;
    const SuitLev = isWhole ? Math.min(...held.map(({ Lev }) => Lev)) : 0;
    return {
      Quality,
      Typ,
      SuitName: Name,
      SuitItemId,
      equipMap,
      SuitLev,
      state: isWhole ? wholeState : SuitState.incomplete,
    };
  });
  return suits.sort((a, b) => b.state - a.state || (a.state === SuitState.held ? a.Quality - b.Quality : 0));
}

/** `index` counts the slots from 0. */
export function gPartAllEquip(owner: MechaOwner, index: number): YJPartEquip[] {
  const wornId = owner.worn(index + 1)?.itemData.IId;
  const candidates = rows.gYJSuitList().flatMap(({ Typ, SuitItemId }) => {
    const cfg_Item = Config.I.GetCfgItem(numbersOf(SuitItemId)[index]);
    if (!cfg_Item || cfg_Item.Id === wornId) return [];
    const equipMap = spareOf(owner, index + 1, cfg_Item.Id);
    return { cfg_Item, equipMap, Typ, Lev: equipMap?.itemData.Lev ?? 0, state: equipMap ? 2 : 1 };
  });
  return candidates.sort((a, b) => {
    const quality = b.cfg_Item.Quality - a.cfg_Item.Quality;
    return quality ? b.state - a.state || quality : b.Lev - a.Lev;
  });
}

/** With flag 1 the cores whose item is held are marked, and come first. */
export function sortCoreList(owner: MechaOwner, flag = 0): YJCoreInfo[] {
  const record = owner.record();
  if (!record) return [];
  const cores = rows.gYJCoreList().map((core_cfg) => {
    const core_sev = record.CoreList.find(({ Id }) => Id === core_cfg.Id) ?? null;
    const unowned = flag === 1 && owner.count(core_cfg.UnLockItem) > 0 ? CoreState.unlockable : CoreState.locked;
    const owned = core_sev?.Wear ? CoreState.worn : CoreState.owned;
    return { core_cfg, core_sev, state: core_sev ? owned : unowned };
  });
  return cores.sort(
    (a, b) => b.state - a.state || (b.core_cfg.Quality - a.core_cfg.Quality) * (a.state === CoreState.locked ? -1 : 1),
  );
}

function boostedSets(owner: MechaOwner, kind: CoreBoost): number[] {
  if (kind === CoreBoost.cores)
    return sortCoreList(owner).flatMap((core) => (core.core_sev ? core.core_cfg.BaseAttr : []));
  const whole = kind === CoreBoost.suits ? gSuitInfo(owner).filter(({ state }) => state > 0) : [];
  return whole.map(({ Typ }) => rows.gYJSuitInfo(Typ)?.SuitAttr ?? 0);
}

/** With `force`, mecha `id` stands in for the one that the owner lacks. */
export function gYJAttr(owner: MechaOwner, id = 0, force = false) {
  const record = owner.record();
  const counts = (record && owner.mechaId()) || (force && id);
  const basAttr = AttrModel.GetAttribute(rows.gYJEquip(counts ? owner.mechaId() || id : FIRST_MECHA)?.BaseAttr ?? 0);
  const level = counts ? Config.I.Cfg_YanJia_Lev_Data[record?.Lev_YanJia ?? 0] : undefined;
  const AddLv = level ? rows.addAttr(new Attribute(), basAttr, level.AttrPerct / WHOLE, 1) : new Attribute();
  const core = counts ? wornCore(owner) : undefined;
  let AddCore = new Attribute();
  for (const { a: kind, b: ratio } of str2Array(core && rows.gYJCoreStarInfo(core.Id, core.Star)?.AttrPect)) {
    const sets = kind === CoreBoost.mecha ? [basAttr] : boostedSets(owner, kind).map(AttrModel.GetAttribute);
    for (const set of sets) AddCore = rows.addAttr(AddCore, set, ratio / WHOLE - 1, 2);
  }
  return { basAttr, AddLv, AddCore, FV: basAttr.fightValue + AddLv.fightValue + AddCore.fightValue };
}

export function forgeCost(itemId: number): string {
  const row = rows.gSuitPDaZ(itemId);
  return [row?.CostItem, row?.CostMoney].filter(Boolean).join('|');
}

export function gSuitRed(owner: MechaOwner, type: number) {
  const suit = gSuitInfo(owner).find(({ Typ }) => Typ === type);
  const pieces = suit?.equipMap ?? [];
  const suit_OneKeyUp = pieces.map((piece) => {
    const next = piece && rows.gSuitPUpLev(type, piece.itemData.Lev + 1);
    return !!next && canPay(owner, next.CostItem);
  });
  const suit_EquipRed = pieces.map((piece, at) => {
    if (piece) return piece.itemData.Pos === WORN && owner.record()?.SuitType === type && suit_OneKeyUp[at];
    const itemId = suit?.SuitItemId[at] ?? 0;
    return !!rows.gSuitPDaZ(itemId) && canPay(owner, forgeCost(itemId));
  });
  return {
    suit_Red: Number(suit_EquipRed.includes(true)),
    suit_EquipRed,
    suit_OneKeyRed: pieces.map(Boolean),
    suit_OneKeyUp,
  };
}

const activeLevelOf = (mecha?: { ActiveSkills: string }) => String2Item(mecha?.ActiveSkills).num || 0;

export function gActiveSkill(owner: MechaOwner, mechaId: number): { data: SkillInfo; Quality: number } {
  const { id, num: level = 1 } = String2Item(rows.gYJEquip(mechaId)?.ActiveSkills);
  const { SkillName: name = '', SkillIconID: iconId = 0, SkillDesc = '' } = Config.I.Cfg_Skill_Data[id] ?? {};
  const { Param1 = '', Param2 = '', Quality = 0 } = Config.I.Cfg_SkillData2_Data[`${id}_1`] ?? {};
  const [Desc, NDesc] = [level, level + 1].map((each) => {
    const { aa, bb } = rows.ASKDesc(Param1.split('|'), Param2.split('|'), each);
    return StringFormat(SkillDesc, '', aa, bb);
  });
  const NLev = activeLevelOf(rows.gYJArr().at(-1));
  return { data: { id, name, iconId, level, type: 1, Desc, NDesc, NLev, skinExtInfo: owner.casting() }, Quality };
}

/** The levels that the worn core adds to the suit skill. */
export function gCoreAddSkillLv(owner: MechaOwner): number {
  const core = wornCore(owner);
  return (core && rows.gYJCoreStarInfo(core.Id, core.Star)?.SuitSkillLev) || 0;
}

/** The level of the skins' talent: that of the form's active skill, with `withCore` raised by the core. 0 for none. */
export function gMinId(owner: MechaOwner, withCore = false): number {
  return activeLevelOf(rows.gYJEquip(owner.mechaId())) + (withCore ? gCoreAddSkillLv(owner) : 0);
}

/** At level 0 without a mecha. */
export function suitSkill(owner: MechaOwner) {
  const { id, num } = String2Item(shownMecha(owner)?.BaseSkills);
  return { id: id || PLAIN_SUIT_SKILL, level: owner.mechaId() && (id ? num : 1) + gCoreAddSkillLv(owner) };
}

export function gSknExtSkill(owner: MechaOwner, row: { ShowSkillId: string; SkillId: string }): string {
  const id = String2Item(row.ShowSkillId).id;
  const skill = Config.I.Cfg_Skill_Data[id];
  if (!skill) return '';
  const [, ...values] = str2ArrayEx(row.SkillId).find(([first]) => first === id) ?? [];
  const taken = ONE_VALUE_SKILLS.includes(id) ? values.slice(0, 1) : values;
  const level = gMinId(owner, Config.I.Cfg_YanJia_jineng[id]?.SkillType === ACTIVE) || 1;
  return SkillM.I.gDesc(
    id,
    level,
    taken.map((value) => (skill.SkillType === ACTIVE ? value : value / 100)),
  );
}

export function gBHAnyData(owner: MechaOwner) {
  const { SoldierSoulDrug = [], SoldierSoulSkillLev = 0 } = owner.soldierSouls() ?? {};
  const infoArr = SoldierSoulDrug.flatMap(({ Id, Lev, Count }): YJBHPartInfo | [] => {
    const now = rows.gBHDanCfgData(Id, Lev);
    const next = rows.gBHDanCfgData(Id, Lev + 1);
    if (!now) return [];
    const eaten = pillsIn(Config.I, { Id, Lev, Count });
    const pill = AttrModel.GetAttribute(Config.I.GetCfgItem(now.ItemId)?.AttrId ?? 0);
    const withPills = (pills: number) =>
      Attribute.add1(AttrModel.GetAttribute(now.BaseAttr), pills ? rows.scaled(pill, pills) : null);
    return {
      Id,
      Lev,
      Name: now.Name,
      ItemID: now.ItemId,
      isFull: !next,
      curC: next ? Count : now.ItemCount,
      needC: (next ?? now).ItemCount,
      skillUp: rows.gBHSkillUp().some(({ a, b }) => a > SoldierSoulSkillLev && Lev >= b),
      curAttr: withPills(eaten),
      nexAttr: withPills(next ? eaten + 1 : 0),
    };
  });
  const totleAttr = infoArr.length ? Attribute.Sum(infoArr.map(({ curAttr }) => curAttr)) : null;
  return { totleFV: totleAttr?.fightValue ?? 0, totleAttr, infoArr };
}
