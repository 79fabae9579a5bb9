/** What the dungeons bring: places in their rankings, and achievements. */

import { DUNGEON_TAG } from '#s/m/newAct/shenYu/dungeon/ids';
import { SYACT_TYPE } from '#s/m/newAct/shenYu/dungeon/kinds';
import { SYFB_TYPE, SYFBStage, SYStage } from '#s/m/newAct/shenYu/stages';
import { attrs, CAST, grant, isVeteran, type Player, rowsOf, SERVERS, TAG, tables } from '#sandbox/services';
import { whoIs } from '#sandbox/services/people';
import type { DungeonDeed } from '#table/domainDungeon';
import { ProtoId } from '#types/proto';
import { dungeonDeeds, fightOf, kindOf } from './dungeonGame';
import { campOf, ownCamp } from './member';
import { showOf } from './people';
import { goodsOf, prizeOf } from './rewards';
import { dungeonOf, hasTakenPart, perSeason, stageOf } from './season';

/**
 * These two rank groups, servers or camps, by the sum of their people's scores; the other kinds
 * rank single persons.
 */
const SIDE_KINDS = [SYACT_TYPE.GQ_SIDE, SYACT_TYPE.TG_SIDE];
const SHOWN = 20;
/**
 * The score that a veteran starts with in each dungeon already over. Without one the score would
 * be 0, which `scores` drops, and the veteran would have no place.
 */
const TAKEN_PART = 640;

/** A veteran has fought in the dungeons that are over. */
const held = perSeason((player) => ({
  deeds: new Map<string, number>(foughtBefore(player).map((kind) => [keyOf(kind, 1), 12])),
  /** Of dungeons that the player has seen end. */
  finals: new Map<SYFB_TYPE, { id: number; score: number }[]>(),
  /** The own score of those that went without the player. */
  scores: new Map<SYFB_TYPE, number>(foughtBefore(player).map((kind) => [kind, TAKEN_PART])),
  achieved: new Set<number>(),
  claimed: new Set<SYACT_TYPE>(),
}));

/**
 * A deed is counted per dungeon, so the same deed in the other dungeon has a count of its own.
 */
const keyOf = (kind: SYFB_TYPE, deed: DungeonDeed) => `${kind}_${deed}`;
const foughtBefore = (player: Player) =>
  isVeteran(player) ? [SYFB_TYPE.GQ, SYFB_TYPE.TG].filter((kind) => isOver(player, kind)) : [];

/** What the player does in a dungeon counts for its achievements. */
dungeonDeeds.count = (player, deed, amount = 1) => {
  const { deeds } = held(player);
  const key = keyOf(kindOf(player), deed);
  const before = deeds.get(key) ?? 0;
  // Stored before the player is told, because `tellAchievements` reads the counts from this map.
  deeds.set(key, before + amount);
  // True only for the deed that crosses the target, so the list is not sent again for every deed
  // after it. With a target of 10, going from 8 to 11 tells the player; going from 11 to 12 does
  // not.
  const isReached = ({ Type, CounterType, TargetCount }: { Type: number; CounterType: number; TargetCount: number }) =>
    Type === kindOf(player) && CounterType === deed && before < TargetCount && before + amount >= TargetCount;
  if (rowsOf(tables.Cfg_GodActivityAch_Data).some(isReached)) tellAchievements(player);
};

export function tellAchievements(player: Player): void {
  const { deeds, achieved } = held(player);
  const Achs = rowsOf(tables.Cfg_GodActivityAch_Data).map(({ Id, Type, CounterType }) => ({
    Id,
    Count: deeds.get(keyOf(Type, CounterType)) ?? 0,
    IsClaimed: achieved.has(Id),
  }));
  player.send(ProtoId.J2CSZZoneAch_ID, { Achs });
}

/** Empty for one that is not reached, or was paid. */
function takeAchievement(player: Player, id: number): string {
  // `achieved` holds the achievements whose prize was taken, not those merely reached; whether one
  // is reached is worked out from `deeds`.
  const { deeds, achieved } = held(player);
  const row = tables.Cfg_GodActivityAch_Data[id];
  const isDone = !!row && (deeds.get(keyOf(row.Type, row.CounterType)) ?? 0) >= row.TargetCount;
  if (!isDone || achieved.has(id)) return '';
  achieved.add(id);
  return row.Prize;
}

export function claimAchievement(player: Player, Id: number): void {
  // Read before the take, which adds the id itself; afterwards a first claim would look like a
  // repeated one.
  const isTaken = held(player).achieved.has(Id);
  const goods = takeAchievement(player, Id);
  const Tag = isTaken ? TAG.taken : goods ? TAG.done : DUNGEON_TAG.nothingToClaim;
  grant(player, goods);
  player.send(ProtoId.J2CSZZoneAchPrize_ID, { Tag, Id, Prize: prizeOf(goods) });
  if (!Tag) tellAchievements(player);
}

// Rankings

/** Of the sides and of single players alike: the outer dungeon's kinds are odd. */
const dungeonKind = (kind: SYACT_TYPE) => (kind % 2 ? SYFB_TYPE.GQ : SYFB_TYPE.TG);

/**
 * Over once the season has moved past the dungeon's stage, or while the dungeon's own stage says
 * so. Any kind but GQ is judged as TG.
 */
function isOver(player: Player, kind: SYFB_TYPE): boolean {
  const stage = stageOf(player);
  if (kind === SYFB_TYPE.GQ) return stage > SYStage.WY || dungeonOf(player) === SYFBStage.GQ_OVER;
  return stage > SYStage.NY || dungeonOf(player) === SYFBStage.TG_OVER;
}

/** A dungeon that the player did not watch went as the people's strength has it. */
function scores(player: Player, kind: SYFB_TYPE): { id: number; score: number }[] {
  const { finals, scores: own } = held(player);
  const { people, own: self, hasBegun } = fightOf(player);
  const isRunning = hasBegun && kindOf(player) === kind;
  // Kept results go first, then the live scores of a fight that has begun. In both lists the
  // player stands first, and as the sorting is stable, wins a tie.
  const known = finals.get(kind) ?? (isRunning ? [self, ...people] : undefined);
  // Worked out from fixed values, not drawn, so that places stay the same from one call to the
  // next. A might of 0.5 and a UserId of 10 give 350 + 3 = 353. The player stands last here and
  // loses a tie.
  const unseen = () => [
    ...CAST.map(({ UserId, might }) => ({ id: UserId, score: Math.ceil(700 * might) + (UserId % 7) })),
    { id: attrs(player).UserId, score: own.get(kind) ?? 0 },
  ];
  return (known ?? (isOver(player, kind) || own.has(kind) ? unseen() : [])).filter(({ score }) => score > 0);
}

function places(player: Player, kind: SYACT_TYPE) {
  const dungeon = dungeonKind(kind);
  const single = scores(player, dungeon);
  if (!SIDE_KINDS.includes(kind)) {
    return single
      .toSorted((a, b) => b.score - a.score)
      .map(({ id, score }) => ({
        isOwn: id === attrs(player).UserId,
        Point: score,
        Show: showOf(player, id),
        Camp: campOf(id),
      }));
  }
  const isOuter = dungeon === SYFB_TYPE.GQ;
  const sides = new Map<number, number>();
  // Scores of 700 and 350 from one side and 900 from another give 1050 against 900, so the first
  // side leads without having the best fighter. A side with no score above 0 is not listed.
  for (const { id, score } of single) {
    const side = isOuter ? whoIs(player, id).LoginAreaId : campOf(id);
    sides.set(side, (sides.get(side) ?? 0) + score);
  }
  const own = isOuter ? attrs(player).LoginAreaId : ownCamp(player);
  return [...sides]
    .sort(([, a], [, b]) => b - a)
    .map(([side, Point]) => {
      const server = SERVERS.find(({ id }) => id === side);
      const Show = isOuter ? { WorldName: server?.world ?? '', AreaId: side, Xianzong: server?.sect ?? '' } : {};
      return { isOwn: side === own, Point, Show, Camp: isOuter ? 0 : side };
    });
}

export function tellRank(player: Player, Kind: SYACT_TYPE): void {
  if (!(Kind in SYACT_TYPE)) return;
  const all = places(player, Kind);
  // Searched in the whole ranking, not just the part that is sent, so a player in place 25 still
  // learns it. Without a place this is -1, which gives Index 0 and Point 0.
  const at = all.findIndex(({ isOwn }) => isOwn);
  player.send(ProtoId.J2CSZZoneRank_ID, {
    Kind,
    Index: at + 1,
    Point: all[at]?.Point ?? 0,
    Items: all.slice(0, SHOWN).map(({ Point, Show, Camp }, index) => ({ Index: index + 1, Point, Show, Camp })),
    IsOver: isOver(player, dungeonKind(Kind)),
    IsClaimed: held(player).claimed.has(Kind),
  });
}

export const RANK_KINDS = [SYACT_TYPE.GQ_SIDE, SYACT_TYPE.TG_SIDE, SYACT_TYPE.GQ_SELF, SYACT_TYPE.TG_SELF];

/** Of a ranking that stands; empty for a place without one, or that was paid. */
function takeRank(player: Player, kind: SYACT_TYPE): string {
  // Places count from 1, and 0 means none. This does not check that the ranking is over;
  // `claimRank` does so before calling, and other callers must see to it.
  const place = places(player, kind).findIndex(({ isOwn }) => isOwn) + 1;
  const row = tables.Cfg_GodTGRankPrize_Data[tables.Cfg_GodTGRankPrize_AwardId[`${kind}_${place}`] ?? 0];
  if (!row || held(player).claimed.has(kind)) return '';
  // Marked only once a prize row is found, so a place without a prize is never shown as claimed.
  held(player).claimed.add(kind);
  return goodsOf(player, row.FuirstRewards);
}

export function claimRank(player: Player, Kind: SYACT_TYPE): void {
  const isTaken = held(player).claimed.has(Kind);
  // An unknown kind is answered with `nothingToClaim`, whereas `tellRank` stays silent.
  const goods = Kind in SYACT_TYPE && isOver(player, dungeonKind(Kind)) ? takeRank(player, Kind) : '';
  const Tag = isTaken ? TAG.taken : goods ? TAG.done : DUNGEON_TAG.nothingToClaim;
  grant(player, goods);
  player.send(ProtoId.J2CSZZoneRankPrize_ID, { Tag, Kind, Prize: prizeOf(goods) });
  if (!Tag) tellRank(player, Kind);
}

/**
 * Takes whatever is still unclaimed and marks it, so a later claim is answered as taken. It grants
 * nothing: the caller has to hand out the returned goods, among which empty strings stand for
 * nothing due. Rankings need the player to have taken part; achievements depend on their counts
 * alone.
 */
export function takeDungeonPrizes(player: Player) {
  const ranks = hasTakenPart(player) ? RANK_KINDS : [];
  const achievements = rowsOf(tables.Cfg_GodActivityAch_Data);
  return [ranks.map((kind) => takeRank(player, kind)), achievements.map(({ Id }) => takeAchievement(player, Id))];
}

/** The stage ends, and its ranking stands. */
export function keepScore(player: Player): void {
  const { kind, own, people, hasBegun } = fightOf(player);
  const { finals } = held(player);
  // The first result stays, and a repeated call changes nothing. Ids and scores are copied, so
  // later changes to the fighters cannot move a final place. If the fight never began nothing is
  // kept, and `scores` falls back to its worked-out list.
  if (hasBegun && !finals.has(kind))
    finals.set(
      kind,
      [own, ...people].map(({ id, score }) => ({ id, score })),
    );
}
