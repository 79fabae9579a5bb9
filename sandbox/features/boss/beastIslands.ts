/*
 * Runs the two beast land islands as boss scenes, each with bosses and one collectable plant.
 * Fights draw on fatigue and gathering on collect attempts, both kept as role attributes and
 * refilled by day. A collect request starts a polling watch that ends in a harvest or a break, and
 * the harvest sets the regrow time after which the plant is shown again. A row's place among its
 * island's rows serves as its boss number, and the plant must be the last row.
 */
import type { Vec2 } from '#engine';
import { BATTLE_TYPE, MONSTER_TYPE } from '#m/cfg/battleKinds';
import { COLLECTS, CollectState, FATIGUE, Island } from '#s/m/boss/bstLnd/ids';
import { BossFn } from '#s/m/boss/ids';
import { buyAttempt } from '#sandbox/features/dungeon/shared';
import { enterScene } from '#sandbox/features/sceneAids';
import { isFoe, perStay, type Scene } from '#sandbox/scene/Scene';
import {
  appoint,
  attrs,
  daily,
  feature,
  grantOrMail,
  healthOf,
  isFighting,
  isOpen,
  type Player,
  rowsOf,
  sceneOf,
  secondsOf,
  setAttrs,
  slice,
  TAG,
  tables,
  whereIs,
} from '#sandbox/services';
import { cellsApart } from '#sandbox/world/places';
import { DROP_LISTS, ISLAND_MAPS, LAND_TAG } from '#table/bossLands';
import { ProtoId } from '#types/proto';
import { mayMeet } from './beastLocks';
import { type Boss, lairs, rollPrize } from './bosses';
import { recordDrops } from './bossRecords';
import { bossScene, damageList, ownerOf } from './bossScene';
import { onceADay } from './onceADay';
import { bossAt, bossesOn, healthRecord, leaveFrom } from './stamina';

const ISLANDS = [Island.beasts, Island.demons] as const;
type SceneIsland = (typeof ISLANDS)[number];

const ENEMY_KIND = 114_401;
const LASTS_FIGHTS = 1.8;
const SECONDS = { returns: 240, regrows: 60, collecting: 5 };
const REACH_CELLS = 8;
const WATCH_MS = 500;

const regrowsAt = slice(() => new Map<number, number>());
/**
 * Indexed by island number, so entry 0 belongs to neither island and only keeps 1 and 2 in place.
 * The bought counts of all three entries are sent.
 */
const purchases = daily(() => [0, 1, 2].map(() => ({ used: 0, bought: 0 })));
const stay = perStay(() => ({
  /** The collectable is there. */
  isGrown: false,
  collection: undefined as { StartTimestamp: number; FinishTimestamp: number } | undefined,
}));

const islandOf = (id: number) => ISLANDS.find((island) => island === id);
/**
 * A map that is no island gives index -1 and so number 0, which matches no island; the first map
 * gives 1.
 */
const islandOn = (mapId = 0) => islandOf(ISLAND_MAPS.indexOf(mapId) + 1);
const mapOf = (island: SceneIsland) => ISLAND_MAPS[island - 1];
/** The bosses, then the collectable. On the map each has its `BossId`. */
const rowsOn = (island: number | undefined) => rowsOf(tables.Cfg_XSD_Boss).filter(({ XsdId }) => XsdId === island);
/**
 * Boss numbers start at 1 and follow the order of the table rows, so reordering the rows of an
 * island changes which boss a number means.
 */
const rowOf = ({ mapId }: Scene, bossId: number) => rowsOn(islandOn(mapId))[bossId - 1];
/**
 * Takes the last row on trust: a boss row placed after the collectable would be treated as the
 * plant.
 */
const plantOf = (island: SceneIsland) => rowsOn(island).at(-1)!;
const plantCell = (island: SceneIsland): Vec2 => lairs(mapOf(island), rowsOn(island).length).at(-1)!;
const rolled = (player: Player, dropId: number, twice = false) =>
  rollPrize(player, DROP_LISTS.get(dropId) ?? '', twice);

function add(player: Player, counter: (typeof FATIGUE | typeof COLLECTS)[SceneIsland], count: number): void {
  setAttrs(player, { [counter]: attrs(player)[counter] + count });
}

const refill = onceADay((player) => {
  for (const island of ISLANDS) {
    const { LimitTimesId = 0, CollectTimes } = tables.Cfg_Xsd_All[island] ?? {};
    const fatigue = tables.Cfg_LimitTimes_Data[LimitTimesId]?.MaxTimes;
    // The values are set, not added, so fatigue left from the day before, bought points included,
    // does not pile up.
    setAttrs(player, { [FATIGUE[island]]: fatigue, [COLLECTS[island]]: CollectTimes });
  }
});

function tellBosses(player: Player): void {
  if (!isOpen(player, BossFn.beastLand)) return;
  const scene = sceneOf(player);
  const Items = rowsOf(tables.Cfg_XSD_Boss).map(({ XsdId, BossId, MapId, MonsterType }) => {
    if (MonsterType === MONSTER_TYPE.Goods) {
      const ReliveTimestamp = regrowsAt(player).get(XsdId) ?? 0;
      // State is 1 once the regrow time has come. A plant that was not gathered yet has no entry,
      // reads as time 0 and so counts as there.
      return { XsdId, BossId, ReliveTimestamp, State: Number(ReliveTimestamp <= secondsOf(player)) };
    }
    const boss = bossAt(player, MapId, BossId);
    const { State, ReliveTimestamp } = healthRecord(player, boss);
    // An owner is looked up only while the boss lives and stands in the scene the player is in,
    // since ownership is read from that scene.
    const owner = boss && healthOf(boss) && scene?.foes.includes(boss) ? ownerOf(scene, boss) : undefined;
    return { XsdId, BossId, State, ReliveTimestamp, BossOwner: owner && { User: owner, Hp: owner.Hp } };
  });
  player.send(ProtoId.S2CXsdBossInfo_ID, { Items, Bought: purchases(player).map(({ bought }) => bought) });
}

function tellDamage({ player, role, mapId }: Scene, boss: Boss): void {
  const about = { XsdId: islandOn(mapId), BossId: boss.id };
  const list = damageList(player, boss);
  // A role that is not in the list gets -1 + 1 = 0, which stands for having no rank.
  const MyRank = list.findIndex(({ UserId }) => UserId === role.id) + 1;
  player.send(ProtoId.S2CXsdDamageRank_ID, { ...about, Items: list.map(({ Damage, ...User }) => ({ User, Damage })) });
  player.send(ProtoId.S2CXsdMyDamage_ID, { ...about, MyRank, MyDamage: boss.hurt.get(role.id) });
}

function growPlant(scene: Scene): void {
  const { player } = scene;
  const island = islandOn(scene.mapId);
  // Called both on opening the scene and from the regrow timer, so it must do nothing for a scene
  // that was left or a plant already shown; otherwise the plant would enter the map twice.
  if (!island || sceneOf(player) !== scene || stay(scene).isGrown) return;
  if ((regrowsAt(player).get(island) ?? 0) > secondsOf(player)) return;
  const { BossId, MonsterId } = plantOf(island);
  const { x, y } = plantCell(island);
  stay(scene).isGrown = true;
  player.send(ProtoId.S2CMonsterEnterMap_ID, { Id: BossId, IID: MonsterId, X: x, Y: y });
}

function tellCollection(player: Player, CollState: CollectState): void {
  const scene = sceneOf(player);
  // The times are included only while a collection runs, so the messages for a finished or broken
  // one carry none.
  const times = scene && stay(scene).collection;
  player.send(ProtoId.S2CXsdCollect_ID, { CollState, CollUserId: attrs(player).UserId, ...times });
}

const mayGather = ({ player, role }: Scene, island: SceneIsland) =>
  role.health > 0 && !isFighting(player) && cellsApart(whereIs(player), plantCell(island)) <= REACH_CELLS;

/** Walking off or a fight breaks a collection. */
function watchCollection(scene: Scene, island: SceneIsland, finish: number): void {
  const { player } = scene;
  if (sceneOf(player) !== scene) return;
  const holds = mayGather(scene, island);
  // Looks again every 500 ms until the finish time, about ten times for a collection of 5 seconds.
  // The first look that finds the role dead, fighting or more than 8 cells off ends it.
  if (holds && secondsOf(player) < finish) {
    player.after(WATCH_MS, () => watchCollection(scene, island, finish));
    return;
  }
  // Cleared before the client is told, so that the closing message has no times and a new
  // collection may start.
  stay(scene).collection = undefined;
  if (holds) harvest(scene, island);
  tellCollection(player, holds ? CollectState.done : CollectState.none);
}

function harvest(scene: Scene, island: SceneIsland): void {
  const { player } = scene;
  const backAt = secondsOf(player) + SECONDS.regrows;
  stay(scene).isGrown = false;
  // Kept per player and not per stay, so leaving and entering again within the 60 seconds does not
  // bring the plant back early.
  regrowsAt(player).set(island, backAt);
  add(player, COLLECTS[island], -1);
  grantOrMail(player, rolled(player, plantOf(island).ShowPrize1));
  player.send(ProtoId.S2CMonsterLeaveMap_ID, { Id: plantOf(island).BossId });
  tellBosses(player);
  appoint(player, backAt - secondsOf(player), () => {
    // The player may have changed scenes in the meantime, so the plant is grown in whatever scene
    // is current then. growPlant itself checks that this is an island and that its own plant is
    // due.
    const current = sceneOf(player);
    if (current) growPlant(current);
    tellBosses(player);
  });
}

function collect(player: Player): number {
  const scene = sceneOf(player);
  const island = islandOn(scene?.mapId);
  // A running collection refuses a second one, which would otherwise start a second watch and
  // harvest the plant twice.
  if (!scene || !island || stay(scene).collection || !mayGather(scene, island)) return TAG.failed;
  if (!stay(scene).isGrown) return LAND_TAG.bossAway;
  if (attrs(player)[COLLECTS[island]] <= 0) return TAG.noTimes;
  const FinishTimestamp = secondsOf(player) + SECONDS.collecting;
  // Must be stored before the watch starts, because the watch is what clears it.
  stay(scene).collection = { StartTimestamp: secondsOf(player), FinishTimestamp };
  watchCollection(scene, island, FinishTimestamp);
  return TAG.done;
}

function fightRefusal(scene: Scene, bossId: number): number {
  const island = islandOn(scene.mapId);
  // The boss lock is tested before fatigue, so a role lacking both is told that the boss is
  // locked.
  if (!island || !mayMeet(scene.player, rowOf(scene, bossId))) return LAND_TAG.locked;
  return attrs(scene.player)[FATIGUE[island]] > 0 ? TAG.done : LAND_TAG.noFatigue;
}

const scene = bossScene({
  maps: ISLAND_MAPS,
  fights: BATTLE_TYPE.Boss_XSD_PVE,
  duels: BATTLE_TYPE.Boss_XSD_PVP,
  enemyKind: ENEMY_KIND,
  rivals: 3,
  othersDeal: 0.03,
  bosses(player, mapId) {
    const monsters = rowsOn(islandOn(mapId)).map(({ MonsterId }) => MonsterId);
    // The last monster is the collectable, which growPlant shows by itself, so it is cut from the
    // list of those to fight.
    return bossesOn(player, mapId, monsters.slice(0, -1), LASTS_FIGHTS, SECONDS.returns);
  },
  admits(current, target) {
    // Attacks on other players skip the lock and the fatigue test; only a boss can be refused
    // here.
    const Tag = isFoe(target) ? fightRefusal(current, target.id) : TAG.done;
    if (Tag) current.player.send(ProtoId.S2CFightRefused_ID, { Tag });
    return !Tag;
  },
  onHit: (current, _, foe) => tellDamage(current, foe as Boss),
  onSlain(current, _, boss) {
    const { player, role, mapId } = current;
    const island = islandOn(mapId);
    // Tells the boss list again at the moment the boss is due back, as nothing else would prompt
    // it then.
    appoint(player, (boss.backAt ?? 0) - secondsOf(player), () => tellBosses(player));
    // Tested again at the kill: a role that never hurt the boss, or has no fatigue left by now,
    // neither pays nor gains.
    if (!island || !boss.hurt.has(role.id) || fightRefusal(current, boss.id)) return;
    const { MonsterId, ShowPrize1, ShowPrize2 } = rowOf(current, boss.id);
    const owns = boss.ownerId === role.id;
    // The owner rolls the first prize list with the doubling flag and the second list as well.
    // Others who hurt the boss get one plain roll of the first list.
    const gains = [...rolled(player, ShowPrize1, owns), ...(owns ? rolled(player, ShowPrize2) : [])];
    // A rewarded kill costs one point whether or not the role owns the boss. A lost or unfinished
    // fight costs none.
    add(player, FATIGUE[island], -1);
    recordDrops(player, MonsterId, gains);
    grantOrMail(player, gains);
  },
  // Whoever has come for it chooses when all that stands there has been told.
  onOpen: growPlant,
  onChange: ({ player }) => tellBosses(player),
});

/** What hosting has to play on an island: a kill for each point of fatigue that is left. */
export function islandRuns(player: Player, [XsdId, bossId]: number[]): number[][] {
  const island = islandOf(XsdId);
  // With 3 fatigue left, boss 2 of island 1 gives [1, 2] three times. The entries are one shared
  // array, so changing one in place would change them all.
  return island && !joinRefusal(player, island, bossId)
    ? Array(attrs(player)[FATIGUE[island]]).fill([island, bossId])
    : [];
}

/** When the first of an island's bosses that the role may meet is there. */
export function islandFrom(player: Player, XsdId: number): number {
  const met = rowsOn(islandOf(XsdId)).filter((row) => row.MonsterType !== MONSTER_TYPE.Goods && mayMeet(player, row));
  // The smallest return time wins, and a boss without one counts as 0, that is, there already. The
  // length test is needed because Math.min of nothing is Infinity.
  return met.length ? Math.min(...met.map(({ MapId, BossId }) => bossAt(player, MapId, BossId)?.backAt ?? 0)) : 0;
}

function joinRefusal(player: Player, island: number, bossId: number): number {
  // Numbers below 1 or past the last row find no row and are refused as locked, as is an unknown
  // island.
  const row = rowsOn(island)[bossId - 1];
  // Fatigue is not tested here: a role without any may still enter, to gather for instance, and is
  // refused only when it attacks.
  if (!row || !mayMeet(player, row)) return LAND_TAG.locked;
  return isFighting(player) ? TAG.fighting : TAG.done;
}

/** Beast land's islands 1 and 2, which are scenes. */
export default feature({
  client: 's/m/boss/bstLnd',
  scenes: [scene],
  visits: ISLAND_MAPS.map((map, at) => ({ title: `Beast land: island ${at + 1}`, query: { veteran: 1, map } })),
  onNewDay(player) {
    refill(player);
    tellBosses(player);
  },
  onLogin(player) {
    const XsdId = islandOn(whereIs(player).mapId);
    refill(player);
    // A player who logs in on an island map is told of having joined it. The boss once chosen is
    // not kept, so the first one is named.
    if (XsdId) player.send(ProtoId.S2CXsdJoinScene_ID, { XsdId, BossId: 1 });
    tellBosses(player);
  },
  answers: {
    C2SXsdBossInfo: tellBosses,
    C2SXsdBossPurchase(player, { XsdId }, respond) {
      // False while beast land is closed and undefined for an unknown number; both end in the
      // closed tag below, before any payment.
      const island = isOpen(player, BossFn.beastLand) && islandOf(XsdId);
      const limitId = tables.Cfg_Xsd_All[XsdId]?.LimitTimesId ?? 0;
      const Tag = island ? buyAttempt(player, limitId, purchases(player)[island]) : TAG.closed;
      // The bought attempt becomes a point of fatigue at once, and before tellBosses, so the
      // client sees the new count first.
      if (island && !Tag) add(player, FATIGUE[island], 1);
      tellBosses(player);
      respond({ Tag });
    },
    C2SXsdJoinScene(player, { XsdId, BossId }, respond) {
      const Tag = joinRefusal(player, XsdId, BossId);
      respond({ Tag, XsdId, BossId });
      if (!Tag) enterScene(player, ISLAND_MAPS[XsdId - 1]);
    },
    C2SXsdLeaveScene: (player, _, respond) => respond({ Tag: leaveFrom(player, ISLAND_MAPS) }),
    C2SXsdCollect(player, { Query }, respond) {
      // A set Query only asks for the state and starts nothing.
      const Tag = Query ? TAG.done : collect(player);
      const current = sceneOf(player);
      // Only a refusal is answered directly. A success is told by the collection message, with its
      // times, since collect has stored them by then.
      if (Tag) respond({ Tag });
      else tellCollection(player, current && stay(current).collection ? CollectState.running : CollectState.none);
    },
  },
});
