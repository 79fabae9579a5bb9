/** The server takes no price for what would change nothing. */
import { expect, test } from 'vitest';
import { MapID } from '#m/cfg/mapKinds';
import { InspirePay } from '#s/m/boss/ids';
import { BEAST } from '#table/ssBoss';
import { ProtoId } from '#types/proto';
import { openLine } from './core/line.fixture';
import type { Query } from './feature';
import { season } from './features/domain/season';
import { feature, sceneOf, secondsOf } from './services';
import { loadFeatures } from './startSandbox';

const FEATURES = await loadFeatures();
type Line = ReturnType<typeof openLine>;

/**
 * One row of the table: the line is opened with `query`, `ready` makes the purchase useful, `buy`
 * must then cost something, and after `end` the same `buy` must cost nothing.
 */
interface Sale {
  query: Query;
  /** Something can be bought now. */
  ready?(line: Line): void;
  buy(line: Line): void;
  /** From now on it would change nothing. */
  end(line: Line): void;
}

/**
 * Writes the wounds directly instead of going through `Scene.hit`, so no slain hook runs and no
 * time of return is set.
 */
function slayAll({ player }: Line): void {
  for (const foe of sceneOf(player)?.foes ?? []) foe.wounds = foe.fighter.hp;
}

/**
 * Takes seconds, as the season and `secondsOf` give them; the clock is set in milliseconds.
 */
const goTo = ({ player }: Line, seconds: number) => player.setNow(seconds * 1000);

/** The role meets the beast, and has to rest. */
function fightForPasture({ player, send, last }: Line): void {
  const scene = sceneOf(player)!;
  // The last argument lifts the limit on distance, so the role need not walk to the beast first.
  scene.attack(scene.role, scene.foes[0], true);
  send(ProtoId.C2SEndFight_ID, { Idx: last(ProtoId.S2CBattlefieldReport_ID)?.Idx });
}

const SALES: Record<string, Sale> = {
  'a bonus when all bosses have fallen': {
    query: { now: '2025-06-02T18:21', map: MapID.WBos },
    buy: ({ send }) => send(ProtoId.C2SBossInspireBuy_ID, { Type: InspirePay.ingot }),
    end: slayAll,
  },
  'the bonus of a whole team at its top': {
    query: { now: '2025-06-02T20:25', map: MapID.TTBoss },
    buy: ({ send }) => send(ProtoId.C2STtBossInspire_ID),
    // Twenty requests follow the one already made by `buy`, so the bonus must reach its top within
    // 21.
    end: ({ send }) => Array.from({ length: 20 }, () => send(ProtoId.C2STtBossInspire_ID)),
  },
  'the end of a rest that is over': {
    query: { now: '2025-06-11T15:05', map: MapID.zooKFBat },
    ready: fightForPasture,
    buy: ({ send }) => send(ProtoId.C2SPastureClearCD_ID),
    // Nothing is left to do: the first purchase has itself ended the rest.
    end: () => {},
  },
  'tries against a beast that has fled for today': {
    query: { now: '2025-06-11T23:10' },
    buy: ({ send }) => send(ProtoId.C2SSSBossBuyTimes_ID, { ActId: BEAST.page }),
    // Half an hour after 23:10 is 23:40, still the same day.
    end: (line) => goTo(line, secondsOf(line.player) + 1800),
  },
  'action points in the truce': {
    query: {},
    ready: (line) => goTo(line, season.at(line.player).starts.outer + 60),
    buy: ({ send }) => send(ProtoId.C2SShenYuGodAction_ID, { Type: 1 }),
    end: (line) => goTo(line, season.at(line.player).starts.truce + 60),
  },
  'a new forest in place of an untouched one': {
    query: { forest: 3 },
    buy: ({ send }) => send(ProtoId.C2SJungleReset_ID),
    // The first reset leaves an untouched forest, which is the very state in which a second one
    // must be free.
    end: () => {},
  },
};

test.each(Object.entries(SALES))('%s', (_, { query, ready, buy, end }) => {
  let payments = 0;
  // An extra feature that counts spendings, whatever they are paid with, so one check serves all
  // rows.
  const counter = feature({ onSpent: () => void payments++ });
  const line = openLine([...FEATURES, counter], { veteran: 1, ...query });
  const paysFor = (): boolean => {
    // Starts from zero at each check, because `ready` and `end` may spend as well; the team bonus
    // buys on in its `end`.
    payments = 0;
    buy(line);
    return payments > 0;
  };
  ready?.(line);
  expect(paysFor()).toBe(true);
  end(line);
  expect(paysFor()).toBe(false);
});
