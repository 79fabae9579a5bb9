/*
 * Runs the advancement lines: opening them, raising each in several ways, and adding up what they
 * give. Every open line has one `UserGrade` record per player, and a `C2SGradeUp` request is sent
 * to the entry of `STEPS` that its `F` selects, which pays and changes that record in place. A
 * falsy tag means success, and only then is the record sent to the client. Lines open at login or
 * when a function opens, and opening also starts timed windows in which level prizes are
 * multiplied.
 */
import { DAY } from '#m/uts/timeUnits';
import { WORN } from '#s/m/bag/itemKinds';
import { FuncType, GradeUpType } from '#s/m/grade/FuncType';
import { PROGRESS_PER_USE, type ShownAttr, SKILL_SLOTS, shownAttrOf } from '#s/m/grade/lines';
import { isInTime, readWindows, writeWindows } from '#s/m/grade/prizeWindows';
import { TaskType } from '#s/m/task/TaskType';
import {
  amountsOf,
  attrs,
  countOf,
  feature,
  grant,
  isOpen,
  itemsOf,
  type Player,
  pay,
  raise,
  rowsOf,
  type Share,
  secondsOf,
  setAttrs,
  slice,
  sumOf,
  TAG,
  tables,
  taskList,
} from '#sandbox/services';
import { GRADE_ITEM, LINES } from '#table/grade';
import { type C2SGradeUp, Msg, ProtoId, type UserGrade } from '#types/proto';
import { ownedRows, pillCapOfSkins } from './ownedSkins';
import { feed, pour } from './pills';

/** From a line's opening on, these levels give their prize several times over for so many days. */
const PRIZE_WINDOWS = [
  { level: 3, days: 1 },
  { level: 5, days: 3 },
];

/**
 * Keyed by line type. A missing record is what marks a line as closed.
 */
const records = slice(() => new Map<number, UserGrade>());
/** Whoever has never logged in is still being made up. */
const past = slice(() => ({ hasPlayed: false }));

const levelsOf = (type: number) => tables.Cfg_Grade_Data[type];
const rowOf = ({ T, L, S }: UserGrade) => levelsOf(T)?.[L]?.[S];
const skillRow = (type: number, slot: number, level: number) => tables.Cfg_SkillGrade_Data[`${type}_${slot}_${level}`];
const psychicRow = (level: number) => tables.Cfg_GradeTongLing_Data.find(({ Level }) => Level === level);
/**
 * A `Total` of 0 marks the star where advancing ends and a break-through is due. A missing row
 * gives undefined and does not count as waiting.
 */
const waitsForBreak = (line: UserGrade) => rowOf(line)?.Total === 0;
const firstStar = (type: number, level: number) => rowsOf(levelsOf(type)?.[level]).at(0);

/** 0 while the line is closed. */
export const gradeLevelOf = (player: Player, type: number) => records(player).get(type)?.L ?? 0;

/** Whether the skin is the look of a level that the player has reached. */
export function hasLevelLook(player: Player, skinId: number): boolean {
  return [...records(player).values()].some(({ T, L }) =>
    rowsOf(levelsOf(T)).some((stars) => stars[1]?.SkinId === skinId && stars[1].Level <= L),
  );
}

/** What the slot shows when nothing is worn over it: the look of the level reached, or 0. */
export function levelLook(player: Player, slot: ShownAttr): number {
  // The empty last argument asks for the slot that belongs to the line by itself, so that slot can
  // be matched back to its line.
  const line = [...records(player).values()].find(({ T }) => shownAttrOf(T, 0, {}) === slot);
  return (line && firstStar(line.T, line.L)?.SkinId) ?? 0;
}

function openPrizeWindows(player: Player, t: number): void {
  const opened = PRIZE_WINDOWS.map(({ level, days }) => ({ t, l: level, tm: secondsOf(player) + days * DAY }));
  // All lines share this one text attribute, so the windows already there must be written back
  // along with the new ones.
  setAttrs(player, { GradeMutilPrize: writeWindows([...readWindows(attrs(player).GradeMutilPrize ?? ''), ...opened]) });
}

/** Grants the prize of the level just reached, and ends the windows up to it. */
function awardLevel(player: Player, { T, L }: UserGrade): void {
  const { Prize = '', PrizeTimes = 1 } = levelsOf(T)?.[L]?.[1] ?? {};
  const windows = attrs(player).GradeMutilPrize ?? '';
  // Has to read the windows before the next statement drops the one for this level.
  grant(player, amountsOf(Prize, isInTime(windows, T, L, secondsOf(player)) ? PrizeTimes : 1));
  // Reaching level 3 removes this line's window for level 3 and keeps the one for level 5, as well
  // as those of other lines.
  setAttrs(player, { GradeMutilPrize: writeWindows(readWindows(windows).filter(({ t, l }) => t !== T || l > L)) });
}

function openLines(player: Player): UserGrade[] {
  const types = Object.keys(tables.Cfg_Grade_Data).map(Number);
  return types
    .filter((type) => !records(player).has(type) && isOpen(player, type))
    .map((T) => {
      // The mount starts with psychic level and step 1, the others with 0. The request handler
      // takes a step of 0 as having no psychic side.
      const psychic = Number(T === FuncType.Horse);
      const line = new Msg.UserGrade({
        T,
        L: 1,
        S: firstStar(T, 1)?.Star,
        TongLingLev: psychic,
        TongLingStep: psychic,
      });
      records(player).set(T, line);
      openPrizeWindows(player, T);
      return line;
    });
}

function showFirstLook(player: Player, { T }: UserGrade): void {
  const slot = shownAttrOf(T, 0, {});
  // Fills only an empty slot, so a look the player already wears is kept.
  if (slot && !attrs(player)[slot]) setAttrs(player, { [slot]: levelLook(player, slot) });
}

/** Who gets a first mount rides it, without looking for the button that does it; also when it came with a broken line. */
function openNewLines(player: Player): UserGrade[] {
  const lines = openLines(player);
  // Before the first login has finished the flag is still false, so lines opened until then do not
  // dress the player.
  if (past(player).hasPlayed) for (const line of lines) showFirstLook(player, line);
  return lines;
}

/** Stops at the star that waits for the break-through, and takes only what was used. */
function advance(player: Player, line: UserGrade, { N, AutoBuy }: C2SGradeUp): number {
  for (let used = 0; used < N; used++) {
    const row = rowOf(line);
    // Each use is paid separately. A waiting star or a missing row answers `atTop` without any
    // payment.
    const tag = row?.Total ? pay(player, row.NeedItem, { autoBuy: AutoBuy > 0 }) : TAG.atTop;
    // Once at least one use went through, a later refusal still answers success, so the caller
    // sends the changed line. With `N` 5 and items for 3 uses, 3 are paid and the tag is `done`.
    if (tag || !row) return used ? TAG.done : tag;
    line.P += PROGRESS_PER_USE;
    if (line.P >= row.Total) {
      line.S = line.S + 1;
      // Progress starts over at 0 on the new star; nothing above `Total` is carried along.
      line.P = 0;
    }
  }
  return N > 0 ? TAG.done : TAG.failed;
}

const PSYCHIC_STEPS = [GradeUpType.TongLing, GradeUpType.TLing_Grade, GradeUpType.TLing_HHua];

/** Each answers the tag. */
const STEPS: Record<number, ((player: Player, line: UserGrade, request: C2SGradeUp) => number) | undefined> = {
  [GradeUpType.Advance]: advance,
  [GradeUpType.Break](player, line) {
    const next = firstStar(line.T, line.L + 1);
    if (!next) return TAG.atTop;
    if (!waitsForBreak(line)) return TAG.failed;
    line.L = next.Level;
    line.S = next.Star;
    line.P = 0;
    // Must follow the change of level, because the prize and its window are looked up by the new
    // `L`.
    awardLevel(player, line);
    return TAG.done;
  },
  [GradeUpType.FinalBreak](_, line) {
    // Possible once only, at a waiting star with no further level. `CLLev` then becomes 1, which
    // is what opens forging.
    if (line.CLLev || !waitsForBreak(line) || firstStar(line.T, line.L + 1)) return TAG.failed;
    line.CLLev = 1;
    return TAG.done;
  },
  [GradeUpType.MindPill](player, line, { N }) {
    // The cap is the star's own plus what skins add: 10 and 5 with 12 already eaten leave room for
    // 3.
    const room = (rowOf(line)?.PillCount ?? 0) + pillCapOfSkins(player, line.T) - line.M;
    return feed(player, tables.Cfg_GradePill_Data[line.T]?.MindPill, N, room, (count) => {
      line.M += count;
    });
  },
  [GradeUpType.Soul](player, line, { N }) {
    const { SoulPill: id, SoulPillAdd: worth } = tables.Cfg_GradePill_Data[line.T] ?? {};
    const pool = { level: line.ZLLev, exp: line.ZLExp };
    // `pour` works on a pool with its own field names, so the result is copied back below. After a
    // refusal the pool is unchanged and the copy alters nothing. The cap here stands in the row of
    // the next level.
    const tag = pour(player, pool, tables.Cfg_GradeSoul_Data[pool.level + 1]?.Exp, { id, worth, offered: N });
    line.ZLLev = pool.level;
    line.ZLExp = pool.exp;
    return tag;
  },
  [GradeUpType.Forge](player, line) {
    if (!line.CLLev) return TAG.closed;
    const { ForgePill: id = 0, ForgePillAdd: worth } = tables.Cfg_GradePill_Data[line.T] ?? {};
    const levels = tables.Cfg_GradeForge_Data;
    const pool = { level: line.CLLev, exp: line.CLExp };
    // Unlike the soul pills, the cap stands in the row of the current level. The next row is only
    // tested for, so the last level has no cap and answers `atTop`.
    const tag = pour(player, pool, levels[pool.level + 1] && levels[pool.level]?.Exp, {
      id,
      worth,
      offered: countOf(player, id) || 1,
    });
    line.CLLev = pool.level;
    line.CLExp = pool.exp;
    return tag;
  },
  [GradeUpType.Skill](player, line, { N, AutoBuy }) {
    // For skills `N` carries the slot, not an amount. A number outside `SKILL_SLOTS` is refused
    // before it can form a field name.
    const slot = SKILL_SLOTS.find((each) => each === N);
    if (!slot) return TAG.failed;
    return raise(player, line, `SK${slot}`, {
      step: (level) => skillRow(line.T, slot, level + 1),
      cost: (row) => row.NeedItem,
      refusal: (row) => (line.L < row.OpenLevel ? TAG.lowLevel : TAG.done),
      autoBuy: AutoBuy > 0,
    });
  },
  [GradeUpType.TongLing](player, line, { N }) {
    const { ItemId, Count = 0 } = psychicRow(line.TongLingStep) ?? {};
    return feed(player, ItemId, N, Count - line.TongLingFed, (count) => {
      line.TongLingFed += count;
      // Filling the step puts the level one ahead of it. From step 1 and level 1, the last item
      // makes level 2; `TLing_Grade` then makes step 2 and empties the count, so both are equal
      // again.
      if (line.TongLingFed === Count) line.TongLingLev++;
    });
  },
  [GradeUpType.TLing_Grade](_, line) {
    if (!psychicRow(line.TongLingStep + 1)) return TAG.atTop;
    // Equal values mean that the current step is not yet fully fed.
    if (line.TongLingLev <= line.TongLingStep) return TAG.failed;
    line.TongLingStep = line.TongLingStep + 1;
    line.TongLingFed = 0;
    return TAG.done;
  },
  [GradeUpType.TLing_HHua](player, line, { N }) {
    // Here `N` is a skin id. It is accepted only if its row's level lies below the psychic level.
    if (!tables.Cfg_GradeTongLing_Data.some(({ SkinId, Level }) => SkinId === N && Level < line.TongLingLev))
      return TAG.failed;
    setAttrs(player, { HorseFoot: N });
    return TAG.done;
  },
};

/** The line's skins count among the skins; here they only raise its advancement attributes. */
function shareOf(player: Player, line: UserGrade): Share {
  const bySkins = ownedRows(player, line.T).reduce((sum, { AttrId }) => {
    const set = tables.Cfg_Attribute_Data[AttrId];
    // Skins state their bonus in ten-thousandths, the psychic rows below in hundredths: 500 here
    // and 5 there are 0.05 each, and together they make the factor 1.1.
    return sum + (set?.GradeType === line.T ? set.GradeAdd / 10_000 : 0);
  }, 0);
  const byPsychic = (psychicRow(line.TongLingLev - 1)?.GradeAdd ?? 0) / 100;
  const pill = tables.Cfg_Item_Data[tables.Cfg_GradePill_Data[line.T]?.MindPill ?? 0];
  // Only worn pieces of this line count, each with its own set and the one for its refinement
  // level; a piece without that level counts as 0.
  const pieces = itemsOf(player).flatMap(({ IId, Pos, HJLev = 0 }) => {
    const row = Pos === WORN ? tables.Cfg_Item_Data[IId] : undefined;
    if (row?.ObjType !== line.T) return [];
    return [row.AttrId, tables.Cfg_GradeEquipHJ_Data[`${row.ObjType}_${row.EquipPart}_${HJLev}`]?.AttrId];
  });
  // In the last entry, psychic levels below the current step count with their full `Count`, and
  // the current one with what has been fed so far.
  return [
    sumOf(rowOf(line)?.AttrId, 1 + bySkins + byPsychic),
    sumOf(pill?.AttrId, line.M),
    tables.Cfg_GradeSoul_Data[line.ZLLev]?.AttrId,
    tables.Cfg_GradeForge_Data[line.CLLev]?.AttrId,
    SKILL_SLOTS.map((slot) => skillRow(line.T, slot, line[`SK${slot}`])?.AttrId),
    pieces,
    tables.Cfg_GradeTongLing_Data.filter(({ Level }) => Level <= line.TongLingStep).map(({ Level, AttrId, Count }) =>
      sumOf(AttrId, Level < line.TongLingStep ? Count : line.TongLingFed),
    ),
  ];
}

/** What one line gives without its skins; nothing while it is closed. */
export function lineShare(player: Player, type: number): Share {
  const line = records(player).get(type);
  return line && shareOf(player, line);
}

/** Every line that has rows in the grade table, by one set of rules. */
export default feature({
  client: 's/m/grade',
  strength: (player) => [...records(player).values()].map((line) => shareOf(player, line)),
  visits: [
    {
      title: 'Advancement: the mount waits for its final break-through',
      query: { veteran: 1, topGrade: FuncType.Horse },
    },
    { title: 'Advancement: the mount is being forged', query: { veteran: 1, topGrade: FuncType.Horse, forging: 1 } },
  ],
  tasks: [
    taskList({
      type: TaskType.TaskType_Grade,
      rows: (player) =>
        rowsOf(tables.Cfg_AchieveTask_Grade_Data).filter((row) => gradeLevelOf(player, row.ClientFuncId)),
      progress: (player, row) => gradeLevelOf(player, row.ClientFuncId),
    }),
  ],
  onVeteran(player) {
    // Grants the items for raising the lines, not the levels themselves.
    grant(player, amountsOf(LINES.map(({ stone, mindPill }) => `${stone}:9999|${mindPill}:200`)));
    grant(
      player,
      Object.values(GRADE_ITEM).map((IId) => ({ IId, N: 999 })),
    );
    const pieces = LINES.flatMap(({ items }) => items.filter((item) => !item.IsPlie));
    grant(
      player,
      pieces.map(({ Id }) => ({ IId: Id, N: 1 })),
    ).forEach((piece, at) => {
      // Nothing here refines a piece, so some come refined.
      piece.HJLev = at % 4;
    });
  },
  onVisit(player, { topGrade, forging }) {
    openLines(player);
    const line = records(player).get(Number(topGrade));
    // The last star of the last level. A missing or unknown `topGrade` finds no line, and the
    // visit ends without a change.
    const last = line && rowsOf(rowsOf(levelsOf(line.T)).at(-1)).at(-1);
    if (!last) return;
    Object.assign(line, { L: last.Level, S: last.Star, P: 0 }, forging && { CLLev: 1, CLExp: 60 });
    awardLevel(player, line);
  },
  commands: {
    setgrade(player, T, L, S) {
      const line = records(player).get(T);
      // Only a level and star that have a row are accepted, as the other steps look up their costs
      // and caps by them.
      if (!line || !levelsOf(T)?.[L]?.[S]) return;
      player.send(ProtoId.S2CUserGrade_ID, { Grades: [Object.assign(line, { L, S, P: 0 })] });
    },
  },
  onOpened(player) {
    const Grades = openNewLines(player);
    if (Grades.length) player.send(ProtoId.S2CUserGrade_ID, { Grades });
  },
  onLogin(player) {
    openNewLines(player);
    // Set after the lines are opened, so those of the very first login stay undressed while later
    // ones show their look.
    past(player).hasPlayed = true;
    player.send(ProtoId.S2CUserGrade_ID, { Grades: [...records(player).values()] });
  },
  answers: {
    C2SGradeUp(player, request, respond) {
      const { T, F } = request;
      const line = records(player).get(T);
      // The psychic steps need a line that has a psychic side and their own function open, on top
      // of the open line.
      const isClosed = PSYCHIC_STEPS.includes(F) && !(line?.TongLingStep && isOpen(player, FuncType.HorseTongLing));
      const Tag = line && !isClosed ? (STEPS[F]?.(player, line, request) ?? TAG.failed) : TAG.closed;
      // The changed line goes out before the answer, so the client has the new values when the tag
      // arrives.
      if (line && !Tag) player.send(ProtoId.S2CUserGrade_ID, { Grades: [line] });
      respond({ Tag, T, F });
    },
  },
});
