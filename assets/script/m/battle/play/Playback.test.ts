import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { pick, seededRandom } from '#look/maps/geometry/math';
import { monster, on, player, report, step } from '#m/battle/reports.fixture';
import { MY_DRAGON_POS } from '#m/battle/seats';
import { BATTLE_TYPE, CLIENT_SHOW_TYPE as K } from '#m/cfg/battleKinds';
import { heard } from '#m/map/world.fixture';
import { EId } from '#m/net/EId';
import { Bout } from '#sandbox/fight/Bout';
import type { Combatant } from '#sandbox/fight/Combatant';
import { SAMPLE_FIGHTS } from '#sandbox/fight/samples';
import { SKILL } from '#table/battle';
import { loadGameData } from '#tests/support/assets';
import { Msg, type S2CBattlefieldReport } from '#types/proto';
import { type FightShow, Playback } from './Playback';

beforeAll(loadGameData);
afterEach(() => void vi.restoreAllMocks());

const { DEFAULT_ATTACK: HIT } = K;

/** Plays a report to its end on a clock that jumps from timer to timer. */
function play(fight: S2CBattlefieldReport, show: FightShow = {}) {
  const timers: { due: number; work(): void }[] = [];
  const result = { ends: 0, seconds: 0 };
  const playback = new Playback(fight, {
    show,
    later: (seconds, work) => timers.push({ due: result.seconds + seconds, work }),
    onFinished: () => result.ends++,
  });
  playback.playerReport();
  for (let next = timers.shift(); next; next = timers.sort((a, b) => a.due - b.due).shift()) {
    result.seconds = next.due;
    next.work();
  }
  const hitPoints = () => playback.state.fighters.map(({ hp }) => hp);
  return { ...result, playback, hitPoints };
}

function randomTeam(random: () => number): Combatant[] {
  const skills = Object.values(SKILL).filter((id) => id > SKILL.catch);
  const one = (depth: number): Combatant => ({
    name: '',
    hp: 100 + 900 * random(),
    atk: 40 + 160 * random(),
    def: 100 * random(),
    speed: 200 * random(),
    skills: [{ id: pick(random, skills) }, { id: pick(random, skills) }],
    thorns: random() < 0.2 ? 0.5 : 0,
    secondLife: random() < 0.1 ? 0.3 : 0,
    reserve: depth < 2 && random() < 0.3 ? one(depth + 1) : undefined,
    servant: depth < 1 ? one(depth + 1) : undefined,
  });
  return Array.from({ length: 1 + Math.floor(random() * 10) }, () => one(0));
}

test('a thousand random fights of the sandbox end once, with its winner and its hit points', () => {
  const errors = vi.spyOn(console, 'error');
  const seen = { kinds: new Set<number>(), wins: 0 };
  for (let seed = 1; seed <= 1000; seed++) {
    const random = seededRandom(seed);
    const decided = new Bout(randomTeam(random), randomTeam(random), random).decide(15);
    let acts = 0;
    const { ends, hitPoints, playback } = play(report(decided.steps, { U: decided.units }), { strike: () => acts++ });
    const won = playback.state.fighters.every((fighter) => !fighter.isUp || fighter.isDead);
    expect({ ends, won, acts, hitPoints: hitPoints() }, `seed ${seed}`).toEqual({
      ends: 1,
      won: decided.won,
      acts: decided.steps.length,
      hitPoints: decided.hitPoints,
    });
    seen.wins += Number(won);
    for (const { U } of decided.steps) for (const { E } of U) for (const effect of E) seen.kinds.add(effect.K);
  }
  expect(errors).not.toHaveBeenCalled();
  expect(Math.abs(seen.wins - 500)).toBeLessThan(200);
  expect([...seen.kinds]).toEqual(expect.arrayContaining([K.CALL, K.REVIVE, K.FanTan, K.TAKE_BLOOD, K.SHIELD_HURT]));
});

test('an effect begins shortly before each hit, that of the second wave too', () => {
  const seen: string[] = [];
  const twice = step(3, [on(18, [HIT, 1]), on(18, [HIT, 1])]);
  play(report([twice]), { aim: () => seen.push('aim'), hit: () => seen.push('hit') });
  expect(seen).toEqual(['aim', 'hit', 'aim', 'hit']);
});

test('the long sample lasts ten rounds, with summons and deaths on both sides', () => {
  const { allies, enemies, seed } = SAMPLE_FIGHTS.long({});
  const { rounds, units, steps } = new Bout(allies, enemies, seededRandom(seed)).decide(15);
  const seen = new Set<string>();
  play(report(steps, { U: units }), {
    hit: (_act, { arrival, target }) => arrival === 'summoned' && seen.add(`summons ${target.isUp}`),
    settle: (_hits, falls) => falls.map(({ fallen }) => seen.add(`death ${fallen.isUp}`)),
  });
  expect([rounds, seen.size]).toEqual([10, 4]);
});

test.each([
  ['a step of an unknown unit', () => [step(7, [on(18, [HIT, 50])])], [100, 90]],
  [
    'the last blow of a dead unit, which heals nobody',
    () => [step(3, [on(18, [HIT, 100])]), step(18, [on(3, [HIT, 50], [K.TAKE_BLOOD, 20])])],
    [50, 0],
  ],
  ['a missing target among others', () => [step(3, [on(12, [HIT, 50]), on(18, [HIT, 20])])], [100, 70]],
  ['an effect kind that nobody knows', () => [step(3, [on(18, [9999, 50], [HIT, 20])])], [100, 70]],
  ['no targets, and no skill row', () => [step(3, [], { S: 9999 })], [100, 90]],
  ['healing for the dead', () => [step(3, [on(18, [HIT, 100])]), step(3, [on(18, [K.BACK_BLOOD, 50])])], [100, 0]],
  ['a revival in the fatal entry', () => [step(3, [on(18, [HIT, 500], [K.REVIVE, 30])])], [100, 20]],
  ['life steal', () => [step(18, [on(3, [HIT, 60])]), step(3, [on(18, [HIT, 20], [K.TAKE_BLOOD, 15])])], [55, 70]],
  ['a stacking dragon skill', () => [step(3, [on(18, [HIT, 50])], { S: 14161 })], [100, 90]],
])('%s: the fight goes on and ends once', (_name, steps, expected) => {
  const { ends, hitPoints } = play(report([...steps(), step(3, [on(18, [HIT, 10])])]));
  expect([ends, hitPoints()]).toEqual([1, expected]);
});

test('a show that throws in every phase is logged and changes nothing', () => {
  const errors = vi.spyOn(console, 'error').mockReturnValue();
  const broken = new Proxy({}, { get: () => () => JSON.parse('{') });
  const { ends, hitPoints } = play(report([step(18, [on(3, [HIT, 5])]), step(3, [on(18, [HIT, 100])])]), broken);
  expect([ends, hitPoints()]).toEqual([1, [95, 0]]);
  expect(errors).toHaveBeenCalled();
});

test('two fatal hits kill once and call one reserve, which the next step meets', () => {
  const U = [player(3), monster(18), monster(18, { Join: 1 }), monster(18, { Join: 1 }), monster(18)];
  const settle = vi.fn<NonNullable<FightShow['settle']>>();
  const steps = [step(3, [on(18, [HIT, 100]), on(18, [HIT, 100])]), step(3, [on(18, [HIT, 10])])];
  const { hitPoints, playback } = play(report(steps, { U }), { settle });
  expect(settle.mock.calls.flatMap(([, falls]) => falls)).toHaveLength(1);
  expect(hitPoints()).toEqual([100, 0, 90, 100]);
  playback.rewind(1);
  expect(hitPoints()).toEqual([100, 0, 100, 100]);
});

test('a unit whose soul will return lies at 0 without dying, and can die after it has risen', () => {
  const steps = [
    [HIT, 100],
    [K.HuanHunRelive, 40],
    [HIT, 40],
  ].map(([kind, value], index) => step(3, [on(18, [kind, value], ...(index ? [] : [[K.HuanHunPro] as [number]]))]));
  const deaths: number[] = [];
  play(report(steps), { settle: (_hits, falls) => deaths.push(falls.length) });
  expect(deaths).toEqual([0, 1]);
});

test('a hit on a second bar that is empty leaves the first bar as it is', () => {
  const hit = step(3, [new Msg.AtkUnit({ P: 18, IsHp1: 1, E: [{ K: HIT, V: 30 }] })]);
  const { hitPoints } = play(report([hit], { U: [player(3), monster(18, { H1: 0, MH1: 50, IsMH1: 1 })] }));
  expect(hitPoints()).toEqual([100, 100]);
});

test('a unit stays out while a further act of its own is to come in the round', () => {
  const blow = (P: number, R: number, AtkContinue = false) =>
    Object.assign(step(P, [on(P === 3 ? 18 : 3, [HIT, 1])]), { R, AtkContinue });
  const steps = [blow(3, 1), blow(18, 1), blow(3, 1, true), blow(3, 2, true)];
  const staysOut: boolean[] = [];
  play(report(steps, { U: [player(3), monster(18)] }), { backToSeat: (_act, stays) => staysOut.push(stays) });
  expect(staysOut).toEqual([true, false, false, false]);
});

test("the boss's second bar takes its hits until it is spent", () => {
  const bars = heard(EId.On_BOSS_HD_CHANGE);
  const second = (value: number) => step(3, [new Msg.AtkUnit({ P: 18, IsHp1: 1, E: [{ K: HIT, V: value }] })]);
  const steps = [second(30), step(18, [on(18, [K.BACK_BLOOD, 5])]), second(40), step(3, [on(18, [HIT, 10])])];
  play(report(steps, { U: [player(3), monster(18, { H1: 50, MH1: 50, IsMH1: 1 })] }));
  expect(bars.mock.calls.flat()).toEqual([
    [1, 100, 20, 100, 50],
    [0, 100, 25, 100, 50],
    [0, 100, 50, 100, 50],
    [0, 90, 50, 100, 50],
  ]);
});

test('an endless boss keeps its hit points, and only the damage of the role and its companions is told', () => {
  const told = heard(EId.On_ROLE_HURT_VALUE);
  const steps = [
    step(3, [on(18, [HIT, 500], [K.SHOW_BOOLD, 7])]),
    step(MY_DRAGON_POS, [on(18, [HIT, 40])]),
    step(18, [on(3, [HIT, 10])]),
  ];
  const U = [player(3), player(MY_DRAGON_POS), monster(18)];
  expect(play(report(steps, { T: BATTLE_TYPE.sect_Boss, U })).hitPoints()).toEqual([90, 100, 100]);
  expect(told.mock.calls.flat()).toEqual([500, 7]);
});

test("an elite fight tells the enemy's total when it changes", () => {
  const told = heard(EId.On_Fight_All_HP_Change);
  const steps = [step(3, [on(18, [HIT, 30])]), step(18, [on(3, [HIT, 10])]), step(3, [on(18, [HIT, 70])])];
  play(report(steps, { T: BATTLE_TYPE.SY_LM_Elite, PlayerBossTotalHp: 400 }));
  expect(told.mock.calls.map(([{ enemy }]) => `${enemy.lastHp}/${enemy.max}`)).toEqual(['70/400', '0/400']);
});
