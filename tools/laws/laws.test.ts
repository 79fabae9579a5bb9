/** Plants one fault for each law, to show that the law finds it, and lets pass the same done well. */
import { afterEach, expect, test, vi } from 'vitest';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { openLine } from '#sandbox/core/line.fixture';
import { type Feature, feature, type Player, slice } from '#sandbox/feature';
import { wear } from '#sandbox/features/bag';
import { daily, grant, itemsOf, pay, postMail, startFight } from '#sandbox/services';
import { loadFeatures } from '#sandbox/startSandbox';
import { gearId, ITEM } from '#table/items';
import { Swaps } from '../headless/Swaps';
import { Watcher } from './Watcher';

const FEATURES = await loadFeatures();
const PRIZE = { IId: ITEM.ingot, N: 100 };
const PRICE = { IId: ITEM.jade, N: 10 };
const FOE = { name: '妖', hp: 1, atk: 0, def: 0 };

/** What a feature's answers do, by the name of a request that only the test knows. */
type Plant = Record<string, (player: Player) => unknown>;

afterEach(() => {
  vi.restoreAllMocks();
});

/** Sends the requests of a planted feature one after the other, and gives what the laws say. */
function findingsOf(answers: Plant, more: Feature = {}): string[] {
  const planted = feature({ ...more, answers: answers as Feature['answers'] });
  const { player } = openLine([...FEATURES, planted], { veteran: 1 });
  const findings: string[] = [];
  const swaps = new Swaps();
  new Watcher(player, swaps, (finding) => findings.push(finding));
  for (const request of Object.keys(answers)) {
    player.world.answers.get(request)?.(player, {});
    player.runHooks('afterChange');
    const fight = player.frames.findLast(({ name }) => name === 'S2CBattlefieldReport');
    if (fight) player.world.answers.get('C2SEndFight')?.(player, fight.message);
  }
  swaps.restore();
  return findings;
}

const reward = (ended?: (player: Player, last: { isReached: boolean }) => void): Plant => {
  const today = daily(() => ({ isReached: false }), ended);
  return {
    reach(player) {
      today(player).isReached = true;
    },
    claim(player) {
      if (today(player).isReached) grant(player, PRIZE);
      today(player).isReached = false;
    },
  };
};

const fight = (onEnd?: (player: Player) => void) => (player: Player) =>
  startFight(player, { kind: BATTLE_TYPE.QieCuo, enemies: [FOE], onEnd: () => onEnd?.(player) });

/** One try a day, counted when the fight is over. */
function oneTry(today: (player: Player) => { fights: number }): Plant {
  const begin = fight((player) => {
    today(player).fights++;
  });
  return { fight: (player) => today(player).fights === 0 && begin(player) };
}

const byClockOnTheWall = slice(() => new Map<number, { fights: number }>());

function tryOfTheHour(player: Player) {
  const day = Math.floor((player.clock() / 1000 + 8 * 3600) / 86_400);
  const known = byClockOnTheWall(player).get(day) ?? { fights: 0 };
  byClockOnTheWall(player).set(day, known);
  return known;
}

function coolDown(isAsked: boolean): Plant {
  const gate = slice(() => ({ until: 0 }));
  return {
    strike: (player) => {
      gate(player).until = player.now() + 60_000;
    },
    cool(player) {
      if ((!isAsked || gate(player).until) && !pay(player, PRICE)) gate(player).until = 0;
    },
  };
}

test.each<[string, () => string[], RegExp]>([
  [
    'order: a reached reward that midnight takes away',
    () => findingsOf(reward()),
    /^law order: claim after 06-05 00:00 loses 100 元宝/,
  ],
  [
    'tries: a fight that is counted on the day of its end',
    () => findingsOf(oneTry(tryOfTheHour)),
    /^law tries: C2SEndFight .* after 06-05 00:00 leaves 0 tries, not 1/,
  ],
  [
    'vain: the end of a cool-down that is over',
    () => findingsOf(coolDown(false)),
    /^law vain: cool is paid again, and nothing comes of it/,
  ],
  [
    'power: weaker gear that goes on by itself',
    () =>
      findingsOf({
        gather: (player) => grant(player, { IId: gearId(0, 1, 1), N: 1 }),
        dress: (player) =>
          wear(
            player,
            itemsOf(player)
              .filter(({ IId }) => IId === gearId(0, 1, 1))
              .map(({ Id }) => Id),
          ),
      }),
    /^law power: dress lowers the power/,
  ],
])('finds %s', (_what, findings, expected) => {
  const found = findings();
  expect(found).not.toEqual([]);
  for (const finding of found) expect(finding).toMatch(expected);
});

test('lets pass what keeps its promises', () => {
  const byLetter = reward((player, { isReached }) => {
    if (isReached) postMail(player, { title: '', text: '', goods: PRIZE });
  });
  expect(findingsOf(byLetter)).toEqual([]);
  expect(findingsOf(oneTry(daily(() => ({ fights: 0 }))))).toEqual([]);
  expect(findingsOf(coolDown(true))).toEqual([]);
});
