import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { KuaFuFn } from '#s/m/kuaFu/ids';
import { RId } from '#s/m/redDot/RId';
import { type Boss, lairs, matchedTo, newBoss } from '#sandbox/features/boss/bosses';
import { bossScene } from '#sandbox/features/boss/bossScene';
import { sects } from '#sandbox/features/sect/roster';
import { isFoe, type Scene } from '#sandbox/scene/Scene';
import {
  amountsOf,
  attrs,
  between,
  CAST,
  feature,
  type Goods,
  grantOrMail,
  isFighting,
  isOpen,
  luck,
  type Member,
  matchesFor,
  NEIGHBOURS,
  type Player,
  renewed,
  rewardOf,
  SERVERS,
  sceneOf,
  secondsOf,
  TAG,
  tables,
  timetable,
} from '#sandbox/services';
import { faceOf, ownId, whoIs } from '#sandbox/services/people';
import { Cfg_YJZDInfo as AREAS, RELIC_ACT, RELIC_ENTRUST, RELIC_HOURS, SCENE_TAG } from '#table/crossScenes';
import { ITEM } from '#table/items';
import { ProtoId } from '#types/proto';
import { setBadges } from './badges';
import { takePart } from './calendar';
import { enterScene, leaveScene } from './sceneAids';

const POINTS = { blow: 2, duel: 10, boss: 200 };
const SECONDS = { locked: 10, bossReturns: 60 };
const LASTS_FIGHTS = 6;
const RIVALS = 4;
const MOST_HELPERS = 3;
const BLOW_PRIZE = `${ITEM.silver}:3000|${ITEM.forgeStone}:1`;
const STRANGERS = CAST.filter(({ LoginAreaId }) => LoginAreaId !== SERVERS[0].id);

const schedule = timetable({
  title: 'Relic contest',
  phases: { open: RELIC_HOURS.start, closing: '16:49', closed: RELIC_HOURS.end },
  onPhase(player, { phase }) {
    if (!isOpen(player, KuaFuFn.relic)) return;
    if (phase === 'closed') player.send(ProtoId.S2CYiJiActEnd_ID, {});
    tellAreas(player);
    tellScores(player);
    lightBadge(player);
  },
});

const round = renewed(
  (player) => schedule.at(player).round,
  (player) => ({
    bosses: new Map<number, Boss>(),
    /** By area, then by server. The others have a small start. */
    scores: new Map(
      AREAS.map(({ Id }) => [
        Id,
        new Map(SERVERS.slice(1).map(({ id }) => [id, between(luck(player, 'relics'), 20, 90)])),
      ]),
    ),
  }),
);

const phaseOf = (player: Player) => schedule.at(player).phase;
const areaOn = (mapId?: number) => AREAS.find(({ MapId }) => MapId === mapId);
const sceneIn = (player: Player) => (areaOn(sceneOf(player)?.mapId) ? sceneOf(player) : undefined);
const lockedUntil = (player: Player) => schedule.at(player).starts.open + SECONDS.locked;
const isStranger = (player: Player, { id }: Member) => whoIs(player, id).LoginAreaId !== attrs(player).LoginAreaId;
const lightBadge = (player: Player) =>
  setBadges(player, [[RId.KuaFu_YJZD_Label, phaseOf(player) === 'open' && isOpen(player, KuaFuFn.relic)]]);

function recordOf(player: Player, UserId: number) {
  const who = whoIs(player, UserId);
  const { Level: _, ...face } = faceOf(who);
  return { UserId, LoginAreaId: who.LoginAreaId, ...face };
}

function standings(player: Player, Id: number) {
  return [...(round(player).scores.get(Id) ?? [])]
    .sort(([, a], [, b]) => b - a)
    .map(([serverId, Score]) => {
      const sect = sects(player).find((each) => each.Id === serverId);
      return { Id, World: sect?.World, SectName: sect?.Name, Score };
    });
}

function tellAreas(player: Player): void {
  const { phase, starts } = schedule.at(player);
  const times = { SceneCloseTime: phase === 'closing' ? starts.closed : 0, bossLockBloodTime: lockedUntil(player) };
  const Items = AREAS.map(({ Id }) => {
    const [{ World, SectName }] = standings(player, Id);
    return { Id, World, OccupiedSectName: SectName, Open: Number(phase === 'open'), ...times };
  });
  player.send(ProtoId.S2CYiJiInfo_ID, { Items });
}

const tellScores = (player: Player) =>
  player.send(ProtoId.S2CYiJiScoreRank_ID, { Items: AREAS.flatMap(({ Id }) => standings(player, Id)) });

function earn({ player, mapId }: Scene, userId: number, points: number): void {
  const scores = round(player).scores.get(areaOn(mapId)?.Id ?? 0);
  const server = whoIs(player, userId).LoginAreaId;
  scores?.set(server, (scores.get(server) ?? 0) + points);
  tellAreas(player);
  tellScores(player);
}

function give(player: Player, goods: Goods): void {
  grantOrMail(player, goods);
  player.send(ProtoId.S2CYiJiFlyPrize_ID, { Items: amountsOf(goods) });
}

function sendOut(player: Player): void {
  leaveScene(player);
  player.send(ProtoId.S2CYiJiLeaveScene_ID, { Tag: TAG.done });
}

/** A fight is played to its end first. */
function closeWhenDue(scene: Scene): void {
  const { player } = scene;
  if (sceneIn(player) !== scene) return;
  if (phaseOf(player) === 'closed' && !isFighting(player)) sendOut(player);
  else player.after(1000, () => closeWhenDue(scene));
}

function join(player: Player, areaId: number): number {
  const area = tables.Cfg_YJZDInfo[areaId];
  if (!area || !isOpen(player, KuaFuFn.relic) || phaseOf(player) !== 'open') return TAG.closed;
  if (isFighting(player)) return TAG.failed;
  enterScene(player, area.MapId);
  return TAG.done;
}

function callHelp(player: Player): number {
  const scene = sceneIn(player);
  if (!scene || phaseOf(player) !== 'open') return TAG.closed;
  const helper = matchesFor(attrs(player).FightValue, MOST_HELPERS, NEIGHBOURS).find(
    (who) => !scene.members.some((member) => member.who === who),
  );
  if (helper) scene.invite(helper);
  return helper ? TAG.done : TAG.noTimes;
}

function giveUp(player: Player): number {
  const scene = sceneIn(player);
  const boss = scene && round(player).bosses.get(scene.mapId);
  if (!scene || boss?.ownerId !== ownId(player)) return TAG.failed;
  boss.ownerId = 0;
  scene.refresh();
  return TAG.done;
}

const plan = bossScene({
  maps: AREAS.map(({ MapId }) => MapId),
  fights: BATTLE_TYPE.YJZD_Scene1_PVP,
  duels: BATTLE_TYPE.YJZD_PVP,
  people: (player) => matchesFor(attrs(player).FightValue * 0.6, RIVALS, STRANGERS),
  bosses(player, mapId) {
    const { bosses } = round(player);
    const fighter = matchedTo(player, areaOn(mapId)?.BossId ?? 0, LASTS_FIGHTS, 0.02);
    const boss =
      bosses.get(mapId) ?? newBoss({ id: 1, fighter, cell: lairs(mapId, 1)[0], returnsAfter: SECONDS.bossReturns });
    bosses.set(mapId, boss);
    return [boss];
  },
  spares: (_attacker, _boss, { player }) => secondsOf(player) < lockedUntil(player) || phaseOf(player) === 'closed',
  admits: ({ player }, target) => isFoe(target) || isStranger(player, target),
  onStart(scene) {
    const { player, mapId } = scene;
    takePart(player, RELIC_ACT);
    tellAreas(player);
    tellScores(player);
    player.send(ProtoId.S2CYiJiJoinScene_ID, { Id: areaOn(mapId)?.Id });
    player.after(1000, () => closeWhenDue(scene));
  },
  onHit: (scene, attacker) => earn(scene, attacker.id, POINTS.blow),
  onDuel: (scene, winner) => earn(scene, winner.id, POINTS.duel),
  onFought: ({ player }) => give(player, BLOW_PRIZE),
  onSlain(scene, killer, boss) {
    const ownerId = boss.ownerId || killer.id;
    earn(scene, ownerId, POINTS.boss);
    if (ownerId === scene.role.id) give(scene.player, rewardOf(areaOn(scene.mapId)?.AdscPrize ?? 0));
  },
  onChange({ player, mapId, members }) {
    const { hurt = [], ownerId = 0 } = round(player).bosses.get(mapId) ?? {};
    const owner = members.find(({ id }) => id === ownerId);
    const Items = [...hurt]
      .sort(([, a], [, b]) => b - a)
      .map(([id, Damage]) => ({ Player: recordOf(player, id), Damage }));
    const Players = members
      .filter((each) => each.health && isStranger(player, each))
      .map(({ id }) => recordOf(player, id));
    player.send(
      ProtoId.S2CYiJiOwnerPlayer_ID,
      owner ? { Player: recordOf(player, ownerId), Hp: Math.ceil(100 * owner.health) } : {},
    );
    player.send(ProtoId.S2CYiJiNearbyEnemyPlayer_ID, { Players });
    player.send(ProtoId.S2CYiJiDamageRank_ID, { Items });
  },
});

/** The servers' contest for three relics, every afternoon. */
export default feature({
  client: 's/m/kuaFu/rlcFgt',
  timetables: [schedule],
  scenes: [plan],
  onLogin: lightBadge,
  partIn: [RELIC_ACT],
  entrusted: { [RELIC_ENTRUST]: { prize: () => rewardOf(AREAS[0].EntrustPrize) } },
  answers: {
    C2SYiJiInfo: tellAreas,
    C2SYiJiScoreRank: tellScores,
    C2SYiJiJoinScene(player, { Id }, respond) {
      // An admission is told when the scene starts.
      const Tag = join(player, Id);
      if (Tag) respond({ Tag });
    },
    C2SYiJiLeaveScene(player, _, respond) {
      if (sceneIn(player) && !isFighting(player)) sendOut(player);
      else respond({ Tag: sceneIn(player) ? SCENE_TAG.fighting : TAG.failed });
    },
    C2SYiJiCallHelp: (player, _, respond) => respond({ Tag: callHelp(player) }),
    C2SYiJiGiveUpOwner: (player, _, respond) => respond({ Tag: giveUp(player) }),
  },
});
