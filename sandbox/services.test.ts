/*
 * Loads the features named in `NAMES` once, and lets each test add a made-up feature of its own,
 * through which it reaches the shared services as a real feature would. `play` opens a line with
 * both; a test then sends requests or calls a service directly, lets time pass, and reads the
 * messages that came back or the player's state. Expected numbers rest on what a new player starts
 * with, so a change of the starting goods or attributes shows up here as well.
 */
import { basename } from 'node:path';
import { describe, expect, test } from 'vitest';
import { BATTLE_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { readAttrLists } from '#m/mgr/RoleMD';
import { DAY } from '#m/uts/timeUnits';
import { FEW_COINS, gearId, ITEM } from '#table/items';
import { MAZE } from '#table/map';
import { MONSTER_IDS } from '#table/monsters';
import { defaultsOf } from '#tests/support/leftOut';
import { listServerFeatures } from '#tools/lib/files';
import { ProtoId } from '#types/proto';
import { openLine } from './core/line.fixture';
import type { Feature, Query } from './feature';
import { terrainOf } from './features/map';
import type { ScenePlan } from './scene/plan';
import * as s from './services';
import { visitsOf } from './services/visits';

const NAMES =
  'bag claims clock fight gameMaster idle level lobby login mail map rank role scenes stage strength task veteran warehouse';
/**
 * Whole file names are compared, so a feature whose name merely contains one of these is not
 * loaded.
 */
const files = listServerFeatures().filter((path) => NAMES.split(' ').includes(basename(path, '.ts')));
const SERVICES = [...(await defaultsOf<Feature>(files)).values()];

const play = (own: Feature = {}, query: Query = {}) => openLine([...SERVICES, own], query);
type Line = ReturnType<typeof play>;
const herbs = (N: number) => ({ IId: ITEM.herb, N });
/**
 * A new player's bag holds this many herbs; the tests of costs, tasks and mail all reckon from it.
 */
const HERBS_AT_START = 18;
/**
 * As many as it takes to leave no room in the bag for another sword.
 */
const SWORDS_TO_FILL = { IId: gearId(0, 1, 1), N: 200 };

// The last two columns are the herbs and the silver left over from 18 and 1000. Buying the lack:
// 10 herbs twice are 20, so 2 are missing and cost 200, which leaves 0 and 800. Too dear: 29 less
// 18 are 11 missing, 1100 silver, and nothing is taken. An item named twice has to be summed
// first, since either 10 alone could be paid.
test.each([
  ['a text', `${ITEM.herb}:8|${ITEM.silver}:100`, {}, s.TAG.done, 10, 900],
  ['one item named twice', [herbs(10), herbs(10)], {}, s.TAG.fewItems, 18, 1000],
  ['too little money', [herbs(1), { IId: ITEM.silver, N: 1001 }], {}, FEW_COINS[ITEM.silver], 18, 1000],
  ['a negative number of times', herbs(1), { times: -5 }, s.TAG.failed, 18, 1000],
  ['no time at all', herbs(1), { times: 0 }, s.TAG.failed, 18, 1000],
  ['the lack bought', herbs(10), { times: 2, autoBuy: true }, s.TAG.done, 0, 800],
  ['a lack that is too dear', herbs(29), { autoBuy: true }, FEW_COINS[ITEM.silver], 18, 1000],
])('a cost is paid whole or not at all: %s', (_name, cost, options, ...expected) => {
  const { player } = play({ priceOf: (id) => (id === ITEM.herb ? { IId: ITEM.silver, N: 100 } : undefined) });
  s.grant(player, { IId: ITEM.silver, N: 1000 });
  const tag = s.pay(player, cost, options);
  expect([tag, s.countOf(player, ITEM.herb), s.countOf(player, ITEM.silver)]).toEqual(expected);
});

test('raising stops where the materials or the table end, and takes only what it used', () => {
  const { player } = play();
  const line = { level: 0 };
  // `cost` receives what `step` returns, so the levels cost 5, 10 and 20 herbs. Past the third
  // entry `step` gives undefined, which ends the raising well before `most` does.
  const raiseAll = () => s.raise(player, line, 'level', { step: (level) => [5, 10, 20][level], cost: herbs, most: 99 });
  // Of 18 herbs, 5 and 10 are spent and the 3 left do not pay for the 20. The first call still
  // succeeds, as it raised something; only the second, which can raise nothing, reports the lack.
  expect([raiseAll(), raiseAll(), line.level, s.countOf(player, ITEM.herb)]).toEqual([0, s.TAG.fewItems, 2, 3]);
  s.grant(player, herbs(100));
  // 103 herbs less 20 leave 83, and the table is at its end.
  expect([raiseAll(), raiseAll(), line.level, s.countOf(player, ITEM.herb)]).toEqual([0, s.TAG.atTop, 3, 83]);
});

test('draws follow the weights, and repeat for a player whatever else is drawn', () => {
  const first = play().player;
  const second = play().player;
  // A draw under another name, which must not shift the sequence of 'hunt'.
  s.luck(second, 'other')();
  // `luck` is asked again for each draw, so it has to go on where it stopped: a sequence that
  // began anew would give the same row a thousand times. Each row is its own weight here.
  const draws = (player: s.Player) =>
    Array.from({ length: 1000 }, () => s.draw(s.luck(player, 'hunt'), [0, 1, 9], Number));
  const drawn = draws(first);
  expect(draws(second)).toEqual(drawn);
  expect(drawn).not.toContain(0);
  // Weight 1 of 10 in all is a share of 0.1; with one digit of precision, anything less than 0.05
  // away passes.
  expect(drawn.filter((row) => row === 1).length / 1000).toBeCloseTo(0.1, 1);
});

test('a share that grows in a request reaches the client and the next fight, percents on top of all', () => {
  const line = { attack: 0 };
  // The share reads `line` whenever it is asked for, and the handler below does no more than
  // change it. The services have to notice by themselves that the strength is different after the
  // request.
  const { player, send, last } = play({
    strength: () => [{ Attr_2: line.attack }, line.attack ? { Attr_52: 1000, Attr_6: 500 } : undefined],
    answers: { C2SCatchPet: () => void Object.assign(line, { attack: 100 }) },
  });
  send(ProtoId.C2SCatchPet_ID);
  // The percents apply to the sum and not to the base alone: (100 + 100) × 1.1 = 220. That is 120
  // more attack than before, which is where the 120 in the fight value comes from.
  expect(readAttrLists(last(ProtoId.S2CRoleInfo_ID)!)).toEqual({
    Atk: 220,
    Cri: 500,
    FightValue: 1200 + 120 * 5 + 500 * 2,
  });
  expect(s.ownTeam(player)[0]).toMatchObject({ atk: 220, crit: 0.2 });
});

test('a reply comes behind what its request has changed, and before a change of map or a fight', () => {
  const weakling = { name: '', hp: 1, atk: 0, def: 0 };
  const { player, send } = play({
    answers: {
      // Answers before it changes the bag, while the next handler answers after it has started the
      // fight. Neither order of calls may show in the order of the frames.
      C2SShopBuy(player, _, respond) {
        respond({});
        s.grant(player, herbs(1));
        s.sendToMap(player, MAZE);
      },
      C2SJJCFight(player, _, respond) {
        s.startFight(player, { kind: BATTLE_TYPE.FB_SL_JB, enemies: [weakling] });
        respond({});
      },
    },
  });
  send(ProtoId.C2SShopBuy_ID);
  send(ProtoId.C2SJJCFight_ID);
  const told = ['S2CBagChange', 'S2CShopBuy', 'S2CChangeMap', 'S2CJJCFight', 'S2CBattlefieldReport'];
  // Only the last five count, because the login may have sent messages of the same names.
  expect(
    player.frames
      .map(({ name }) => name)
      .filter((name) => told.includes(name))
      .slice(-5),
  ).toEqual(told);
});

test('a veteran has every function, and gets the shares once', () => {
  const { player } = play({ onVeteran: (player) => s.grant(player, { IId: ITEM.pearl, N: 10_000 }) }, { veteran: 1 });
  // Taken before the second visit. It exceeds 10,000 because the loaded features give pearls too,
  // so the comparison covers their shares along with the one made up here.
  const pearls = s.countOf(player, ITEM.pearl);
  player.world.visit({ veteran: 1 });
  expect(s.rowsOf(s.tables.Cfg_Client_Func_Data).filter(({ Id }) => !s.isOpen(player, Id))).toEqual([]);
  expect([pearls > 10_000, s.countOf(player, ITEM.pearl)]).toEqual([true, pearls]);
});

test('what the end of a fight begins later rests while the line is cut, so that the player comes back free', () => {
  const fightOn = (player: s.Player) => {
    // Each fight that ends plans the next one 2000 milliseconds later, without end.
    const again = () => player.after(2000, () => fightOn(player));
    s.startFight(player, { kind: BATTLE_TYPE.FB_SL_JB, enemies: [{ name: '', hp: 1, atk: 0, def: 0 }], onEnd: again });
  };
  const { player, pass, logIn } = play();
  fightOn(player);
  expect(s.isFighting(player)).toBe(true);
  player.drop();
  // Five seconds are more than the two that the next fight waits, so a timer that ran on during
  // the cut would have the player fighting at his return.
  pass(5);
  logIn();
  expect(s.isFighting(player)).toBe(false);
});

describe('the clock', () => {
  test('pushes the new day to an open page, and quietly makes up for those that passed while the player was away', () => {
    const turns: string[] = [];
    const own = { onNewDay: () => turns.push('day'), onNewWeek: () => turns.push('week') };
    // A Saturday, one minute before midnight: the first turn brings only a new day, and the week
    // turns a day later, while the player is away.
    const { player, send, last, pass, logIn } = play(own, { now: '2025-06-07T23:59' });
    const fresh = last(ProtoId.S2CAFKGetBuyInfo_ID);
    // Changes the reply for today, so that being equal to `fresh` again can only come from the new
    // day.
    send(ProtoId.C2SAFKBuyTimes_ID);
    pass(59);
    expect(last(ProtoId.S2CAFKGetBuyInfo_ID)).not.toEqual(fresh);
    pass(2);
    // 61 seconds have passed, one of them in the new day.
    expect([last(ProtoId.S2CAFKGetBuyInfo_ID), turns]).toEqual([fresh, ['day']]);

    player.drop();
    pass(3 * DAY);
    // Leaves only the frames of the coming login, which the index below counts on.
    player.frames.length = 0;
    logIn();
    expect(player.frames[1].name).toBe('S2CLogin');
    // Three days are made up for one by one and in order: Monday with its new week, then Tuesday
    // and Wednesday.
    expect([last(ProtoId.S2CServerAge_ID)?.ServerOpenAge, turns]).toEqual([34, ['day', 'day', 'week', 'day', 'day']]);
  });

  test.each([
    { phases: { open: '20:00', closed: '21:30:30' } },
    { phases: { declared: '3 12:00', war: '6 20:00', peace: '7 0:00' }, repeats: 7 },
    { phases: { first: '0:00', second: '9 8:00' }, repeats: 10 },
    { phases: { on: '2 0:00', off: '4 0:00' }, repeats: 5, byServerDay: true },
    { phases: { before: '0:00', running: '3 10:00', ended: '8 0:00' }, repeats: 'never' as const },
  ] as { phases: Record<string, string> }[])('has a visit that reaches each phase of $phases', (plan) => {
    const event = s.timetable({ title: 'Event', ...plan });
    // Each visit is a query that opens a line of its own, and the phase is read at the moment it
    // sets. The visits must come in the order in which the phases are written, with none missing
    // or doubled.
    const reached = visitsOf([{ timetables: [event] }]).map(({ query }) => event.at(play({}, query).player).phase);
    expect(reached).toEqual(Object.keys(plan.phases));
  });

  test('tells each phase once as it begins', () => {
    const told: [string, number][] = [];
    const war = s.timetable({
      title: 'War',
      repeats: 7,
      phases: { war: '3 12:01', peace: '3 12:02' },
      // `until` is a point in time, so the player's clock is subtracted to get what remains: 60
      // seconds of war, then the rest of the seven days until the next.
      onPhase: (player, now) => told.push([now.phase, now.until - s.secondsOf(player)]),
    });
    // Relies on the time at which `play` starts by default: both turns have to fall within these
    // 300 seconds.
    play({ timetables: [war] }).pass(300);
    expect(told).toEqual([
      ['war', 60],
      ['peace', 7 * DAY - 60],
    ]);
  });
});

test('a daily task counts, pays once and starts anew, while a lifetime task counts on', () => {
  const rows = (Param: number) => () => [{ Id: 1, CounterType: 99, Param, Prize: `${ITEM.herb}:2` }];
  const tasks = [
    { type: 1, period: s.dayOf, rows: rows(2) },
    { type: 2, rows: rows(5) },
  ];
  const { player, send, last, pass } = play({ tasks }, { now: '2025-06-04T23:59' });
  const claim = () => {
    // `Multi` must not swell the prize, which stays at 2 herbs.
    send(ProtoId.C2SGetTaskPrize_ID, { TaskId: 1, TaskType: 1, Multi: 9 });
    return last(ProtoId.S2CGetTaskPrize_ID)?.Tag;
  };
  const pushed = () => last(ProtoId.S2CRoleTask_ID)?.Task.map(({ T, S, C }) => [T, S, C]);
  expect(claim()).toBe(s.TAG.failed);
  s.count(player, 99, 3);
  // A count of 3 is shown as 2 for the daily task, capped at its `Param`, and as reached; the
  // lifetime task stands at 3 of 5.
  expect(pushed()?.flat()).toEqual([1, 1, 2, 2, 0, 3]);
  expect([claim(), claim(), s.countOf(player, ITEM.herb)]).toEqual([0, s.TAG.taken, HERBS_AT_START + 2]);
  pass(61);
  // Only the daily task is pushed after midnight, back at zero. The lifetime task is missing from
  // the message because nothing about it has changed.
  expect(pushed()).toEqual([[1, 0, 0]]);
});

test.each<[string, (line: Line) => void]>([
  ['when the day turns', ({ pass }) => pass(61)],
  [
    'to whoever comes back days later',
    ({ player, logIn }) => {
      player.drop();
      // `setNow` takes milliseconds, while `DAY` and `pass` are in seconds.
      player.setNow(player.now() + 3 * DAY * 1000);
      logIn();
    },
  ],
  ['when something else closes its list', ({ player }) => s.setAttrs(player, { LifeCard: 0 })],
])('what was earned and not claimed comes by mail %s, and once', (_name, close) => {
  const list = s.prizes({
    name: '登高',
    period: s.dayOf,
    // The third way of closing sets this attribute to 0, which shuts the list in the middle of its
    // period.
    isOpen: (player) => s.attrs(player).LifeCard > 0,
    reached: () => [{ Id: 1 }, { Id: 2 }],
    goods: (_player, { Id }) => herbs(Id),
  });
  // The list has to stand under `claims`, or `list.claim` throws.
  const line = play(
    { claims: [list], onVisit: (player) => s.setAttrs(player, { LifeCard: 1 }) },
    { now: '2025-06-04T23:59' },
  );
  const { player, send, last } = line;
  list.claim(player, 1);
  close(line);
  send(ProtoId.C2SMailList_ID);
  // Prize 1 was claimed, so exactly one letter comes, with the 2 herbs of prize 2. As the count
  // equals the id, the goods tell which prize it was.
  expect(last(ProtoId.S2CMailList_ID)?.Mails).toMatchObject([{ Title: '登高奖励', AttachData: [herbs(2)] }]);
});

test.each([
  ['stays reached, whatever becomes of it', {}, 2],
  ['asks for it again where the claim takes it', { takesGoods: true }, 0],
])('a task that measures a state %s', (_name, how, prize) => {
  // Three pets meet the `Param` of 3 from the start. The request then takes one away, so at the
  // claim only 2 are there: a task that remembers being reached still pays, one that takes goods
  // measures again and does not.
  const rows = () => [{ Id: 1, CounterType: 99, Param: 3, Prize: `${ITEM.herb}:2` }];
  const pets = ['fox', 'bear', 'hare'];
  const { player, send } = play({
    tasks: [{ type: 1, rows, ...how }],
    gauges: { 99: () => pets.length },
    answers: { C2SCatchPet: () => void pets.pop() },
  });
  send(ProtoId.C2SCatchPet_ID);
  send(ProtoId.C2SGetTaskPrize_ID, { TaskId: 1, TaskType: 1 });
  expect(s.countOf(player, ITEM.herb)).toBe(HERBS_AT_START + prize);
});

test('goods wait in mail and warehouse until there is room, are never deleted, and are given once', () => {
  // `gm` is needed for the command that empties the bag further down.
  const { player, send, last } = play({}, { gm: 1 });
  const sword = { IId: gearId(1, 1, 5), N: 1 };
  s.grant(player, SWORDS_TO_FILL);
  s.postMail(player, { title: '', text: '', goods: herbs(2) });
  s.grantOrMail(player, sword);
  s.store(player, 4, [sword, herbs(3)]);
  const fetchAll = () => {
    send(ProtoId.C2SGetMailAttach_ID);
    send(ProtoId.C2SWareHouseReceiveItem_ID, { WhId: 4 });
    const tags = [last(ProtoId.S2CGetMailAttach_ID)?.Tag, last(ProtoId.S2CWareHouseReceiveItem_ID)?.Tag];
    return [...tags, s.countOf(player, ITEM.herb), s.countOf(player, sword.IId)];
  };
  // Herbs go into the full bag where a sword does not, so this part can be fetched at once and
  // only the sword stays behind in the warehouse.
  send(ProtoId.C2SWareHousePartReceive_ID, { WhId: 4, ItemIds: [ITEM.herb] });
  // 18 herbs, 3 from the warehouse and 2 from the mail. The letter with herbs pays out although
  // the one with the sword cannot.
  expect(fetchAll()).toEqual([501, s.TAG.bagFull, HERBS_AT_START + 5, 0]);
  send(ProtoId.C2SReadMail_ID);
  send(ProtoId.C2SDelMail_ID);
  // Deleting spares the letter whose goods are still waiting, and removes the emptied one.
  expect(last(ProtoId.S2CMailList_ID)?.Mails.map(({ Title }) => Title)).toEqual(['背包已满']);
  send(ProtoId.C2SGM_ID, { Data: 'cleanbag' });
  // The bag was emptied, herbs included; the 2 swords are the one from the mail and the one from
  // the warehouse. Asking again must add nothing.
  expect(fetchAll()).toEqual([0, 0, 0, 2]);
  expect(fetchAll()).toEqual([s.TAG.taken, s.TAG.fewItems, 0, 2]);
});

// A level beyond the top is cut to 120, and one that is no number changes nothing, just like a
// command without `gm`.
test.each([
  [{ gm: 1 }, 'level@30', 30],
  [{}, 'level@30', 1],
  [{ gm: 1 }, 'level@x', 1],
  [{ gm: 1 }, 'level@9999', 120],
])('with %o the command %s leaves level %i', (query, Data, level) => {
  const { player, send } = play({}, query);
  send(ProtoId.C2SGM_ID, { Data });
  expect(s.levelOf(player)).toBe(level);
});

test('a ranking holds people with names of their own, who are the same when asked for by id, and the player', () => {
  const { player, send, last } = play();
  const places = Array.from({ length: 100 }, (_, index) => index + 1);
  const ask = (DataType: number) => {
    send(ProtoId.C2SAllRank_ID, { Type: 1, Param: 9999, DataType, FullDataRank: [2], SimpleDataRank: places });
    return last(ProtoId.S2CAllRank_ID)!;
  };
  const { SimpleDataRank, FullDataRank, MyData } = ask(1);
  // 61 different names, and the player's own place is 61: he starts last, behind 60 people.
  expect([new Set(SimpleDataRank.map(({ Name }) => Name)).size, MyData?.R]).toEqual([61, 61]);
  // The full entry was asked for place 2, which is index 1 of the simple list, so both must
  // describe the same person as a lookup by id.
  expect(s.shownAttrs(s.person(FullDataRank[0].Id))).toMatchObject({
    ...readAttrLists(FullDataRank[0]),
    Nick: SimpleDataRank[1].Name,
  });
  // One more than the value in third place moves the player to exactly that place.
  s.setAttrs(player, { FightValue: ask(0).SimpleDataRank[2].SortValue + 1 });
  expect(ask(0).MyData?.R).toBe(3);
});

describe('a scene', () => {
  // Opens a line that is already on the map, so that the scene runs when `sceneOf` is asked. The
  // plan is spread last and can replace the default kind of fight.
  function enter(plan: Partial<ScenePlan>) {
    const line = play({ scenes: [{ maps: [MAZE], fights: BATTLE_TYPE.STAGE_MONSTER, ...plan }] }, { map: MAZE });
    return { ...line, scene: s.sceneOf(line.player)! };
  }
  const monster = (hp: number, atk: number): s.Foe => ({
    id: 1,
    cell: terrainOf(MAZE).start,
    returnsAfter: 600,
    fighter: { name: '', templateId: MONSTER_IDS[0], hp, atk, def: 0 },
  });

  test('has people who wear a boss down between them; it falls once, and comes back', () => {
    const boss = monster(30_000, 1);
    let falls = 0;
    const { scene, pass, heard } = enter({
      people: () => s.CAST.slice(-3),
      foes: () => [boss],
      onSlain: () => falls++,
    });
    pass(300);
    // The role is the first member and does not fight here, so it is left out.
    const damages = scene.members.slice(1).map(({ damage }) => damage);
    // The damages add up to exactly the boss's health, so the last blow counts only for what was
    // left.
    expect([falls, Math.min(...damages) > 0, damages.reduce((sum, each) => sum + each)]).toEqual([1, true, 30_000]);
    pass(600);
    // Shown once at the start and once on its return. It fell within the first 300 seconds and
    // waits 600, so by 900 it is back, and a second return cannot have happened yet.
    expect(heard(ProtoId.S2CMonsterEnterMap_ID).map(({ Hp }) => Hp)).toEqual([30_000, 30_000]);
  });

  test('lets the role die of a lost fight, do nothing while dead, and rise in time', () => {
    const { player, send, last, heard, pass } = enter({ reviveAfter: 10, foes: () => [monster(1e6, 1e4)] });
    const fight = () => {
      send(ProtoId.C2SStartFight_ID, { Type: UNIT_TYPE.Monster, Id: 1 });
      // The fight is settled only when the client ends it, by the `Idx` of its report; until then
      // the role has not died of it.
      send(ProtoId.C2SEndFight_ID, { Idx: last(ProtoId.S2CBattlefieldReport_ID)?.Idx });
    };
    fight();
    fight();
    // The second attempt comes from a dead role and must not bring another report.
    expect(heard(ProtoId.S2CBattlefieldReport_ID)).toHaveLength(1);
    expect(s.attrs(player)).toMatchObject({ LifeState: 1, ReviveTime: s.secondsOf(player) + 10 });
    pass(11);
    expect(s.attrs(player)).toMatchObject({ LifeState: 0, NowHp: 1000 });
  });

  test('sends an enemy after the role, and ends when the role leaves the map', () => {
    // The wait of 600 seconds outlasts the whole test, so a role that is alive at the end was
    // revived by leaving the map and not by time.
    const plan = { fights: 'short', reviveAfter: 600, people: () => [s.CAST[0]], attacks: () => true } as const;
    const { player, scene, pass, heard } = enter(plan);
    pass(60);
    expect([scene.standings('kills')[0].who?.Nick, s.attrs(player).LifeState]).toEqual([s.CAST[0].Nick, 1]);
    s.sendToMap(player, 101);
    // Counted after leaving, so that the next 60 seconds show whether anybody in the old scene
    // still moves.
    const moves = heard(ProtoId.S2CPlayerMove_ID).length;
    pass(60);
    expect([heard(ProtoId.S2CPlayerMove_ID).length, s.attrs(player).LifeState]).toEqual([moves, 0]);
  });
});
