/** Plants one fault for each law, to show that the law finds it, and lets pass the same done well. */
import { expect, test } from 'vitest';
import { openLine } from '#sandbox/core/line.fixture';
import { type Feature, feature, type Player, slice } from '#sandbox/feature';
import { wear } from '#sandbox/features/bag';
import { grant, itemsOf, pay } from '#sandbox/services';
import { loadFeatures } from '#sandbox/startSandbox';
import { gearId, ITEM } from '#table/items';
import { Swaps } from '../headless/Swaps';
import { Watcher } from './Watcher';

const FEATURES = await loadFeatures();
const PRICE = { IId: ITEM.jade, N: 10 };

/** What a feature's answers do, by the name of a request that only the test knows. */
type Plant = Record<string, (player: Player) => unknown>;

/** Sends the requests of a planted feature one after the other, and gives what the laws say. */
function findingsOf(answers: Plant): string[] {
  const planted = feature({ answers: answers as Feature['answers'] });
  const { player } = openLine([...FEATURES, planted], { veteran: 1 });
  const findings: string[] = [];
  const swaps = new Swaps();
  new Watcher(player, swaps, (finding) => findings.push(finding));
  for (const request of Object.keys(answers)) {
    player.world.answers.get(request)?.(player, {});
    player.runHooks('afterChange');
  }
  swaps.restore();
  return findings;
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
  expect(findingsOf(coolDown(true))).toEqual([]);
});
