/** Help is paid for while it helps, and refused with a reason once it can't. */
import { expect, test } from 'vitest';
import { MapID } from '#m/cfg/mapKinds';
import { InspirePay } from '#s/m/boss/ids';
import { TrialKind } from '#s/m/fuBen/ids';
import { MallType } from '#s/m/shop/ids';
import { VOTE_ITEM } from '#table/campVotes';
import { goodsId } from '#table/shelves';
import { BEAST } from '#table/ssBoss';
import { ProtoId } from '#types/proto';
import { openLine } from './core/line.fixture';
import { season } from './domain/season';
import { vein } from './domain/vein';
import { membersOf } from './dungeon/forestTeam';
import type { Query } from './feature';
import { trial } from './features/godBeast';
import { feature, isFighting, sceneOf, secondsOf, setAttrs } from './services';
import { loadFeatures } from './startSandbox';

const FEATURES = await loadFeatures();
type Line = ReturnType<typeof openLine>;

/**
 * One kind of help, as the runner at the end uses it: `ready`, then `buy`, which must cost
 * something, then `end`, then the same `buy` again, which must cost nothing.
 */
interface Sale {
  query: Query;
  /** It can be of use now. */
  ready?(line: Line): void;
  buy(line: Line): void;
  /** Now nobody can use it any more. */
  end(line: Line): void;
}

/**
 * Closes the fight of the latest report. The index is read when this is called, so it fits
 * whichever fight came last.
 */
const endFight = ({ send, last }: Line) => {
  send(ProtoId.C2SEndFight_ID, { Idx: last(ProtoId.S2CBattlefieldReport_ID)?.Idx });
};

/**
 * Wounds equal to full health leave a foe with nothing. The foes stay in the list, and without a
 * scene nothing happens.
 */
function slayAll({ player }: Line): void {
  for (const foe of sceneOf(player)?.foes ?? []) foe.wounds = foe.fighter.hp;
}

function hurt({ player }: Line): void {
  sceneOf(player)!.role.health = 0.5;
}

/**
 * Sets the health in the scene as well as the player's attributes, with a revival due in 20
 * seconds.
 */
function lieDown({ player }: Line): void {
  sceneOf(player)!.role.health = 0;
  setAttrs(player, { LifeState: 1, ReviveTime: secondsOf(player) + 20 });
}

/**
 * Asks for the player alone, so that an entry that has taken the line apart can call it too.
 */
function hurtPet({ player }: Pick<Line, 'player'>): void {
  membersOf(player)[0].seat.HpPercent = 50;
}

/**
 * Takes seconds, as the seasons and `secondsOf` give them, while the clock is set in milliseconds.
 */
const goTo = ({ player }: Line, seconds: number) => player.setNow(seconds * 1000);

/** The role meets the beast, and has to rest. */
function fightForPasture(line: Line): void {
  // Needs a scene with at least one foe, since the first of them is attacked.
  const scene = sceneOf(line.player)!;
  scene.attack(scene.role, scene.foes[0], true);
  endFight(line);
}

const WORLD_BOSS = { now: '2025-06-02T18:21', map: MapID.WBos };
const TOWER = { now: '2025-06-02T20:25', map: MapID.TTBoss };
const VOTES = { day: 56, now: '2025-06-11T20:00' };

/**
 * The keys serve as the names of the tests.
 */
const SALES: Record<string, Sale> = {
  'a bonus for ingots': {
    query: WORLD_BOSS,
    buy: ({ send }) => send(ProtoId.C2SBossInspireBuy_ID, { Type: InspirePay.ingot }),
    end: slayAll,
  },
  'a bonus for jade': {
    query: TOWER,
    buy: ({ send }) => send(ProtoId.C2SBossInspireBuy_ID, { Type: InspirePay.jade }),
    end: slayAll,
  },
  'a cure in a scene': {
    query: WORLD_BOSS,
    ready: hurt,
    buy: ({ send }) => send(ProtoId.C2STreatPlayer_ID),
    // The first cure has healed the role. He is hurt again, so that full health can't be the
    // reason for the refusal.
    end(line) {
      slayAll(line);
      line.pass(11);
      hurt(line);
    },
  },
  'a revival': {
    query: TOWER,
    ready: lieDown,
    buy: ({ send }) => send(ProtoId.C2SReviveLife_ID, { ReviveType: 1 }),
    // Having been revived, he must lie down once more, or there would be nobody to revive in the
    // first place.
    end(line) {
      slayAll(line);
      lieDown(line);
    },
  },
  'the bonus of a whole team': {
    query: TOWER,
    buy: ({ send }) => send(ProtoId.C2STtBossInspire_ID),
    end: slayAll,
  },
  'a bonus in the trial': {
    query: {},
    ready(line) {
      line.send(ProtoId.C2SEnterSLFB_ID, { Id: TrialKind.experience });
      // Fights on until the last wave is reached. The latest message is read again on each round,
      // so the loop depends on a finished fight bringing a higher `Wave`.
      while (line.last(ProtoId.S2CInstanceSLRun_ID)!.Wave < line.last(ProtoId.S2CInstanceSLRun_ID)!.Waves) {
        line.send(ProtoId.C2SInstanceSLFight_ID);
        endFight(line);
      }
    },
    buy: ({ send }) => send(ProtoId.C2SInsSLInspire_ID, { Id: TrialKind.experience, IsCoin4: 1 }),
    // Starts the fight of the last wave and leaves it running.
    end: ({ send }) => send(ProtoId.C2SInstanceSLFight_ID),
  },
  'a new forest': {
    query: { forest: 3 },
    buy: ({ send }) => send(ProtoId.C2SJungleReset_ID),
    // Nothing has to happen in between: the first reset alone makes a second one pointless.
    end: () => {},
  },
  'a cure in the forest': {
    query: { forest: 3 },
    ready: hurtPet,
    buy: ({ send }) => send(ProtoId.C2SJungleCure_ID),
    // The pet is hurt again, so a cure would have something to heal; the running fight is what
    // forbids it. The check proves that the fight did start.
    end({ player, send }) {
      hurtPet({ player });
      send(ProtoId.C2SJungleFight_ID, { CpId: 4 });
      expect(isFighting(player)).toBe(true);
    },
  },
  'a cure after the last checkpoint': {
    query: { forest: 14 },
    ready: hurtPet,
    buy: ({ send }) => send(ProtoId.C2SJungleCure_ID),
    end(line) {
      line.send(ProtoId.C2SJungleSweep_ID);
      hurtPet(line);
    },
  },
  'companions against the god beast': {
    query: { now: '2025-06-03T19:05' },
    ready: ({ send }) => send(ProtoId.C2SGodAnimalEnter_ID),
    buy: ({ send }) => send(ProtoId.C2SGodAnimalInvite_ID),
    // The allies are sent away first, so that a full company can't explain the refusal.
    end({ player, send }) {
      trial(player).allies = [];
      send(ProtoId.C2SChallengeGodAnimal_ID);
      expect(isFighting(player)).toBe(true);
    },
  },
  'encouragement in the dragon vein': {
    query: { now: '2025-06-12T14:20', vein: 'open' },
    buy: ({ send }) => send(ProtoId.C2SSZLMGuwu_ID),
    // The count goes back to 0, so that a limit on encouragements can't be what refuses the second
    // one.
    end({ player }) {
      const own = vein(player);
      own.encouragements = 0;
      for (const monster of own.normal) monster.Kill = 1;
      for (const elite of own.elites) elite.hurt = 1;
    },
  },
  'a shorter rest in the pasture': {
    query: { now: '2025-06-11T15:05', map: MapID.zooKFBat },
    ready: fightForPasture,
    buy: ({ send }) => send(ProtoId.C2SPastureClearCD_ID),
    // The fight comes first: it gives the role a new rest that could be shortened, and it needs a
    // foe to attack.
    end(line) {
      fightForPasture(line);
      slayAll(line);
    },
  },
  'tries against a beast that has fled for today': {
    query: { now: '2025-06-11T23:10' },
    buy: ({ send }) => send(ProtoId.C2SSSBossBuyTimes_ID, { ActId: BEAST.page }),
    // Half an hour later it is 23:40, still the same day.
    end: (line) => goTo(line, secondsOf(line.player) + 1800),
  },
  'action points in the truce': {
    query: {},
    ready: (line) => goTo(line, season.at(line.player).starts.outer + 60),
    buy: ({ send }) => send(ProtoId.C2SShenYuGodAction_ID, { Type: 1 }),
    end: (line) => goTo(line, season.at(line.player).starts.truce + 60),
  },
  'sparks for a vote that is being counted': {
    query: VOTES,
    buy: ({ send }) => send(ProtoId.C2SShopBuy_ID, { GoodsId: goodsId(MallType.quick, VOTE_ITEM.spark), Num: 1 }),
    // 12,000 seconds are 3 hours and 20 minutes, which takes the clock from 20:00 to 23:20.
    end: (line) => goTo(line, secondsOf(line.player) + 12_000),
  },
};

test.each(Object.entries(SALES))('%s', (_, { query, ready, buy, end }) => {
  let payments = 0;
  // Stands beside the real features and merely counts what is spent, so one check fits any
  // currency.
  const counter = feature({ onSpent: () => void payments++ });
  const line = openLine([...FEATURES, counter], { veteran: 1, ...query });
  const paysFor = (): boolean => {
    // Starting from 0 at each purchase keeps out what `ready`, `end` or the first purchase has
    // spent.
    payments = 0;
    buy(line);
    return payments > 0;
  };
  ready?.(line);
  expect(paysFor()).toBe(true);
  end(line);
  expect(paysFor()).toBe(false);
});
