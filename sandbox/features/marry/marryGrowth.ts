/*
 * Raises what a couple owns and turns it into strength and task progress. Most requests run inside
 * `asCouple`, which refuses single players, sends the result tag and, on success, the changed
 * part. Ring, intimacy and token levels go through `feed`, which pays in pieces of experience;
 * gears, skills and the house go through `raise`, which takes its steps and costs from the tables.
 * Deeds are counted along the way in the shared `couple` and `today` state, where `sharesOf` reads
 * them for the tasks.
 */
import type { Row } from '#m/cfg/Config';
import { WHOLE } from '#m/uts/numbers';
import { MarryFn, WedItem, WedSkill } from '#s/m/marry/ids';
import { TaskType } from '#s/m/task/TaskType';
import {
  dayOf,
  feature,
  findItems,
  isOpen,
  type Player,
  pay,
  prizes,
  raise,
  removeItems,
  rowsOf,
  type Share,
  sumOf,
  TAG,
  tables,
  taskList,
} from '#sandbox/services';
import { ITEM } from '#table/items';
import { WED_DEED, WED_TAG } from '#table/marry';
import { ProtoId } from '#types/proto';
import {
  asCouple,
  changeRing,
  countDeed,
  couple,
  gearOfRing,
  isMarried,
  partnerKeepsPace,
  tellIntimacy,
  tellRing,
  tellRoom,
  tellTokens,
  today,
} from './couple';
import { meetsUnlock } from './rings';

type Token = ReturnType<typeof couple>['tokens'][number];
type TaskRow = Row<'Cfg_WeddingDayTask_Data'>;

/**
 * What `feed` needs to know about one line of levels.
 */
interface Feeding {
  kind: WedItem;
  /**
   * The most pieces to use; fewer are taken when the top is reached.
   */
  count: number;
  /** The experience that leads out of this level; none at the top. */
  needAt(level: number): number | undefined;
  /**
   * Above 0 turns on the `autoBuy` option of `pay`.
   */
  autoBuy: number;
  /**
   * Counted once for each piece used; without it nothing is counted.
   */
  deed?: number;
}

/** Feeds piece by piece, and takes none beyond the top level. */
function feed(player: Player, line: { Level: number; Exp: number }, feeding: Feeding): number {
  const { kind, count, needAt, autoBuy, deed } = feeding;
  const item = tables.Cfg_WeddingItem_Data[kind];
  // A missing item row gets the same answer as a line at its top.
  if (!item || !needAt(line.Level)) return TAG.atTop;
  // Works on copies, so that a payment that fails leaves the line as it was.
  let { Level, Exp } = line;
  let N = 0;
  // Finds out how many pieces are really used before anything is paid.
  for (; N < count && needAt(Level); N++) {
    Exp += item.Exp;
    // One piece may lift several levels. With needs of 10 and 20 at levels 1 and 2, an `Exp` of 33
    // at level 1 leaves 23 at level 2, then 3 at level 3. At the top there is no need, so the loop
    // ends and the rest stays as `Exp`.
    for (let need = needAt(Level); need && Exp >= need; need = needAt(++Level)) Exp -= need;
  }
  const unpaid = pay(player, { IId: item.ItemId, N }, { autoBuy: autoBuy > 0 });
  if (unpaid) return unpaid;
  line.Level = Level;
  line.Exp = Exp;
  if (deed) countDeed(player, deed, N);
  return TAG.done;
}

/**
 * The cap grows with the ring's `GmLevel`, so a ring at its top can become feedable again. The
 * need stands in the row of the next level: with a cap of 10, level 9 reads row 10 and level 10
 * gets undefined.
 */
function ringNeedAt(player: Player, level: number): number | undefined {
  const { GmLevel } = couple(player).ring;
  const cap =
    Number(tables.Cfg_Config_Wedding.RingBLMax) + (tables.Cfg_WeddingRingGMLevel_Data[GmLevel]?.LevelAdd ?? 0);
  return level < cap ? tables.Cfg_WeddingRingLevel_Data[level + 1]?.Exp : undefined;
}

/**
 * Here the need stands in the row of the current level, unlike the ring's. The next row must exist
 * too, or the last level would lead nowhere.
 */
function intimacyNeedAt(level: number): number | undefined {
  const rows = tables.Cfg_Intimacy_LevelUp_Data;
  return rows[level + 1] && rows[level]?.Exp;
}

function feedRing(player: Player, count: number, autoBuy: number): number {
  const needAt = (level: number) => ringNeedAt(player, level);
  return feed(player, couple(player).ring, {
    kind: WedItem.ring,
    count,
    needAt,
    autoBuy,
    deed: WED_DEED.ringStones,
  });
}

function feedIntimacy(player: Player, count: number, autoBuy: number): number {
  return feed(player, couple(player).intimacy, {
    kind: WedItem.intimacy,
    count,
    needAt: intimacyNeedAt,
    autoBuy,
    deed: WED_DEED.flowers,
  });
}

/** Whether the couple has raised what this deed feeds as far as it goes. */
function isFull(player: Player, deed: number): boolean {
  const { ring, intimacy } = couple(player);
  if (deed === WED_DEED.flowers) return !intimacyNeedAt(intimacy.Level);
  return deed === WED_DEED.ringStones && !ringNeedAt(player, ring.Level);
}

/** They are the couple's: a parting closes the list, and what was reached comes by mail. */
const intimacyRewards = prizes({
  name: '亲密度',
  period: () => 0,
  isOpen: isMarried,
  // Offers each level up to the current one that has a prize; level 3 offers those of 1 to 3.
  reached: (player) =>
    rowsOf(tables.Cfg_Intimacy_LevelUp_Data)
      .filter(({ Level, Prize }) => Prize && Level <= couple(player).intimacy.Level)
      .map(({ Level, Prize }) => ({ Id: Level, Prize })),
  goods: (_, { Prize }) => Prize,
  // Claims are kept in the couple's own state, because `tellIntimacy` sends that list to the
  // client.
  taken: (player) => couple(player).intimacy.Received,
  take: (player, ids) => void couple(player).intimacy.Received.push(...ids),
});

/**
 * A level not reached yet gets its own tag before the prizes are asked.
 */
const claimReward = (player: Player, level: number) =>
  level > couple(player).intimacy.Level ? WED_TAG.unmet : intimacyRewards.claim(player, level);

/**
 * An unknown id, a used ring and an item that is no ring all count as gear 0 and are refused. So
 * is a ring of equal gear, since only a higher one may replace the worn one.
 */
function wearBetterRing(player: Player, id: string): number {
  const [held] = findItems(player, [id]) ?? [];
  const gear = held && !held.State ? (gearOfRing(held.IId)?.Level ?? 0) : 0;
  if (gear <= couple(player).ring.Gear) return TAG.fewItems;
  changeRing(player, held);
  return TAG.done;
}

/**
 * Turns rings into `GmExp`, used ones included. The whole list is checked first, so one wrong id
 * costs no ring.
 */
function consumeRings(player: Player, ids: string[]): number {
  const { ring } = couple(player);
  // A function, because `GmLevel` changes during the loop and the row must be looked up anew.
  const next = () => tables.Cfg_WeddingRingGMLevel_Data[ring.GmLevel + 1];
  const rings = findItems(player, ids);
  if (!next()) return TAG.atTop;
  if (!rings?.every(({ IId }) => gearOfRing(IId))) return TAG.fewItems;
  for (const held of rings) {
    // At the top the remaining rings stay in the bag.
    if (!next()) break;
    ring.GmExp += gearOfRing(held.IId)?.GmExp ?? 0;
    removeItems(player, [held]);
    // Carries over like `feed`: with needs of 5 and 10, an `Exp` of 17 passes two levels and
    // leaves 2.
    for (let row = next(); row && ring.GmExp >= row.Exp; row = next()) {
      ring.GmExp -= row.Exp;
      ring.GmLevel++;
    }
  }
  return TAG.done;
}

function raiseRingSkill(player: Player, skillId: number, type: WedSkill): number {
  const { ring } = couple(player);
  const skill = ring[type === WedSkill.common ? 'CommonSkills' : 'ExclusiveSkills'].find(({ I }) => I === skillId);
  const top = tables.Cfg_WeddingRingSkill_Data[skillId]?.Max_Level ?? 0;
  if (!skill) return TAG.failed;
  return raise(player, skill, 'L', {
    // One cost row covers a band of levels, so the first row whose `Max_Level` lies above the
    // level applies; this needs the rows in ascending order. At the skill's own top there is no
    // step.
    step: (level) => (level < top ? tables.Cfg_RingSkillLevel_Data.find((row) => level < row.Max_Level) : undefined),
    // The unlock condition matters for the first level only; a skill already learnt may go on.
    refusal: () => (skill.L || meetsUnlock(skillId, ring) ? TAG.done : WED_TAG.unmet),
    cost: (row) => row.Item_Id,
  });
}

/**
 * Finds the token before the marriage is checked, but works on it only afterwards. An unknown id
 * is answered as closed, and as the token is sent on success alone, it is defined by then.
 */
function withToken(player: Player, id: number, work: (token: Token) => number): void {
  const Token = couple(player).tokens.find(({ Id }) => Id === id);
  asCouple(
    player,
    () => (Token && isOpen(player, MarryFn.token) ? work(Token) : TAG.closed),
    () => player.send(ProtoId.S2CWeddingToken_ID, { Token }),
  );
}

function raiseTokenGear(player: Player, Token: Token): number {
  const tag = raise(player, Token, 'Gear', {
    // The list counts from 0 while grades count from 1, so the current grade is also the index of
    // the next one.
    step: (gear) => tables.Cfg_WeddingTokenGear_Data[Token.Id]?.[gear],
    cost: (row) => `${row.ItemId}:1`,
  });
  if (tag) return tag;
  // The first grade also brings level 1; later grades keep the level that was reached.
  Token.Level ||= 1;
  partnerKeepsPace(player);
  return TAG.done;
}

/**
 * Rows count from 0, hence the `- 1`; level 0 looks up -1, finds nothing and adds nothing. The
 * buff multiplies the grade's attributes: a `BuffEffect` of a tenth of `WHOLE` gives 1.1 times.
 */
function tokenStrength({ Id, Gear, Level, BuffLevel, Skills }: Token): Share {
  const gears = tables.Cfg_WeddingTokenGear_Data[Id];
  return [
    tables.Cfg_WeddingTokenLevel_Data[Id]?.[Level - 1]?.AttrId,
    Gear ? sumOf(gears?.[Gear - 1]?.AttrId, 1 + (gears?.[BuffLevel - 1]?.BuffEffect ?? 0) / WHOLE) : undefined,
    Skills.map(({ I, L }) => tables.Cfg_WeddingTokenSkill_Data[Id]?.[I]?.[L - 1]?.AttrId),
  ];
}

/** What each of the two has done for a task. The partner keeps pace with ring and house; a single player works alone. */
function sharesOf(player: Player, { Id, Type, CounterType, Param }: TaskRow) {
  const { ring, room, tokens, deeds } = couple(player);
  const gears = (whose: 'Gear' | 'PartnerGear') => tokens.reduce((sum, token) => sum + token[whose], 0);
  // The level is credited to both, so a married couple's sum is twice the level: ring level 6
  // counts as 12.
  const both = (My: number) => ({ Id, My, Partner: isMarried(player) ? My : 0 });
  if (CounterType === WED_DEED.ringLevel) return both(ring.Level);
  if (CounterType === WED_DEED.roomLevel) return both(room.Level);
  if (CounterType === WED_DEED.tokenGears) return { Id, My: gears('Gear'), Partner: gears('PartnerGear') };
  const isOfDay = Type === TaskType.TaskType_WeddingDay;
  // Day tasks read the counts that start afresh daily, the others those of the couple. A deed not
  // done yet has no entry and counts as 0.
  const { My, Partner } = (isOfDay ? today(player).deeds : deeds)[CounterType] ?? { My: 0, Partner: 0 };
  // What takes no more would leave the day's task undone for ever.
  const least = isOfDay && isFull(player, CounterType) ? Param / 2 : 0;
  // Half of `Param` each makes the sum reach it: with a `Param` of 10 and 3 done by each, both
  // shares become 5.
  return { Id, My: Math.max(My, least), Partner: Math.max(Partner, least) };
}

const coupleTasks = (type: TaskType, rows: TaskRow[], name: string, period: typeof dayOf) =>
  taskList({
    type,
    name,
    period,
    // While the function is closed the list is empty.
    rows: (player) => (isOpen(player, MarryFn.tasks) ? rows : []),
    progress(player, row) {
      const { My, Partner } = sharesOf(player, row);
      return My + Partner;
    },
  });

/** What a couple raises: intimacy, ring, house and tokens; and the tasks that count it. */
export default feature({
  client: 's/m/marry',
  claims: [intimacyRewards],
  // A single player gets nothing from these, though house and tokens are kept; marrying again
  // brings their strength back.
  strength(player) {
    if (!isMarried(player)) return undefined;
    const { ring, room, intimacy, tokens } = couple(player);
    const rows = [
      tables.Cfg_WeddingRingGear_Data[ring.Gear],
      tables.Cfg_WeddingRingLevel_Data[ring.Level],
      tables.Cfg_WeddingRingGMLevel_Data[ring.GmLevel],
      tables.Cfg_WeddingRoomGear_Data[room.Gear],
      tables.Cfg_WeddingRoomLevel_Data[room.Level],
      tables.Cfg_Intimacy_LevelUp_Data[intimacy.Level],
    ];
    // Skills at level 0 are not learnt yet and add nothing.
    const skills = [...ring.CommonSkills, ...ring.ExclusiveSkills].filter(({ L }) => L);
    return [
      rows.map((row) => row?.AttrId || undefined),
      skills.map(({ I, L }) => sumOf(tables.Cfg_WeddingRingSkill_Data[I]?.SkillIncId, L)),
      tokens.map(tokenStrength),
    ];
  },
  tasks: [
    coupleTasks(TaskType.TaskType_WeddingDay, tables.Cfg_WeddingDayTask_Data, '情缘每日任务', dayOf),
    coupleTasks(TaskType.TaskType_WeddingOnce, tables.Cfg_WeddingOneTask_Data, '情缘任务', () => 0),
  ],
  onSpent(player, cost) {
    // Counts the amount of jade, not the number of payments.
    for (const { IId, N } of cost) if (IId === ITEM.jade) countDeed(player, WED_DEED.jade, N);
  },
  // Counts one for the recharge, whatever its size.
  onCharged: (player) => countDeed(player, WED_DEED.charges),
  answers: {
    C2SWeddingRing: tellRing,
    C2SWeddingIntimacy: tellIntimacy,
    C2SAllWeddingToken: tellTokens,
    C2SGetWeddingTask(player, _, respond) {
      const shares = (rows: TaskRow[]) => rows.map((row) => sharesOf(player, row));
      const [DayTask, OneTask] = [tables.Cfg_WeddingDayTask_Data, tables.Cfg_WeddingOneTask_Data].map(shares);
      respond({ DayTask, OneTask });
    },
    C2SWeddingIntimacyLevelUp: (player, { Num, AutoBuy }) =>
      asCouple(player, () => feedIntimacy(player, Num, AutoBuy), tellIntimacy),
    C2SWeddingIntimacyReward: (player, { Level }) => asCouple(player, () => claimReward(player, Level), tellIntimacy),
    C2SWeddingRingLevelUp: (player, { Num, AutoBuy }) =>
      asCouple(player, () => feedRing(player, Num, AutoBuy), tellRing),
    C2SWeddingRingGearUp: (player, { Id }) => asCouple(player, () => wearBetterRing(player, Id), tellRing),
    C2SWeddingRingGMLevelUp: (player, { Ids }) => asCouple(player, () => consumeRings(player, Ids), tellRing),
    C2SWeddingRingSkillLevelUp: (player, { SkillId, Type }) =>
      asCouple(player, () => raiseRingSkill(player, SkillId, Type), tellRing),
    C2SWeddingRoomLevelUp(player, { Levels }) {
      const work = () =>
        raise(player, couple(player).room, 'Level', {
          // The house pays for a level by the row of the level it goes to, and `most` passes on
          // how many levels were asked for.
          step: (level) => tables.Cfg_WeddingRoomLevel_Data[level + 1],
          cost: (row) => `${row.Item}:${row.Num}`,
          most: Levels,
        });
      asCouple(player, work, tellRoom);
    },
    C2SWeddingRoomGearUp(player) {
      const rows = tables.Cfg_WeddingRoomGear_Data;
      const work = () =>
        raise(player, couple(player).room, 'Gear', {
          // A gear is paid for by the row of the current gear, and the next row must exist for
          // there to be a step.
          step: (gear) => rows[gear + 1] && rows[gear],
          cost: (row) => `${row.ItemID}:${row.Num}`,
        });
      asCouple(player, work, tellRoom);
    },
    C2SWeddingTokenGearUp: (player, { Id }) => withToken(player, Id, (token) => raiseTokenGear(player, token)),
    C2SWeddingTokenLevelUp: (player, { Id, AutoBuy }) =>
      withToken(player, Id, (token) => {
        const rows = tables.Cfg_WeddingTokenLevel_Data[Id] ?? [];
        // One request feeds the pieces named for the next level. Past the last row the count is 0
        // and `feed` answers that the top is reached.
        const feeding = { kind: WedItem.token, count: rows[token.Level]?.ItemNum ?? 0, autoBuy: AutoBuy };
        // A token without a grade is not owned yet and cannot be fed.
        return token.Gear ? feed(player, token, { ...feeding, needAt: (level) => rows[level]?.Exp }) : WED_TAG.unmet;
      }),
    C2SWeddingTokenBuffLevelUp: (player, { Id }) =>
      withToken(player, Id, (token) => {
        // The buff may not pass the lower of the two grades: with 3 and 2, a buff of 2 has to wait
        // for the partner. It costs nothing.
        if (Math.min(token.Gear, token.PartnerGear) <= token.BuffLevel) return WED_TAG.unmet;
        token.BuffLevel++;
        return TAG.done;
      }),
    C2SWeddingTokenSkillLevelUp: (player, { Id, SkillId }) =>
      withToken(player, Id, ({ Gear, Skills }) => {
        const skill = Skills.find(({ I }) => I === SkillId);
        if (!skill) return TAG.failed;
        return raise(player, skill, 'L', {
          step: (level) => tables.Cfg_WeddingTokenSkill_Data[Id]?.[SkillId]?.[level],
          refusal: (row) => (Gear >= row.Gear ? TAG.done : WED_TAG.unmet),
          // A step without an item number is free, which the empty list expresses.
          cost: (row) => (row.ItemNum ? `${row.ItemId}:${row.ItemNum}` : []),
        });
      }),
  },
});
