/** The extension lines of partner skins: a table of grades, each a run of levels, which the skin's star holds back. */
import { Config, type Keyed, type Row, rowsOf } from '#m/cfg/Config';
import { type GradeTable, summarize } from '#m/cfg/gradedSkins';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { String2Item, String2Items } from '#m/uts/itemTexts';
import { held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { FayBoyM } from '#s/m/fayBoy/FayBoyM';
import { FuncType } from '#s/m/grade/FuncType';
import type { SkinsExtData } from '#types/proto';
import { EXTENSION_KINDS } from './extensionKinds';
import { ExtState } from './kinds';
import type { SInfo } from './SInfo';

export type ExtRow = Row<'Cfg_GoldChange_Warrior'>;
type Position = Pick<SkinsExtData, 'Grade' | 'Level'>;
type Skin = Pick<SInfo, 'id' | 's' | 'goldCInfo'>;

export interface ExtUnlock {
  state: ExtState;
  /** For a war god: the row to show. */
  cfg?: ExtRow & { MAX?: true };
}

export interface ExtLimits {
  /** How many levels each grade has. */
  levMap: Keyed<number>;
  maxGrad: number;
  /** The `LimitStar` of the top row. */
  maxStar: number;
  /** The `CondStar` of the first row. */
  fStar: number;
  /** The `LimitStar` of the first row, under both its names. */
  fLmiStar: number;
  fMarStar: number;
}

/** The skill that an extension grants, and its next step. */
export interface SkinExtSkillInfo {
  /** 1 once it is granted. */
  state: number;
  isMax: number;
  curId: number;
  curLv: number;
  curIcon: number;
  name: string;
  qua: number;
  /** "grade:level" of the next step, or "MAX". */
  limit: string;
  limitQua: number;
  nextId: number;
  nextLv: number;
}

const NO_TABLE: GradeTable = {};
const limits = new WeakMap<GradeTable, ExtLimits>();

const allRows = (table: GradeTable | undefined) => rowsOf(table).flat();

export function rowAt(table: GradeTable | undefined, grade: number, level: number): ExtRow | undefined {
  return table?.[grade]?.find((row) => row.GCLevel === level);
}

function limitsOf(table = NO_TABLE): ExtLimits {
  if (!limits.has(table)) {
    const { CondStar = 0, LimitStar = 0 } = allRows(table).at(0) ?? {};
    limits.set(table, { ...summarize(table), fStar: CondStar, fLmiStar: LimitStar, fMarStar: LimitStar });
  }
  return limits.get(table) as ExtLimits;
}

function isTop(table: GradeTable | undefined, at: Position | undefined): boolean {
  const { maxGrad, levMap } = limitsOf(table);
  return maxGrad > 0 && at?.Grade === maxGrad && at.Level === levMap[maxGrad];
}

/** The top row is its own successor. */
function rowAfter(table: GradeTable | undefined, at: Position): ExtRow | undefined {
  if (isTop(table, at)) return allRows(table).at(-1);
  const grade = at.Grade || 1;
  const isLast = at.Level >= (limitsOf(table).levMap[grade] ?? 0);
  return isLast ? rowAt(table, grade + 1, 1) : rowAt(table, grade, at.Level + 1);
}

export function gComStaCfg(skinId: number, type: number): GradeTable | undefined {
  const kind = EXTENSION_KINDS[type];
  return kind && Config.I[kind.table][skinId];
}

/** The display settings, whose `Aid` is the base of the stages' effect ids. */
export function gComSkinAniCfg(skinId: number, type: number): Row<'Cfg_Partner_Peizhi'> | undefined {
  if (type === FuncType.Warrior) return Config.I.Cfg_GoldChange_Skin.find((row) => row.SkinId === skinId);
  const settings = EXTENSION_KINDS[type]?.settings;
  return settings && Config.I[settings][skinId];
}

/** The same object on every call; all 0 for a skin without a line. */
export function gComStaChaMax(skinId: number, type: number): ExtLimits {
  return limitsOf(gComStaCfg(skinId, type));
}

/** The row on which the skin stands, or with `next` the one after it. Before the first level both are the first row. */
export function gComStarChaCfg(skin: Skin, type: number, next: number | boolean = 0): ExtRow | undefined {
  const table = gComStaCfg(skin.id, type);
  const at = skin.goldCInfo;
  if (!at?.Grade || (at.Grade === 1 && !at.Level)) return allRows(table).at(0);
  const { maxGrad, maxStar } = limitsOf(table);
  if (skin.s > maxGrad && skin.s >= maxStar) return allRows(table).at(-1);
  return next ? rowAfter(table, at) : rowAt(table, at.Grade, at.Level);
}

export function gSkinExtNextData(skinId: number, Grade: number, Level: number, type: number): ExtRow | undefined {
  return rowAfter(gComStaCfg(skinId, type), { Grade, Level });
}

export function gSkinExtCurCfg({ Id, FuncId, Grade, Level }: SkinsExtData): ExtRow | undefined {
  return rowAt(gComStaCfg(Id, FuncId), Grade, Level);
}

export function gSkinExtIsMax(skin: Skin, type: number): boolean {
  return isTop(gComStaCfg(skin.id, type), skin.goldCInfo);
}

function stateOf(table: GradeTable | undefined, { s: star, goldCInfo: line }: Skin, isOpen: boolean): ExtState {
  if (!table) return ExtState.Idle;
  const readyIf = (condition: unknown) => (condition ? ExtState.Ready : ExtState.Idle);
  const { fStar, fLmiStar, maxGrad, maxStar } = limitsOf(table);
  if (!isOpen) return readyIf(star >= fLmiStar);
  if (!star || star < fLmiStar) return readyIf(!line?.Status && star >= fStar);
  if (star >= maxGrad && star >= maxStar) return ExtState.Top;
  if (!line?.Level) return ExtState.Ready;
  const row = rowAt(table, line.Grade || 1, line.Level);
  return readyIf(row && star >= row.LimitStar);
}

export function cSkinExtUnlock(skin: Skin, type: number): ExtUnlock {
  const opensWith = EXTENSION_KINDS[type]?.opensWith;
  return { state: stateOf(gComStaCfg(skin.id, type), skin, !opensWith || OpenLmtM.CalcLimit(opensWith, false)) };
}

/** The same for a war god's gold change, which also names the row to show. */
export function canGoldChaUnlock(skin: Skin): ExtUnlock {
  const table = gComStaCfg(skin.id, FuncType.Warrior);
  const isOpen = OpenLmtM.CalcLimit(FuncType.GoldChange, false);
  const state = stateOf(table, skin, isOpen);
  return table && isOpen ? { state, cfg: gGoldChaCfgByLev(skin) } : { state };
}

/** The next gold-change row, or a copy of the last that is marked `MAX`. */
export function gGoldChaCfgByLev(skin: Skin): ExtUnlock['cfg'] {
  const table = gComStaCfg(skin.id, FuncType.Warrior);
  const rows = allRows(table);
  if (!table || !skin.goldCInfo?.Grade) return rows.at(0);
  const { maxGrad, maxStar } = limitsOf(table);
  const isDone = (skin.s > maxGrad && skin.s > maxStar) || isTop(table, skin.goldCInfo);
  return isDone ? { ...rows[rows.length - 1], MAX: true } : rowAfter(table, skin.goldCInfo);
}

/** The gold-change row at (0), after (1) or before (-1) a position. At the top it is always the top row. */
export function gGoldChaDataByCfg(skinId: number, Grade: number, Level: number, step = 0): ExtRow | undefined {
  const table = gComStaCfg(skinId, FuncType.Warrior);
  if (step > 0 || isTop(table, { Grade, Level })) return rowAfter(table, { Grade, Level });
  if (step < 0 && Level > 1) return rowAt(table, Grade, Level - 1);
  if (step < 0 && Grade > 1) return table?.[Grade - 1]?.at(-1);
  return rowAt(table, Grade, Level);
}

/** Whether star and bag allow the next level of an unlocked line. */
function canRise(skin: SInfo, type: number): boolean {
  const table = gComStaCfg(skin.id, type);
  if (!skin.cGoldUp || !skin.goldCInfo || isTop(table, skin.goldCInfo)) return false;
  const next = rowAfter(table, skin.goldCInfo);
  if (!next || skin.s < next.CondStar) return false;
  const takesSkin = type === FuncType.Warrior && next.CostSkin;
  return canPay([...String2Items(next.CostItem), { id: skin.i, num: takesSkin ? 1 : 0 }]);
}

function hasOwner(skinId: number): boolean {
  const owner = Config.I.Cfg_Partner_Data[Config.I.Cfg_Skin_Data[skinId]?.BelongToId ?? 0];
  return Boolean(owner && FayBoyM.I.gPartner(owner.Type, owner.Id));
}

const isLocked = ({ goldCInfo }: SInfo) => goldCInfo && !goldCInfo.Status;

/** One badge flag, 1 or 0, for each skin. */
export function skinExtRedList(skins: readonly SInfo[], type: number): number[] {
  return skins.map((skin) => {
    if (type === FuncType.FairyBoy && !hasOwner(skin.id)) return 0;
    if (!isLocked(skin)) return Number(canRise(skin, type));
    const table = gComStaCfg(skin.id, type);
    return Number(Boolean(table) && skin.s + held(skin.i) >= limitsOf(table).fStar);
  });
}

/** The same for war gods. */
export function gGoldRedLiByLi(skins: readonly SInfo[]): number[] {
  return skins.map((skin) => {
    if (!isLocked(skin)) return Number(canRise(skin, FuncType.Warrior));
    const table = gComStaCfg(skin.id, FuncType.Warrior);
    return Number(Boolean(table) && (skin.s ? skin.s >= limitsOf(table).fStar : held(skin.i) > 0));
  });
}

/** The rows whose text extends that skill. */
export function gSkinExtSkill({ Id }: Pick<SkinsExtData, 'Id'>, skillId: number, type: number): ExtRow[] {
  return allRows(gComStaCfg(Id, type))
    .filter((row) => type !== FuncType.HeroSknExt || row.ShowSkilDesc)
    .filter((row) => String2Items(row.ShowSkillId).some(({ id }) => id === Number(skillId)));
}

export function gFairyMarsNorSkill({ Id, Grade, Level }: SkinsExtData, type: number): SkinExtSkillInfo {
  const steps = allRows(gComStaCfg(Id, type)).filter((row) => row.SkillLv);
  const reached = steps.findLastIndex((row) => row.GCGrade < Grade || (row.GCGrade === Grade && row.GCLevel <= Level));
  const isGranted = reached >= 0;
  const ahead = steps.at(reached + 1);
  const current = String2Item(steps.at(Math.max(reached, 0))?.SkillLv);
  const next = String2Item(isGranted ? ahead?.SkillLv : '');
  const skill = Config.I.Cfg_Skill_Data[current.id];
  const atEnd = isGranted ? 'MAX' : '';
  return {
    state: Number(isGranted),
    isMax: Number(isGranted && !ahead),
    curId: current.id,
    curLv: current.num,
    curIcon: skill?.SkillIconID ?? 0,
    name: skill?.SkillName ?? '',
    qua: Config.I.Cfg_SkillData2_Data[`${current.id}_${current.num}`]?.Quality ?? 0,
    limit: ahead ? `${ahead.GCGrade}:${ahead.GCLevel}` : atEnd,
    limitQua: (isGranted && ahead?.GCGrade) || 0,
    nextId: next.id,
    nextLv: next.num,
  };
}
