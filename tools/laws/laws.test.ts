/** Plants one fault for each law, to show that the law finds it, and lets pass the same done well. */
import { afterEach, expect, test, vi } from 'vitest';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { LAMP_ITEM } from '#s/m/gem/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { openLine } from '#sandbox/core/line.fixture';
import { type Answers, type Feature, feature, type Player, slice } from '#sandbox/feature';
import { wear } from '#sandbox/features/bag';
import { terrainOf } from '#sandbox/features/map';
import {
  daily,
  type Foe,
  grant,
  help,
  itemsOf,
  pay,
  postMail,
  removeItems,
  rowsOf,
  sceneOf,
  sendToMap,
  setAttrs,
  startFight,
  tables,
  timetable,
} from '#sandbox/services';
import { loadFeatures } from '#sandbox/startSandbox';
import { gearId, ITEM } from '#table/items';
import { BARE_PLACES } from '#table/map';
import { MONSTER_IDS } from '#table/monsters';
import { Swaps } from '#tests/headless/Swaps';
import { TOP_QUALITY } from './dear';
import { Watcher } from './Watcher';

const FEATURES = await loadFeatures();
const GROUND = BARE_PLACES[0].MapId;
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

function shop(isOpenOnly: boolean): [Plant, Feature] {
  const hours = timetable({ title: 'planted', phases: { open: '10:00', closed: '22:00' } });
  const isOpen = (player: Player) => hours.at(player).phase === 'open';
  const tries = slice(() => ({ left: 1 }));
  const begin = fight();
  const answers: Plant = {
    fight(player) {
      if (isOpen(player) && tries(player).left-- > 0) begin(player);
    },
    buyTry(player) {
      if ((isOpen(player) || !isOpenOnly) && !pay(player, PRICE)) tries(player).left++;
    },
  };
  return [answers, { timetables: [hours] }];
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

/** In a scene with one monster, which falls. */
function bonus(isOfUse: (player: Player) => boolean): [Plant, Feature] {
  const sold = help({ requests: ['buyBonus' as keyof Answers], isOfUse });
  const strength = slice(() => ({ bonus: 0 }));
  const fighter = { ...FOE, templateId: MONSTER_IDS[0] };
  const foe = (): Foe => ({ id: 1, cell: terrainOf(GROUND).start, fighter });
  const answers: Plant = {
    enter: (player) => sendToMap(player, GROUND),
    buyBonus(player) {
      if (!sold.buy(player, PRICE)) strength(player).bonus++;
    },
  };
  return [
    answers,
    { helps: [sold], scenes: [{ maps: [GROUND], fights: BATTLE_TYPE.STAGE_MONSTER, foes: () => [foe()] }] },
  ];
}

/** Of the role's own equipment. */
const starred = (count: number) =>
  rowsOf(tables.Cfg_Item_Data)
    .filter(({ ObjType, Star, Quality }) => ObjType === FuncType.RoleEquip && Star && Quality === TOP_QUALITY)
    .slice(0, count)
    .map(({ Id }) => ({ IId: Id, N: 1 }));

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
    'closing: a try that is sold when nobody may fight',
    () => findingsOf(...shop(false)),
    /^law closing: buyTry is sold in phase "closed", when fight is refused/,
  ],
  [
    'closing: a bonus that is sold when nobody is left to fight',
    () => findingsOf(...bonus(() => true)),
    /^law closing: buyBonus is sold when nobody is left to fight/,
  ],
  [
    'vain: the end of a cool-down that is over',
    () => findingsOf(coolDown(false)),
    /^law vain: cool is paid again, and nothing comes of it/,
  ],
  [
    'useless: a second lamp',
    () =>
      findingsOf({
        light: (player) => setAttrs(player, { AladdinLampOpen: 1 }),
        draw: (player) => grant(player, { IId: LAMP_ITEM, N: 1 }),
      }),
    /^law useless: draw brings/,
  ],
  [
    'dear: starred pieces that go with the rest',
    () =>
      findingsOf({
        gather: (player) => grant(player, starred(2)),
        sellAll: (player) =>
          removeItems(
            player,
            itemsOf(player).filter(({ IId }) => starred(2).some((piece) => piece.IId === IId)),
          ),
      }),
    /^law dear: sellAll takes 2 pieces/,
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
  expect(findingsOf(...shop(true))).toEqual([]);
  expect(findingsOf(coolDown(true))).toEqual([]);
  expect(findingsOf(...bonus((player) => sceneOf(player)?.untilFight() === 0))).toEqual([]);
});
