/** The family arena: teams of three, their series, and the weekly rankings. */

import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { toAttrLists } from '#m/mgr/RoleMD';
import { Outcome } from '#s/m/result/kinds';
import { ARENA_HOURS, FamCptFn, TEAM_SIZE } from '#s/m/sect/famCpt/ids';
import { decideFight } from '#sandbox/features/fight';
import {
  amountsOf,
  attrs,
  CAST,
  daily,
  dayOf,
  draw,
  feature,
  grant,
  isFighting,
  isInGame,
  isOpen,
  luck,
  ownTeam,
  type Player,
  pay,
  person,
  postMail,
  prizes,
  rowsOf,
  setAttrs,
  shownAttrs,
  slice,
  startFight,
  TAG,
  tables,
  teamOf,
  timetable,
} from '#sandbox/services';
import { ownId, whoIs } from '#sandbox/services/people';
import { ARENA_PRIZE, FAMILY_TAG } from '#table/family';
import { ARENA_TAG, SCORE } from '#table/familyArena';
import { ITEM } from '#table/items';
import { SECT_TAG } from '#table/sect';
import { ProtoId } from '#types/proto';
import { type Family, families, familyOf } from './roster';

/**
 * Runs a daily arena in which the player and two relatives meet three members of another family. A
 * match request picks the opponents and keeps them in the state; the fight request must name the
 * first of them and uses them up. One fight is played and the other two are decided at once, and
 * the majority sets the score and the prize. Scores feed the rankings, which the weekly timetable
 * pays out before it resets the player's score. Both requests pass the same refusal check, and
 * changes to the team or the counts are sent by tellTeam.
 */
const BUYS = 5;
const PRICE_STEP = 10;
const RIVALS = 4;

const hours = timetable({
  title: 'Family arena',
  phases: { open: ARENA_HOURS.from, closed: ARENA_HOURS.until },
  onPhase: (player) => tellState(player),
});
const week = timetable({
  title: 'Family arena rewards',
  repeats: 7,
  phases: { settled: `7 ${ARENA_HOURS.until}` },
  onPhase: (player) => settle(player),
});

/**
 * invited holds the partners for slots 1 and 2, with 0 for an empty slot. toldTeam is the line-up
 * last sent, and stays empty until the first sending.
 */
const state = slice(() => ({ invited: [0, 0], score: 0, enemies: [] as number[], toldTeam: '' }));
const today = daily(() => ({ fought: 0, bought: 0 }));
const matchPrizes = prizes({
  name: '家族竞技场次',
  period: dayOf,
  reached: (player) => rowsOf(tables.Cfg_FamilyJJC_Round_Data).filter(({ Round }) => Round <= today(player).fought),
  goods: (_, { Prize }) => Prize,
});

const isKin = (player: Player, userId: number) => Boolean(familyOf(player)?.members.some(({ Id }) => Id === userId));
/**
 * The player always stands first. A partner who is no longer in the family shows as 0 though his
 * id stays in the state, so the slot fills again if both are once more in the same family.
 */
const lineUp = (player: Player) => [ownId(player), ...state(player).invited.map((id) => (isKin(player, id) ? id : 0))];
/**
 * With 10 matches a day, 2 bought and 4 fought, 8 are left.
 */
const timesLeft = (player: Player) =>
  Number(tables.Cfg_Config_Family_Data.FamilyJJCTimes) + today(player).bought - today(player).fought;
const isOn = (player: Player) => hours.at(player).phase === 'open';
/**
 * The price rises with each purchase of the day: 10 jade for the first, 20 for the second, 50 for
 * the fifth.
 */
const priceOf = (player: Player) => ({ IId: ITEM.jade, N: PRICE_STEP * (today(player).bought + 1) });
/**
 * Others have no stored score, so theirs is worked out from their might, as a multiple of the
 * points for a loss. A might of 0.5 gives 35 times that.
 */
const scoreOf = (player: Player, userId: number) =>
  userId === ownId(player) ? state(player).score : SCORE.loss * Math.ceil(person(userId).might * 70);
const sumOver = (ids: number[], value: (id: number) => number) => ids.reduce((sum, id) => sum + value(id), 0);
const idsOf = ({ members }: Family) => members.map(({ Id }) => Id);

function cardOf(player: Player, UserId: number) {
  // An empty slot gives an empty card, so the cards keep their positions.
  if (!UserId) return {};
  const who = whoIs(player, UserId);
  const { FightValue, FamilyId, FamilyName, Show_Head, Show_HeadFrame } = who;
  return {
    UserId,
    ...toAttrLists({ ...shownAttrs(who), FightValue, FamilyId, FamilyName, Show_Head, Show_HeadFrame }),
  };
}

/**
 * Those without a score are left out, and a rank of 0 means not ranked. Equal scores keep their
 * input order, so the player, listed after the cast, stands behind whoever he ties with.
 */
function rankings(player: Player) {
  const best = <Place extends { Score: number }>(places: Place[]) =>
    places.filter(({ Score }) => Score).sort((a, b) => b.Score - a.Score);
  const Players = best(
    [...CAST, attrs(player)].map(({ UserId, WorldName, Nick }) => ({
      UserId,
      World: WorldName,
      Name: Nick,
      Score: scoreOf(player, UserId),
    })),
  );
  const Families = best(
    families(player).map((family) => ({ ...family, Score: sumOver(idsOf(family), (id) => scoreOf(player, id)) })),
  );
  const FamilyRank = Families.findIndex(({ Id }) => Id === familyOf(player)?.Id) + 1;
  const MyRank = Players.findIndex(({ UserId }) => UserId === ownId(player)) + 1;
  return {
    Players,
    Families,
    MyRank,
    MyScore: state(player).score,
    FamilyRank,
    FamilyScore: Families[FamilyRank - 1]?.Score,
  };
}

function tellState(player: Player): void {
  player.send(ProtoId.S2CFamilyJJCState_ID, { state: Number(isOn(player)) });
}

function tellTeam(player: Player): void {
  const team = lineUp(player);
  // Kept so that afterChange can tell whether the client's picture of the team is out of date.
  state(player).toldTeam = `${team}`;
  setAttrs(player, {
    FamilyJJC_Score: state(player).score,
    FamilyJJC_Times: today(player).fought,
    FamilyJJC_TimesLeft: timesLeft(player),
  });
  player.send(ProtoId.S2CFamilyJJCData_ID, {
    State: Number(team.every(Boolean)),
    Member: team.map((id) => cardOf(player, id)),
    Claimed: [...matchPrizes.taken(player)],
  });
}

function tellAll(player: Player): void {
  if (!isOpen(player, FamCptFn.arena)) return;
  tellState(player);
  tellTeam(player);
}

/** The family's prize is for all of its members, also for those who have not fought themselves. */
function settle(player: Player): void {
  if (!isOpen(player, FamCptFn.arena)) return;
  // The ranks must be read before the score is reset below, or the player would drop out of the
  // list.
  const { MyRank, FamilyRank } = rankings(player);
  const rows = tables.Cfg_FamilyJJC_Rank_Data;
  const prizes = [
    ['个人', MyRank, rows[MyRank]?.PlayerPrize],
    ['家族', FamilyRank, rows[FamilyRank]?.FamilyPrize],
  ] as const;
  for (const [whose, rank, goods] of prizes)
    if (goods)
      postMail(player, { title: `家族竞技${whose}排名奖励`, text: `本周${whose}排名第${rank}名，请查收奖励。`, goods });
  state(player).score = 0;
  tellTeam(player);
}

/** What keeps the player from the arena altogether. */
function hindrance(player: Player): number {
  if (!isOpen(player, FamCptFn.arena)) return TAG.closed;
  if (!familyOf(player)) return FAMILY_TAG.noFamily;
  return isOn(player) ? TAG.done : SECT_TAG.notNow;
}

/**
 * Goes from the arena as a whole to the player's own state. Since a full line-up is required here,
 * match and fightSeries can count on three real ids.
 */
function refusal(player: Player): number {
  const closed = hindrance(player);
  if (closed) return closed;
  if (!lineUp(player).every(Boolean)) return ARENA_TAG.noTeam;
  if (timesLeft(player) <= 0) return TAG.noTimes;
  return isFighting(player) ? SECT_TAG.fighting : TAG.done;
}

/** Chooses the opponent: one of the families whose teams are nearest in strength. */
function match(player: Player): void {
  // Counts three fighters at most. For a family these are the first three members in its list, the
  // same ones that become the enemies.
  const strength = (ids: number[]) => sumOver(ids.slice(0, TEAM_SIZE), (id) => whoIs(player, id).FightValue);
  const apart = (family: Family) => Math.abs(strength(idsOf(family)) - strength(lineUp(player)));
  const others = families(player).filter((family) => family !== familyOf(player) && family.members.length >= TEAM_SIZE);
  // Sorts by the gap in strength and draws among the closest four, so the same line-up need not
  // meet the same family each time.
  const rival = draw(luck(player, 'family arena'), others.sort((a, b) => apart(a) - apart(b)).slice(0, RIVALS));
  state(player).enemies = idsOf(rival).slice(0, TEAM_SIZE);
  const [Self, Enemy] = [lineUp(player), state(player).enemies].map((ids) => ids.map((id) => cardOf(player, id)));
  player.send(ProtoId.S2CFamilyJJCJoin_ID, {
    Self,
    Enemy,
    SelfSymbolId: familyOf(player)?.SymbolId,
    TargetSymbolId: rival.SymbolId,
  });
}

/** The reports share one number, since the client ends a series with whichever it played last. */
function fightSeries(player: Player): void {
  const own = state(player);
  // Takes the enemies out of the state, so one match serves for one series. A second fight request
  // finds nobody there and is refused as unmatched.
  const enemies = own.enemies.splice(0);
  // Fighters meet by position, first against first. The player's own fight uses his current team,
  // those of his partners the teams of their persons.
  const [first, ...rest] = lineUp(player).map((id, at) => ({
    kind: BATTLE_TYPE.Family_Fight,
    enemies: teamOf(person(enemies[at])),
    allies: at ? teamOf(person(id)) : ownTeam(player),
  }));
  // The partners' fights are settled before the player's own begins, so onEnd has all three
  // outcomes at hand.
  const later = rest.map((fight) => decideFight(player, fight));
  // Counted at the start, so a series that is broken off still uses up a match.
  today(player).fought++;
  const opening = startFight(player, {
    ...first,
    onEnd(outcome) {
      // With three fights, more than 1.5 means at least two wins.
      const won = [outcome, ...later].filter((each) => each.won).length > TEAM_SIZE / 2;
      const gain = won ? SCORE.win : SCORE.loss;
      // Taken before the score rises, to show how many places were gained. Going from 5th to 3rd
      // gives 2; someone unranked behind 20 players counts as 21st, so reaching 18th gives 3.
      const before = rankings(player);
      own.score += gain;
      const rank = rankings(player).MyRank;
      const prize = amountsOf(won ? ARENA_PRIZE.win : ARENA_PRIZE.loss);
      grant(player, prize);
      tellTeam(player);
      player.send(ProtoId.S2CPrizeReport_ID, {
        Items: prize,
        Type: won ? Outcome.win : Outcome.loss,
        FBType: BATTLE_TYPE.Family_Fight,
        Idx: outcome.report.Idx,
        // Without a score one stands behind the last.
        Data: [own.score, gain, rank, (before.MyRank || before.Players.length + 1) - rank],
      });
    },
  });
  for (const { report } of later) player.send(ProtoId.S2CBattlefieldReport_ID, { ...report, Idx: opening?.report.Idx });
}

/**
 * Slot 0 is the player's own and cannot be changed. An id of 0 clears a slot. Anyone else must be
 * in the family and not yet in the line-up, which also keeps the player from inviting himself.
 */
function invite(player: Player, userId: number, slot: number): number {
  if (slot < 1 || slot >= TEAM_SIZE) return TAG.failed;
  if (userId && (!isKin(player, userId) || lineUp(player).includes(userId))) return FAMILY_TAG.gone;
  state(player).invited[slot - 1] = userId;
  return TAG.done;
}

function claim(player: Player, id: number): number {
  const tag = matchPrizes.claim(player, id);
  return tag === TAG.failed ? ARENA_TAG.fewMatches : tag;
}

function buy(player: Player): number {
  // What is left of the day's matches ends with the arena's hours.
  const closed = hindrance(player);
  if (closed) return closed;
  // A match can be bought only after more have been fought than bought that day. With 2 fought and
  // 1 bought it is allowed; with 2 and 2, or at the start of the day, it is not.
  const mayBuy = today(player).bought < BUYS && today(player).bought < today(player).fought;
  const Tag = mayBuy ? pay(player, priceOf(player)) : TAG.noTimes;
  // Raised after paying, since the price depends on this count.
  if (!Tag) today(player).bought++;
  return Tag;
}

/** The team and the counts go out before the reply. */
function told(player: Player, Tag: number = TAG.done) {
  // A refusal changes nothing, so only success sends the team again.
  if (!Tag) tellTeam(player);
  return { Tag };
}

export default feature({
  client: 's/m/sect/famCpt',
  claims: [matchPrizes],
  timetables: [hours, week],
  visits: [
    {
      title: 'Family arena: a minute before the rankings are settled',
      query: { veteran: 1, arenaScore: 600, now: '2025-06-08T21:59' },
    },
  ],
  onVisit(player, { arenaScore, arenaTeam }) {
    const kin = arenaTeam && familyOf(player);
    // Fills both slots with the first two other members of the family.
    if (kin)
      state(player).invited = idsOf(kin)
        .filter((id) => id !== ownId(player))
        .slice(0, 2);
    if (arenaScore) state(player).score = Number(arenaScore);
  },
  onLogin: tellAll,
  onNewDay: tellAll,
  onOpened: (player, functionId) => functionId === FamCptFn.arena && isInGame(player) && tellAll(player),
  afterChange(player) {
    const { toldTeam } = state(player);
    // An empty toldTeam means the client has not been sent a team yet, so there is nothing to
    // correct.
    if (toldTeam && toldTeam !== `${lineUp(player)}`) tellTeam(player);
  },
  answers: {
    C2SGetFamilyJJCData: (player, _, respond) => respond(told(player)),
    C2SFamilyJJCAdd: (player, { UserId, Pos }, respond) => respond(told(player, invite(player, UserId, Pos))),
    C2SFamilyJJCRecieveAward: (player, { Id }, respond) => respond(told(player, claim(player, Id))),
    C2SFamilyJJCBuyTimes: (player, _, respond) => respond(told(player, buy(player))),
    C2SFamilyJJCRank: (player, _, respond) => respond(rankings(player)),
    C2SFamilyJJCGetBuyInfo(player, _, respond) {
      const { IId, N } = priceOf(player);
      respond({ ItemId: IId, Price: N, BuysLeft: BUYS - today(player).bought });
    },
    C2SFamilyJJCJoin(player, _, respond) {
      const Tag = refusal(player);
      // Only a refusal is answered here; on success match sends the message with both teams.
      if (Tag) respond({ Tag });
      else match(player);
    },
    C2SFamilyJJCFight(player, { UserId }, respond) {
      const Tag = refusal(player) || (state(player).enemies[0] === UserId ? TAG.done : ARENA_TAG.unmatched);
      // The reply goes out before the series starts, so the client has its answer ahead of the
      // battle reports.
      respond({ Tag });
      if (!Tag) fightSeries(player);
    },
  },
});
