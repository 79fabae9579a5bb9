/*
 * Plays short scripts against the real features and checks what the player keeps, pays and is
 * sent. Each test opens a line of its own, sends requests through it, moves its clock by seconds
 * and reads the last messages heard or the player's state. Most cases are rows of a table whose
 * functions take the line, so one test body serves many contests. The recurring pattern is to
 * begin something shortly before a deadline, let the clock cross it, and look at the outcome
 * afterwards.
 */
import { describe, expect, test } from 'vitest';
import { BATTLE_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { MapID } from '#m/cfg/mapKinds';
import { readAttrLists } from '#m/mgr/RoleMD';
import { PracticeTask } from '#s/m/daily/ids';
import { TEAM_KINDS } from '#s/m/fuBen/ids';
import { KingPay } from '#s/m/match/ids';
import { BidType, LotState, PMH_TYPE } from '#s/m/newAct/aunHse/ids';
import { CCType } from '#s/m/newCht/kinds';
import { CounterType } from '#s/m/task/TaskType';
import { openLine } from '#sandbox/core/line.fixture';
import type { Boss } from '#sandbox/features/boss/bosses';
import { historyOf, say } from '#sandbox/features/chat/talk';
import { setAttrs } from '#sandbox/features/role';
import { familyOf } from '#sandbox/features/sect/roster';
import { LAST_STAGE } from '#sandbox/features/stage/stages';
import {
  amountsOf,
  attrs,
  countOf,
  isFighting,
  NEIGHBOURS,
  person,
  rewardOf,
  rowsOf,
  sceneOf,
  sendToMap,
  tables,
} from '#sandbox/services';
import { loadFeatures } from '#sandbox/startSandbox';
import { LAIR_ITEM } from '#table/bossLairs';
import { ITEM } from '#table/items';
import { ProtoId } from '#types/proto';

/**
 * Loaded once for all tests. What must not be shared is the line, which every test opens anew.
 */
const FEATURES = await loadFeatures();
/**
 * In seconds. Half of it lies before the deadline and half after.
 */
const PLAYS_FOR = 20;
/**
 * Finds the daily task that counts stage wins by its counter, so that the test does not depend on
 * the number of its row.
 */
const STAGES_OF_THE_DAY = rowsOf(tables.Cfg_DayPracticeTask_Data).find(
  ({ CounterType: counter }) => counter === CounterType.StageWins,
)?.Id;

type Line = ReturnType<typeof openLine>;

/** On the field the role fights on by itself, until something else is asked for. */
const WAYS = [
  { way: 'in the town', fightsBefore: 0, isCut: false },
  { way: 'on the field', fightsBefore: 60, isCut: false },
  { way: 'cut off in its midst', fightsBefore: 0, isCut: true },
];
type Way = Omit<(typeof WAYS)[number], 'way'>;

/** Begins a fight ten seconds before the end, and plays it until ten seconds after. */
function fightOver(end: string, fight: (line: Line) => void, { fightsBefore, isCut }: Way, map = 0): Line {
  // The offset fixes the end as Beijing time, whatever the zone of the machine. An end at 23:00
  // makes the fight begin at 22:59:50.
  const begins = Date.parse(`${end}+08:00`) - (PLAYS_FOR / 2) * 1000;
  // The line opens earlier by one second for each fight on the field: with 60 of them, at 22:58:50
  // for an end at 23:00.
  const line = openLine(FEATURES, { veteran: 1, now: begins - fightsBefore * 1000 });
  // Each turn plays one stage fight to its end and passes one second, so the clock stands at the
  // planned beginning when the loop is through.
  for (let left = fightsBefore; left > 0; left--) {
    line.send(ProtoId.C2SStageFight_ID);
    line.send(ProtoId.C2SEndFight_ID, { Idx: line.last(ProtoId.S2CBattlefieldReport_ID)?.Idx });
    line.pass(1);
  }
  // The move comes after the stage fights and before the contest's own, which looks for its foe in
  // the scene of that map. A map of 0 leaves the player where he is.
  if (map) sendToMap(line.player, map);
  fight(line);
  // Without this check, a fight that was refused would look like one that took no try.
  expect(isFighting(line.player)).toBe(true);
  // The line is cut before the clock crosses the deadline and restored after it, so the contest
  // closes while the player is away.
  if (isCut) line.player.drop();
  line.pass(PLAYS_FOR);
  if (isCut) line.logIn();
  // The client's word that the fight is over comes ten seconds after the deadline.
  line.send(ProtoId.C2SEndFight_ID, { Idx: line.last(ProtoId.S2CBattlefieldReport_ID)?.Idx });
  line.pass(3);
  // The list is asked for anew, so that the checks read the letters as they are after the
  // settlement.
  line.send(ProtoId.C2SMailList_ID);
  return line;
}

/**
 * Strikes the first foe of the scene by a request, as a client would.
 */
function strike({ send, player }: Line): void {
  send(ProtoId.C2SStartFight_ID, { Type: UNIT_TYPE.Monster, Id: sceneOf(player)?.foes[0].id });
}

/**
 * Attacks through the scene itself and sends no request, unlike the strike above.
 */
function strikeFromAfar({ player }: Line): void {
  const scene = sceneOf(player)!;
  scene.attack(scene.role, scene.foes[0], true);
}

/**
 * Takes the title first and the line later, so that it can stand in for a contest's own check. If
 * no list was heard the answer is undefined, which fails the test for true.
 */
const hasLetter =
  (title = '') =>
  ({ last }: Line) =>
    last(ProtoId.S2CMailList_ID)?.Mails.some(({ Title }) => Title === title);

// Every contest is played in each of the three ways, and the whole row is handed on as the way. A
// contest without a check of its own is settled when its letter has arrived.
describe.each(WAYS)('$way, a fight that runs when its contest closes is settled with it', (way) => {
  test.each([
    {
      contest: 'the rank challenge',
      end: '2025-06-11T23:00',
      fight: ({ send }: Line) => send(ProtoId.C2SBangDanJJFight_ID, { JJId: 1 }),
      letter: '榜单竞技排名奖励',
    },
    {
      contest: 'the extreme challenge',
      end: '2025-06-11T22:00',
      // He joins first and challenges then, both within the ten seconds before the end.
      fight({ send }: Line) {
        send(ProtoId.C2SJoinLimitFight_ID);
        send(ProtoId.C2SChallengeLimitFight_ID);
      },
      letter: '极限挑战排名奖励',
    },
    {
      contest: 'the rare beast',
      end: '2025-06-11T15:15',
      fight({ send }: Line) {
        send(ProtoId.C2SEnterPasture_ID);
        send(ProtoId.C2SPastureFightBoss_ID);
      },
      letter: '珍兽个人排名奖励',
    },
    { contest: 'the sky tower', end: '2025-06-11T20:30', map: MapID.TTBoss, fight: strike, letter: '通天首领排名奖励' },
    { contest: 'the world boss', end: '2025-06-11T18:50', map: MapID.WBos, fight: strike, letter: '世界首领达标奖励' },
    {
      contest: "the arena's day",
      end: '2025-06-12T00:00',
      // The list must be asked for first, for the rival's id and rank are read from its fourth
      // entry. The check afterwards reads the same entry of the last list heard: a rank of 5 there
      // means that a letter must contain "第5名".
      fight({ send, last }: Line) {
        send(ProtoId.C2SJJCList_ID);
        const rival = last(ProtoId.S2CJJCList_ID)!.Roles[3];
        send(ProtoId.C2SJJCFight_ID, { TargetId: rival.UserId, TargetRank: readAttrLists(rival).JJCRank });
      },
      // The place is that of the rival whom he has beaten.
      settled: ({ last }: Line) =>
        last(ProtoId.S2CMailList_ID)?.Mails.some(({ Content }) =>
          Content.includes(`第${readAttrLists(last(ProtoId.S2CJJCList_ID)!.Roles[3]).JJCRank}名`),
        ),
    },
    {
      contest: 'the king contest',
      end: '2025-06-15T22:00',
      // The match is asked for before the fight.
      fight({ send }: Line) {
        send(ProtoId.C2SKingMatch_ID);
        send(ProtoId.C2SKingFight_ID);
      },
      // The star that was won belongs to the week that has ended. Below, so does the score.
      settled: ({ last }: Line) => last(ProtoId.S2CKingInfo_ID)?.KingRank === 0,
      buyTry: ({ send }: Line) => send(ProtoId.C2SKingBuyTimes_ID, { T: KingPay.jade }),
    },
    {
      contest: 'the family arena',
      end: '2025-06-15T22:00',
      // Two members of the family are added before joining. They are taken from places 1 and 2 of
      // the list without the player, which therefore needs at least three names. The opponent is
      // the first enemy in the answer to joining.
      fight({ send, last, player }: Line) {
        const kin = familyOf(player)?.members.filter(({ Id }) => Id !== attrs(player).UserId) ?? [];
        for (const Pos of [1, 2]) send(ProtoId.C2SFamilyJJCAdd_ID, { UserId: kin[Pos].Id, Pos });
        send(ProtoId.C2SFamilyJJCJoin_ID);
        send(ProtoId.C2SFamilyJJCFight_ID, { UserId: last(ProtoId.S2CFamilyJJCJoin_ID)?.Enemy[0].UserId });
      },
      settled: ({ player }: Line) => attrs(player).FamilyJJC_Score === 0,
      buyTry: ({ send }: Line) => send(ProtoId.C2SFamilyJJCBuyTimes_ID),
    },
  ])('$contest', ({ end, map, fight, letter, settled = hasLetter(letter), buyTry }) => {
    const line = fightOver(end, fight, way, map);
    expect(settled(line)).toBe(true);
    // The try that was used up is not sold again before it can be of use.
    const jade = attrs(line.player).Coin3;
    // Only two contests sell tries here. For the others nothing is sent, and the jade is trivially
    // the same.
    buyTry?.(line);
    expect(attrs(line.player).Coin3).toBe(jade);
  });
});

describe.each(WAYS)('$way, a fight that runs over midnight takes no try of the new day', (way) => {
  test.each([
    {
      feature: 'a material instance',
      fight: ({ send }: Line) => send(ProtoId.C2SInstanceMaterialFight_ID, { Id: 1 }),
      left: ({ last }: Line) => last(ProtoId.S2CInstanceMaterialInfo_ID)?.Items[0].L,
    },
    {
      feature: 'a personal boss',
      fight: ({ send }: Line) => send(ProtoId.C2SBossPersonalFight_ID, { Id: 1 }),
      left: ({ last }: Line) => last(ProtoId.S2CBossPersonalInfo_ID)?.Items[0].L,
    },
    {
      feature: 'a VIP boss',
      fight: ({ send }: Line) => send(ProtoId.C2SBossVipStart_ID, { Id: 1 }),
      left: ({ last }: Line) => last(ProtoId.S2CBossVipInfo_ID)?.Items[0].L,
    },
  ])('$feature', ({ fight, left }) => {
    // Filled from within the fight's function, because the line is opened inside fightOver. The
    // tries are thus read after the fights on the field and immediately before the one that
    // matters.
    let before: number | undefined;
    const line = fightOver(
      '2025-06-12T00:00',
      (line) => {
        before = left(line);
        fight(line);
      },
      way,
    );
    // Rules out an empty or missing count, with which the comparison below would prove little.
    expect(before).toBeGreaterThan(0);
    // Reads the last count heard after midnight. A try taken from the new day would make it
    // smaller than the one before.
    expect(left(line)).toBe(before);
  });
});

test.each([
  {
    what: 'a bounty',
    // The bounty is accepted before its scene is entered. The blow itself falls only in the second
    // part, after midnight.
    begin({ send }: Line) {
      send(ProtoId.C2SXuanShangBossAccept_ID);
      send(ProtoId.C2SXuanShangBossJoinScene_ID);
    },
    // Needs the whole line, because the blow goes through the player's scene. The report that it
    // brings is then ended by its index.
    goOn(line: Line) {
      strikeFromAfar(line);
      line.send(ProtoId.C2SEndFight_ID, { Idx: line.last(ProtoId.S2CBattlefieldReport_ID)?.Idx });
    },
    played: ProtoId.S2CXuanShangResult_ID,
    left: ({ last }: Line) => last(ProtoId.S2CXuanShangBossInfo_ID)?.LeftKillTimes,
  },
  {
    what: 'a team instance',
    begin: ({ send }: Line) => send(ProtoId.C2STeamInstanceMatching_ID, { InstanceType: TEAM_KINDS[0] }),
    goOn: ({ send }: Line) => send(ProtoId.C2STeamInstanceStartFight_ID, { InstanceType: TEAM_KINDS[0] }),
    played: ProtoId.S2CTeamInstanceGetReport_ID,
    left: ({ last }: Line) => last(ProtoId.S2CTeamInstanceData_ID)?.Items[0].Times,
  },
  {
    what: "a couple's instance",
    begin: ({ send }: Line) => send(ProtoId.C2SWeddingInsInvite_ID),
    goOn: ({ send }: Line) => send(ProtoId.C2SWeddingInsReport_ID, { Stop: 1 }),
    played: ProtoId.S2CWeddingInsReport_ID,
    left: ({ last }: Line) => last(ProtoId.S2CWeddingState_ID)?.InsTimes,
  },
])('$what that is begun before midnight takes no try of the new day', ({ begin, goOn, played, left }) => {
  // Two seconds before midnight. The first wait of five seconds leads to 00:00:03, where the
  // second part is sent, and the next wait leads to 00:00:23.
  const line = openLine(FEATURES, { veteran: 1, marry: 'old', now: '2025-06-11T23:59:58' });
  const before = left(line);
  begin(line);
  line.pass(5);
  goOn(line);
  line.pass(20);
  // Shows that the thing was really played. Without it, an unchanged count could also mean that
  // nothing had happened.
  expect(line.player.frames.some(({ id }) => id === played)).toBe(true);
  expect(left(line)).toBe(before);
});

// Each case names the way in, the way out, the first blow, and a number that must fall when the
// stay is paid for.
describe('what a stay costs is taken by the first blow, not by the door', () => {
  test.each([
    {
      stay: 'a multi-person boss',
      enter: ({ send }: Line) => send(ProtoId.C2SMultiBossJoinScene_ID, { Id: 1 }),
      leave: ({ send }: Line) => send(ProtoId.C2SMultiBossLeaveScene_ID, { Id: 1 }),
      strike: strikeFromAfar,
      owned: ({ player }: Line) => attrs(player).MultiBoss_Times,
    },
    {
      stay: 'the secret realm',
      enter: ({ send }: Line) => send(ProtoId.C2SBossMiJingJoinScene_ID, { LayerId: 3 }),
      leave: ({ send }: Line) => send(ProtoId.C2SBossMiJingLeaveScene_ID),
      strike: strikeFromAfar,
      owned: ({ player }: Line) => countOf(player, LAIR_ITEM.realmPass),
    },
    {
      stay: 'a trial with bonuses that are bought each time',
      enter: ({ send }: Line) => send(ProtoId.C2SEnterSLFB_ID, { Id: 1 }),
      leave: ({ send }: Line) => send(ProtoId.C2SLeaveSLFB_ID, { Id: 1 }),
      strike: ({ send }: Line) => send(ProtoId.C2SInstanceSLFight_ID, { Id: 1 }),
      // The product falls when either the tries or the ingots do: 2 tries and 100 ingots give 200,
      // and one try less gives 100. Neither may be 0 at the start, or nothing could be less.
      owned: ({ player, last }: Line) =>
        (last(ProtoId.S2CInstanceSLInfo_ID)?.Items[0].L ?? 0) * countOf(player, ITEM.ingot),
    },
  ])('$stay', ({ enter, leave, strike, owned }) => {
    const line = openLine(FEATURES, { veteran: 1, reborn: '2|1', vip: 3 });
    setAttrs(line.player, { SL_Exp_Coin4Auto: 1 });
    const before = owned(line);
    // The first visit ends without a blow: nothing may be taken, and no fight may be left running.
    enter(line);
    leave(line);
    expect([owned(line), isFighting(line.player)]).toEqual([before, false]);
    enter(line);
    // On the second visit he fights a personal boss, which is no part of the stay. That fight must
    // run, and still cost nothing of what the stay asks for.
    line.send(ProtoId.C2SBossPersonalFight_ID, { Id: 1 });
    expect([owned(line), isFighting(line.player, BATTLE_TYPE.Boss_Personal)]).toEqual([before, true]);
    // The other fight is ended first, so that the check after the strike sees a fight of the
    // stay's own.
    line.send(ProtoId.C2SEndFight_ID, { Idx: line.last(ProtoId.S2CBattlefieldReport_ID)?.Idx });
    strike(line);
    expect(isFighting(line.player)).toBe(true);
    expect(owned(line)).toBeLessThan(before);
  });
});

describe('whoever is cut off for some seconds is still there', () => {
  test('in the extreme survival he is paid for the place that he had as the layer ended', () => {
    const line = openLine(FEATURES, { veteran: 1, survival: 1, now: '2025-06-11T13:09', map: MapID.Extrem_1 });
    const { role, members } = sceneOf(line.player)!;
    // With 30 points against the 50 of another member he is second, which is the row "2|3" of the
    // prizes.
    role.score = 30;
    members[1].score = 50;
    // He is away for 5 seconds and then for 60, with a login after each. Together they take the
    // clock from 13:09:00 to 13:10:05.
    for (const seconds of [5, 60]) {
      line.player.drop();
      line.pass(seconds);
      line.logIn();
    }
    line.send(ProtoId.C2SMailList_ID);
    const letters = line.last(ProtoId.S2CMailList_ID)?.Mails.filter(({ Title }) => Title === '极限生存排名奖励');
    const second = tables.Cfg_Act_JXSC_RankPrize.find(({ Rank }) => Rank === '2|3')?.FuirstRewards ?? 0;
    // The array must match in length too, so exactly one letter of this title may have come, with
    // the prize of that place.
    expect(letters).toMatchObject([{ AttachData: amountsOf(rewardOf(second)) }]);
  });

  test.each([
    { what: 'a cut line keeps a boss', away: 5, keeps: true },
    { what: 'a long absence gives it up', away: 600, keeps: false },
    { what: 'leaving gives it up', away: 0, keeps: false },
  ])('$what', ({ away, keeps }) => {
    const [{ MapId }] = rowsOf(tables.Cfg_Boss_Home_Data);
    const line = openLine(FEATURES, { veteran: 1, map: MapId });
    const boss = sceneOf(line.player)?.foes[0] as Boss;
    // The boss is given to him directly, without a fight, since only the keeping is tested here.
    boss.ownerId = attrs(line.player).UserId;
    // An absence of 0 stands for leaving on purpose: he goes to another map with his line intact.
    // Otherwise the line is cut, and he logs in again after the wait.
    if (away) line.player.drop();
    else sendToMap(line.player, MapID.zooBat);
    line.pass(away);
    if (away) line.logIn();
    expect(boss.ownerId === attrs(line.player).UserId).toBe(keeps);
  });
});

test('behind the last stage any victory counts for the tasks that ask for one', () => {
  const line = openLine(FEATURES, { veteran: 1, stage: LAST_STAGE });
  // Searches all task messages heard so far from the end, so it gives the newest count. It is
  // undefined if the task was never told, so the check for 0 also proves that it was.
  const wins = () =>
    line
      .heard(ProtoId.S2CRoleTask_ID)
      .flatMap(({ Task }) => Task)
      .findLast(({ T, Id }) => T === PracticeTask.day && Id === STAGES_OF_THE_DAY)?.C;
  expect(wins()).toBe(0);
  // A personal boss is no stage, yet with the last stage behind him this victory must raise the
  // count by one.
  line.send(ProtoId.C2SBossPersonalFight_ID, { Id: 1 });
  line.send(ProtoId.C2SEndFight_ID, { Idx: line.last(ProtoId.S2CBattlefieldReport_ID)?.Idx });
  expect(wins()).toBe(1);
});

test('the last boss of the sky tower brings new lots to its auction', () => {
  // Fifteen seconds before 20:30. The minute that passes below carries the clock beyond it.
  const line = openLine(FEATURES, { veteran: 1, now: '2025-06-02T20:29:45', map: MapID.TTBoss, skyWon: 1 });
  // The number of the goods is built from the auction's type: a type of 3 would give 301, the
  // first lot.
  const lot = { AucId: PMH_TYPE.ONE, GoodsId: 100 * PMH_TYPE.ONE + 1 };
  // Asks again at each call, for the last message heard would still show the lot as it was.
  const stateOfLot = () => {
    line.send(ProtoId.C2SAuctionInfo_ID, lot);
    return line.last(ProtoId.S2CAuctionInfo_ID)?.GoodsList.find(({ GoodsId }) => GoodsId === lot.GoodsId)?.State;
  };
  // The lot is bought outright first. Only because it is seen as sold can its being open later
  // show that new lots have come.
  line.send(ProtoId.C2SBidding_ID, { ...lot, BidType: BidType.purchase });
  expect(stateOfLot()).toBe(LotState.sold);
  line.pass(60);
  expect(stateOfLot()).toBe(LotState.open);
});

test('the talk of a former spouse is not in the history of the next', () => {
  const line = openLine(FEATURES, { veteran: 1 });
  const [former, next] = NEIGHBOURS.map(({ UserId }) => UserId);
  setAttrs(line.player, { MarryPartner: former });
  // Said while the former spouse is still the partner, so that it enters the history of that
  // marriage.
  say(line.player, person(former), CCType.CCT_MiYu, '夫人早安');
  const isRemembered = () => historyOf(line.player).some(({ Content }) => Content === '夫人早安');
  // The words must be there first, or their absence after the change of partner would prove
  // nothing.
  expect(isRemembered()).toBe(true);
  setAttrs(line.player, { MarryPartner: next });
  expect(isRemembered()).toBe(false);
});
