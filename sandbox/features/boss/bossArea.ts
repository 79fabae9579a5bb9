/*
 * Runs the boss area, one map whose bosses depend on the layer the player has chosen. Joining
 * checks the locks and the power, stores the layer and only then enters, since the scene builds
 * its bosses from the stored layer. Each admitted boss fight costs power; a role that runs out is
 * warned and later put out. Rewards go into a separate store, and bosses and their fall times
 * outlast a single stay.
 */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { AreaBadge, OUT_OF_POWER, TYPE_BADGES } from '#s/m/boss/bosAre/ids';
import { firstUnmet, Need } from '#s/m/boss/bosAre/unlock';
import { BossFn } from '#s/m/boss/ids';
import { setBadges } from '#sandbox/features/badges';
import { companionLevel } from '#sandbox/features/ghost';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import { disband, invitePlayer, teamIn } from '#sandbox/features/team/teams';
import { isFoe, perStay, type Scene } from '#sandbox/scene/Scene';
import {
  attrs,
  feature,
  grant,
  healthOf,
  isFighting,
  isOpen,
  type Player,
  pay,
  rowsOf,
  sceneOf,
  secondsOf,
  setAttrs,
  setBadge,
  slice,
  store,
  storedIn,
  TAG,
  tables,
  whereIs,
} from '#sandbox/services';
import { AREA_MAP, AREA_STORE, DROP_LISTS, LAND_TAG, POWER_PILL } from '#table/bossLands';
import { ProtoId } from '#types/proto';
import { type Boss, lairs, matchedTo, newBoss, rollPrize } from './bosses';
import { recordDrops } from './bossRecords';
import { bossScene } from './bossScene';
import { dailyPower } from './dailyPower';
import { onceADay } from './onceADay';
import { fightersIn, followsOther, leaderFor, rivalTeams, sceneTeam } from './sceneTeams';
import { leaveFrom } from './stamina';

const FIRST_LAYER = 11;
const ENEMY_KIND = 114_400;
const LASTS_FIGHTS = 1.8;
const DAILY_POWER = 60;
const RETURNS_SECONDS = 180;
const MS = { grace: 30_000, retry: 1000, invitation: 8000 };

/**
 * Lives with the player and not with the stay, so wounded or fallen bosses are found as they were
 * left on coming back.
 */
const area = slice(() => ({
  layerId: FIRST_LAYER,
  /** By the id of their row; made when their layer is first entered. */
  bosses: new Map<number, Boss>(),
  fellAt: new Map<number, number>(),
  announced: new Set<number>(),
  isInvited: false,
}));
const stay = perStay(() => ({ isWarned: false }));

const rules = () => tables.Cfg_ZVConfig;
const layerOf = (player: Player) => tables.Cfg_ZVTJ_Layer[area(player).layerId]!;
const rowsOn = (layerId: number) => rowsOf(tables.Cfg_ZVTJ_Boss).filter(({ InsId }) => InsId === layerId);
/**
 * Undefined outside the area map, which lets callers test for the place and get the scene in one
 * step.
 */
const sceneIn = (player: Player) => (sceneOf(player)?.mapId === AREA_MAP ? sceneOf(player) : undefined);
const power = dailyPower('ZVPower', DAILY_POWER);
const hasPower = (player: Player) => attrs(player).ZVPower >= rules().FightCostPower;
/**
 * More than a question: when power is short and AutoReplyPower is on, it uses up a pill. Call it
 * only where spending one is acceptable. A zero tag from usePill means that it worked.
 */
const findsPower = (player: Player) => hasPower(player) || (attrs(player).AutoReplyPower > 0 && !usePill(player));

function meets(player: Player, row: { Unlock: string; ZVId: number } | undefined): boolean {
  if (!row) return false;
  const { Level, CurrStage } = attrs(player);
  const companion = companionLevel(player, row.ZVId);
  return !firstUnmet(row.Unlock, { [Need.level]: Level, [Need.stage]: CurrStage, [Need.companion]: companion });
}

function mayEnter(player: Player, layerId: number): boolean {
  const layer = tables.Cfg_ZVTJ_Layer[layerId];
  // Both the layer and its type must be unlocked. An unknown layer has no row and is refused.
  return meets(player, layer) && meets(player, tables.Cfg_ZVTJ_Type[layer?.Type ?? 0]);
}

function tellBosses(player: Player, InsId: number): void {
  // A layer that is locked for the role is still answered, with an empty list.
  const Items = (mayEnter(player, InsId) ? rowsOn(InsId) : []).map(({ Id }) => {
    const fellAt = area(player).fellAt.get(Id);
    // A boss that fell at second 1000 is back at 1180, with State 0 until then. One that never
    // fell gives 0 and so State 1.
    const Revive = fellAt ? fellAt + RETURNS_SECONDS : 0;
    return { Id, Revive, State: Number(Revive <= secondsOf(player)) };
  });
  player.send(ProtoId.S2CZVBossList_ID, { InsId, Items });
}

function tellRank(scene: Scene): void {
  const { player, role } = scene;
  // Works on the scene's own team objects, which the indexOf below relies on to find the role.
  const teams = rivalTeams(scene, BossFn.area)
    .filter(({ damage }) => damage > 0)
    .sort((a, b) => b.damage - a.damage);
  const Items = teams.map(({ id, damage }) => ({ ...leaderFor(player, BossFn.area, id), Damage: damage }));
  // A role that has done no damage was filtered out above and so gets rank 0.
  const own = { MyRank: teams.indexOf(role) + 1, MyDamage: role.damage };
  player.send(ProtoId.S2CZVHurtRank_ID, { InsId: area(player).layerId, Items, ...own });
}

function usePill(player: Player): number {
  const { ZVPower } = attrs(player);
  // At the upper limit the payment is never tried, so no pill is lost for nothing.
  const Tag = ZVPower >= rules().ZVPowerMax ? TAG.atTop : pay(player, { IId: POWER_PILL, N: 1 });
  if (!Tag) power.addPill(player, rules().PowerPillInc);
  return Tag;
}

const refill = onceADay(power.refill);

function tellLeft(player: Player, Tag: number): void {
  // A refused leave finds the role still in the scene, and its team is then kept.
  if (!sceneIn(player)) disband(player, BossFn.area);
  player.send(ProtoId.S2CZVLeaveScene_ID, { Tag });
}

/** False while the role lacks the power for a fight. It is then warned, and put out unless it gets some in time. */
function mayStay(scene: Scene): boolean {
  const { player } = scene;
  if (findsPower(player)) return true;
  // A warning is already running; a second one would start another timer.
  if (stay(scene).isWarned) return false;
  const putOut = () => {
    // The warning lapses when the role has left this scene, was admitted to a fight or has power
    // again. This asks hasPower and not findsPower, so the timer itself takes no pill.
    if (sceneOf(player) !== scene || !stay(scene).isWarned || hasPower(player)) stay(scene).isWarned = false;
    else if (isFighting(player)) player.after(MS.retry, putOut);
    else {
      leaveScene(player);
      tellLeft(player, OUT_OF_POWER);
    }
  };
  // Set before the timer starts, because putOut does nothing unless the flag still stands 30
  // seconds later.
  stay(scene).isWarned = true;
  player.send(ProtoId.S2CZVNoPower_ID, {});
  player.after(MS.grace, putOut);
  return false;
}

function collect(player: Player, boss: Boss, list: 'Reward1' | 'Reward2'): void {
  const gains = rollPrize(player, DROP_LISTS.get(tables.Cfg_ZVTJ_Boss[boss.id]?.[list] ?? 0) ?? '');
  recordDrops(player, boss.fighter.templateId, gains);
  // The gains wait in the area's store and do not go to the bag; afterChange lights the store
  // badge while anything lies there.
  store(player, AREA_STORE, gains);
}

const scene = bossScene({
  maps: [AREA_MAP],
  fights: BATTLE_TYPE.Boss_Area_PVE,
  duels: BATTLE_TYPE.Boss_Area_PVP,
  enemyKind: ENEMY_KIND,
  rivals: 3,
  othersDeal: 0.03,
  team: fightersIn(BossFn.area),
  bosses(player) {
    const { layerId, bosses } = area(player);
    // One cell for each row of the layer, matched by position in the map call below.
    const cells = lairs(AREA_MAP, rowsOn(layerId).length);
    return rowsOn(layerId).map(({ Id: id, BossId }, at) => {
      const fighter = matchedTo(player, BossId, LASTS_FIGHTS);
      // A known boss is reused with its wounds and its return time. The newly matched fighter
      // counts only for a boss met for the first time, so a known one does not grow with the
      // player.
      const boss = bosses.get(id) ?? newBoss({ id, fighter, cell: cells[at], returnsAfter: RETURNS_SECONDS });
      bosses.set(id, boss);
      return boss;
    });
  },
  // The last warning has gone with the line, and nobody attacks without power.
  onStart: (current) => void mayStay(current),
  admits(current, target) {
    const { player } = current;
    // Players may be attacked only in layers with PVP and never when they are in the same team.
    // Such fights cost no power.
    if (!isFoe(target)) return layerOf(player).PVP > 0 && !teamIn(player, BossFn.area)?.members.includes(target.id);
    // May use a pill, or else start the warning, so a refused attack is also what tells the player
    // about the lack of power.
    if (!mayStay(current)) return false;
    // Calls off a pending put-out, whose timer checks this flag.
    stay(current).isWarned = false;
    // The power goes when the fight is admitted, before its result is known, and a loss does not
    // bring it back.
    setAttrs(player, { ZVPower: attrs(player).ZVPower - rules().FightCostPower });
    player.send(ProtoId.S2CStartFightZVPVE_ID, { Id: target.id });
    return true;
  },
  onSlain({ player, role }, _, boss) {
    // Noted even when others did the killing, since the boss list reads its return time from here.
    area(player).fellAt.set(boss.id, secondsOf(player));
    // Whoever hurt the boss shares in this list at its fall, no matter who struck last.
    if (boss.hurt.has(role.id)) collect(player, boss, 'Reward2');
  },
  onFought(current, boss) {
    // Paid after a fight whether or not the boss fell, so a boss worn down over several fights
    // pays this list several times.
    collect(current.player, boss, 'Reward1');
    mayStay(current);
  },
  onChange(current) {
    tellBosses(current.player, area(current.player).layerId);
    tellRank(current);
  },
});

function joinRefusal(player: Player, layerId: number): number {
  if (!isOpen(player, BossFn.area)) return TAG.closed;
  if (isFighting(player)) return TAG.fighting;
  if (sceneIn(player)) return TAG.failed;
  if (!mayEnter(player, layerId)) return LAND_TAG.locked;
  // Power comes last because findsPower may use up a pill, and a join refused for another reason
  // must not cost one.
  return findsPower(player) ? TAG.done : LAND_TAG.noPower;
}

/** An accepted fight has been answered by `admits`. */
function fightBoss(player: Player, id: number): number {
  const current = sceneIn(player);
  // A fallen boss is passed over here, so attacking it is answered as bossAway.
  const boss = current?.foes.find((foe) => foe.id === id && healthOf(foe));
  if (!current || isFighting(player)) return TAG.failed;
  if (!boss) return LAND_TAG.bossAway;
  if (followsOther(player, BossFn.area)) return LAND_TAG.notLeader;
  current.attack(current.role, boss);
  // The attack gives no result here, so whether a fight runs now shows if it was admitted.
  if (isFighting(player)) return TAG.done;
  // Without power the refusal came from mayStay; with power it had some other cause.
  return hasPower(player) ? TAG.failed : LAND_TAG.noPower;
}

function fightPlayer(player: Player, userId: number): number {
  const current = sceneIn(player);
  const rival = current?.members.find(({ id }) => id === userId);
  if (!current || !rival || isFighting(player)) return TAG.failed;
  // Tested before the attack so that a peaceful layer gets its own answer instead of the general
  // failure that admits would lead to.
  if (!layerOf(player).PVP) return LAND_TAG.peaceful;
  current.attack(current.role, rival);
  return isFighting(player) ? TAG.done : TAG.failed;
}

/** A type's badge is lit once, when the type is found open. */
function announceTypes(player: Player): void {
  if (!isOpen(player, BossFn.area)) return;
  const { announced } = area(player);
  for (const type of rowsOf(tables.Cfg_ZVTJ_Type).filter((row) => !announced.has(row.Id) && meets(player, row))) {
    // Remembered so that later calls do not light the badge again after the player has put it out.
    announced.add(type.Id);
    setBadge(player, TYPE_BADGES[type.Id - 1], 1);
  }
}

const invite = (player: Player, layerId: number) =>
  invitePlayer(player, BossFn.area, { Key1: tables.Cfg_ZVTJ_Layer[layerId]?.Type, Key2: layerId });

/** The settings name a layer by its place in the type. */
function hostedRuns(player: Player, [type, place]: number[]): number[][] {
  const layers = rowsOf(tables.Cfg_ZVTJ_Layer).filter(({ Type }) => Type === type);
  // Power pays for whole fights only: at a cost of 10, 35 power gives 3 runs. Places start at 1,
  // so place 2 takes the type's second layer.
  return Array(Math.floor(attrs(player).ZVPower / rules().FightCostPower)).fill([type, layers[place - 1]?.Id]);
}

/** The boss area, and the drop lists. `?areaLayer=12` names the layer of `map=2554`; `?power=10` sets the power. */
export default feature({
  client: 's/m/boss/bosAre',
  scenes: [scene],
  visits: [
    { title: 'Boss area: a chaotic layer', query: { veteran: 1, map: AREA_MAP, areaLayer: 12 } },
    { title: 'Boss area: power for one fight', query: { veteran: 1, map: AREA_MAP, power: 10 } },
    { title: 'Boss area: an invitation comes', query: { veteran: 1, areaInvite: 1 } },
  ],
  commands: { areaInvite: (player, layer) => invite(player, Number(layer) || FIRST_LAYER) },
  hostedRuns: { [BossFn.area]: hostedRuns },
  onNewDay: refill,
  onOpened: announceTypes,
  onVeteran: (player) => grant(player, `${POWER_PILL}:10`),
  onVisit(player, { areaLayer, areaInvite, power }) {
    if (tables.Cfg_ZVTJ_Layer[Number(areaLayer)]) area(player).layerId = Number(areaLayer);
    // Goes before the given power is set, which the day's refill would otherwise overwrite.
    refill(player);
    if (power !== undefined) setAttrs(player, { ZVPower: Number(power) });
    area(player).isInvited = Boolean(areaInvite);
  },
  onLogin(player) {
    const { Type, Id: InsId } = layerOf(player);
    refill(player);
    announceTypes(player);
    // The line came back inside the area, so the client is told the layer as if it had just
    // joined.
    if (whereIs(player).mapId === AREA_MAP) player.send(ProtoId.S2CZVJoinScene_ID, { Type, InsId });
    if (area(player).isInvited) player.after(MS.invitation, () => invite(player, FIRST_LAYER));
  },
  afterChange: (player) => setBadges(player, [[AreaBadge.Boss_ZVTJ_Store, storedIn(player, AREA_STORE).length > 0]]),
  teams: {
    [BossFn.area]: sceneTeam(
      BossFn.area,
      (player, { Key2 }) => Boolean(sceneIn(player)) && area(player).layerId === Key2,
    ),
  },
  answers: {
    C2SGetDropItems: (_player, { DropId }, respond) => respond({ DropId, Items: DROP_LISTS.get(DropId) }),
    C2SZVBossList(player, { InsId }) {
      // Types are announced first, in case one has opened since the last look.
      announceTypes(player);
      tellBosses(player, InsId);
    },
    C2SZVJoinScene(player, { InsId }, respond) {
      const Tag = joinRefusal(player, InsId);
      respond({ Tag, InsId, Type: tables.Cfg_ZVTJ_Layer[InsId]?.Type });
      if (Tag) return;
      // Has to precede entering, because the scene's bosses are made from this layer.
      area(player).layerId = InsId;
      enterScene(player, AREA_MAP);
    },
    C2SZVLeaveScene: (player) => tellLeft(player, leaveFrom(player, [AREA_MAP])),
    C2SStartFightZVPVE(player, { Id }, respond) {
      const Tag = fightBoss(player, Id);
      // An accepted fight was already answered while it was being admitted, so only refusals are
      // sent here.
      if (Tag) respond({ Tag, Id });
    },
    C2SStartFightZVPVP: (player, { UserId }, respond) => respond({ Tag: fightPlayer(player, UserId) }),
    C2SZVHurtRank(player) {
      const current = sceneIn(player);
      if (current) tellRank(current);
    },
    C2SZVBuyPower: (player, _, respond) => respond({ Tag: usePill(player) }),
    C2SZVAutoPower: (player, { State }) => setAttrs(player, { AutoReplyPower: Number(State > 0) }),
  },
});
