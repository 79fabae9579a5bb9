import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { toAttrLists } from '#m/mgr/RoleMD';
import { numbersOf } from '#m/uts/itemTexts';
import { DAY } from '#m/uts/timeUnits';
import { TimeActId } from '#s/m/actNte/kinds';
import { JXSCState, KEY, NEARBY } from '#s/m/kuaFu/extrem/ids';
import { KuaFuFn } from '#s/m/kuaFu/ids';
import { RId } from '#s/m/redDot/RId';
import { lairs, matchedTo } from '#sandbox/features/boss/bosses';
import type { ScenePlan } from '#sandbox/scene/plan';
import type { Scene } from '#sandbox/scene/Scene';
import {
  appoint,
  attrs,
  draw,
  feature,
  grant,
  isFighting,
  isOpen,
  luck,
  type Member,
  matchesFor,
  type Player,
  postMail,
  renewed,
  rewardOf,
  sceneOf,
  secondsOf,
  setAttrs,
  TAG,
  tables,
  timetable,
} from '#sandbox/services';
import {
  SURVIVAL_MAPS as MAPS,
  SCENE_TAG,
  Cfg_Act_JXSC_ChangeSkin as SKINS,
  SURVIVAL_HOURS,
  SURVIVAL_UNIT,
} from '#table/crossScenes';
import { ITEM } from '#table/items';
import { ProtoId } from '#types/proto';
import { setBadges } from './badges';
import { takePart } from './calendar';
import { enterScene, leaveScene } from './sceneAids';
import { lastSceneOf } from './scenes';

const { SignUp, Layer1, Layer1End, Layer2, Layer2End, Layer3, Layer3End, NotOpen } = JXSCState;
const ENDS = [Layer1End, Layer2End, Layer3End];
/** The client counts so long before it says that the player goes on, or out. */
const RESULT_SECONDS = 5;
const POINTS = { monster: 10, duel: 20, forAKey: 30 };
/** How many keys a layer has. The computer-played leave the last one. */
const KEYS = 4;
const KEY_ATTRS = ['JXSC_Have_Silverkey', 'JXSC_Have_Goldenkey'] as const;
const NO_KEYS = { JXSC_Have_Silverkey: 0, JXSC_Have_Goldenkey: 0 };
const RIVALS = 5;
const MONSTERS = 6;
const BOXES = 6;
const BOX_GOODS = [ITEM.goldChest, ITEM.goldPill, ITEM.pearl, ITEM.luckyPouch].map((IId) => ({ IId, N: 1 }));

const schedule = timetable({
  title: 'Extreme survival',
  phases: {
    SignUp: SURVIVAL_HOURS.start,
    Layer1: '13:05',
    Layer1End: '13:10',
    Layer2: '13:10:20',
    Layer2End: '13:15',
    Layer3: '13:15:20',
    Layer3End: SURVIVAL_HOURS.end,
    NotOpen: '13:20:20',
  },
  query: { veteran: 1, survival: 1 },
  onPhase(player) {
    const stage = stageOf(player);
    if (stage === Layer1End || stage === Layer2End) payRank(player);
    tellStage(player);
    const scene = sceneIn(player);
    if (scene) follow(scene);
    if (scene && hasJustEnded(player)) appoint(player, RESULT_SECONDS, () => moveOn(player));
  },
});

const run = renewed(
  (player) => schedule.at(player).round,
  () => ({
    /** The layer that the role is admitted to, from 1; 0 while it takes no part. */
    layer: 0,
    opened: new Set<number>(),
    holders: new Set<number>(),
    keysLeft: KEYS,
    nextDisguise: 0,
    /** Where the role stood when it went out by itself: its points count until the layer ends. */
    left: { layer: 0, rank: 0 },
  }),
);

const stageOf = (player: Player) => JXSCState[schedule.at(player).phase];
const sceneIn = (player: Player) => (MAPS.includes(sceneOf(player)?.mapId ?? 0) ? sceneOf(player) : undefined);
/** The layer that runs or has just ended; the first during the sign-up, 0 while the event is closed. */
const layerNow = (player: Player) => stageOf(player) && Math.max(1, Math.floor(stageOf(player) / 2));
const isHunting = (player: Player) => [Layer1, Layer2].includes(stageOf(player));
const hasJustEnded = (player: Player) => ENDS.includes(stageOf(player));
const skinOf = ({ id }: Member) => SKINS[id % SKINS.length].Id;
const rankOf = (scene: Scene) => (scene.role.score ? scene.standings().indexOf(scene.role) + 1 : 0);
const timesLeft = (player: Player) => tables.Cfg_Config_JXSC.JXSCDayJoinTimes - attrs(player).JXSC_Join_Times;

function tellStage(player: Player): void {
  if (!isOpen(player, KuaFuFn.survival)) return;
  player.send(ProtoId.S2CJXSCStageChange_ID, { Stage: stageOf(player), EndTimestamp: schedule.at(player).until });
  lightBadge(player);
}

const lightBadge = (player: Player) =>
  setBadges(player, [[RId.KuaFu_Jxsc, stageOf(player) === SignUp && !run(player).layer && timesLeft(player) > 0]]);
const tellKeys = (player: Player) => player.send(ProtoId.S2CJXSCKeyNum_ID, { Num: run(player).keysLeft });

function tellScore(player: Player): void {
  const scene = sceneIn(player);
  player.send(ProtoId.S2CJXSCMyScore_ID, { MyScore: scene?.role.score, MyRank: scene && rankOf(scene) });
}

function tellNearby(scene: Scene): void {
  const { player, members } = scene;
  const { holders, layer } = run(player);
  const key = layer === 1 ? KEY.silver : KEY.gold;
  const Items = members
    .filter(({ who, health }) => who && health)
    .map((each) => ({
      Id: each.id,
      Type: NEARBY.player,
      ChangeSkinId: skinOf(each),
      HaveKey: holders.has(each.id) ? key : 0,
    }));
  player.send(ProtoId.S2CNearbyTarget_ID, { State: Number(isHunting(player)), Items });
}

function setKey({ player }: Scene, member: Member, holds: boolean): void {
  const { holders, layer } = run(player);
  const fields = { [KEY_ATTRS[layer - 1]]: Number(holds) };
  if (holds) holders.add(member.id);
  else holders.delete(member.id);
  if (member.who) player.send(ProtoId.S2COtherInfo_ID, { UserId: member.id, ...toAttrLists(fields) });
  else setAttrs(player, fields);
}

function earn(scene: Scene, member: Member, points: number): void {
  const state = run(scene.player);
  if (!isHunting(scene.player)) return;
  member.score += points;
  if (member.score < POINTS.forAKey || state.holders.has(member.id) || state.keysLeft <= (member.who ? 1 : 0)) return;
  state.keysLeft--;
  setKey(scene, member, true);
  tellKeys(scene.player);
}

function payRank(player: Player): void {
  const scene = lastSceneOf(player);
  const { left } = run(player);
  const layer = layerNow(player);
  const isIn = run(player).layer === layer && scene?.mapId === MAPS[layer - 1];
  if (!isIn && (left.layer !== layer || !left.rank)) return;
  const rank = isIn ? rankOf(scene) : left.rank;
  const bands = tables.Cfg_Act_JXSC_RankPrize;
  const band = bands.find(({ Rank }) => numbersOf(Rank)[0] <= rank && rank <= numbersOf(Rank)[1]) ?? bands[0];
  const goods = rewardOf(layer === 1 ? band.FuirstRewards : band.SecondRewards);
  postMail(player, { title: '极限生存排名奖励', text: `这是你在第${layer}层的积分排名奖励，请查收。`, goods });
}

function admit(player: Player, layer: number): void {
  Object.assign(run(player), { layer, holders: new Set(), keysLeft: KEYS });
  setAttrs(player, NO_KEYS);
  enterScene(player, MAPS[layer - 1]);
  lightBadge(player);
}

function sendOut(player: Player): void {
  run(player).layer = 0;
  setAttrs(player, NO_KEYS);
  leaveScene(player);
  player.send(ProtoId.S2CJXSCLeaveScene_ID, { Tag: TAG.done });
  lightBadge(player);
}

function leaveEarly(player: Player, scene: Scene): void {
  if (isHunting(player)) run(player).left = { layer: run(player).layer, rank: rankOf(scene) };
  sendOut(player);
}

const holdsKey = (player: Player) => run(player).holders.has(attrs(player).UserId);

/** When a layer begins, whoever has stayed behind goes on with a key, and out without one. */
function follow({ player }: Scene): void {
  const { layer } = run(player);
  const now = layerNow(player);
  if (now && layer === now - 1 && holdsKey(player)) admit(player, now);
  else if (!now || layer < now) sendOut(player);
  else sceneIn(player)?.refresh();
}

function signUp(player: Player): number {
  if (!isOpen(player, KuaFuFn.survival) || stageOf(player) !== SignUp) return TAG.closed;
  if (timesLeft(player) <= 0) return TAG.noTimes;
  if (sceneIn(player) || isFighting(player)) return TAG.failed;
  setAttrs(player, { JXSC_Join_Times: attrs(player).JXSC_Join_Times + 1 });
  admit(player, 1);
  return TAG.done;
}

/** When the result has counted down. Who still fights goes when the next layer begins. */
function moveOn(player: Player): void {
  const { layer } = run(player);
  if (!sceneIn(player) || !hasJustEnded(player) || layer !== layerNow(player) || isFighting(player)) return;
  if (layer < MAPS.length && holdsKey(player)) admit(player, layer + 1);
  else sendOut(player);
}

function goOn(player: Player): number {
  if (!sceneIn(player) || !hasJustEnded(player) || run(player).layer === MAPS.length) return TAG.closed;
  if (!holdsKey(player)) return SCENE_TAG.noKey;
  admit(player, run(player).layer + 1);
  return TAG.done;
}

function disguise(player: Player) {
  if (!sceneIn(player) || run(player).nextDisguise > secondsOf(player)) return { Tag: TAG.failed };
  const others = SKINS.slice(0, -1).filter(({ Id }) => Id !== attrs(player).JXSC_SkinId);
  const SkinId = draw(luck(player, 'disguise'), others).Id;
  run(player).nextDisguise = secondsOf(player) + tables.Cfg_Config_JXSC.JXSCSkinCD - 1;
  setAttrs(player, { JXSC_SkinId: SkinId });
  return { SkinId };
}

function openBox(player: Player, id: number) {
  if (stageOf(player) !== Layer3) return { Tag: TAG.closed };
  if (!sceneIn(player)?.take(id)) return { Tag: SCENE_TAG.gone };
  const Items = [draw(luck(player, 'survival box'), BOX_GOODS)];
  run(player).opened.add(id);
  grant(player, Items);
  return { Items };
}

const isVault = (mapId: number) => mapId === MAPS[2];

const plan: ScenePlan = {
  maps: MAPS,
  fights: BATTLE_TYPE.JXSC_PVE,
  duels: BATTLE_TYPE.JXSC_PVP,
  reviveAfter: 10,
  othersDeal: 0.3,
  people: (player, mapId) => matchesFor(attrs(player).FightValue * 0.6, isVault(mapId) ? 2 : RIVALS),
  foes(player, mapId) {
    if (isVault(mapId)) return [];
    const fighter = matchedTo(player, SURVIVAL_UNIT.monsters[MAPS.indexOf(mapId)], 0.3, 0.02);
    return lairs(mapId, MONSTERS).map((cell, at) => ({ id: at + 1, fighter, cell, returnsAfter: 6 }));
  },
  things: (player, mapId) =>
    (isVault(mapId) ? lairs(mapId, BOXES) : [])
      .map((cell, at) => ({ id: at + 1, templateId: SURVIVAL_UNIT.box, cell }))
      .filter(({ id }) => !run(player).opened.has(id)),
  spares: (_attacker, _foe, { player }) => !isHunting(player),
  admits: ({ player }) => isHunting(player),
  attacks: (attacker, target, { player, role }) =>
    isHunting(player) &&
    run(player).holders.has(target.id) &&
    !run(player).holders.has(attacker.id) &&
    (target !== role || role.kills > 0),
  onStart(scene) {
    const { player, members } = scene;
    takePart(player, TimeActId.survival);
    for (const member of members.slice(1))
      player.send(ProtoId.S2COtherInfo_ID, { UserId: member.id, ...toAttrLists({ JXSC_SkinId: skinOf(member) }) });
    player.after(1000, () => sceneIn(player) === scene && follow(scene));
  },
  onSlain: (scene, killer) => earn(scene, killer, POINTS.monster),
  onDuel(scene, winner, loser) {
    const { holders } = run(scene.player);
    if (isHunting(scene.player) && holders.has(loser.id) && !holders.has(winner.id)) {
      setKey(scene, loser, false);
      setKey(scene, winner, true);
    }
    earn(scene, winner, POINTS.duel);
  },
  onChange(scene) {
    tellScore(scene.player);
    tellNearby(scene);
  },
};

/** The extreme survival, every day after noon. `?survival=1` admits the player to the layer that runs. */
export default feature({
  client: 's/m/kuaFu/extrem',
  timetables: [schedule],
  scenes: [plan],
  onVisit(player, { survival }) {
    if (survival && stageOf(player) > SignUp) run(player).layer = layerNow(player);
  },
  onLogin(player) {
    if (stageOf(player) !== NotOpen) tellStage(player);
  },
  onNewDay: (player) => setAttrs(player, { JXSC_Join_Times: 0 }),
  partIn: [TimeActId.survival],
  answers: {
    C2SJXSCReentry(player) {
      const { layer } = run(player);
      if (layer && layer >= layerNow(player) && layerNow(player) && !sceneIn(player))
        enterScene(player, MAPS[layer - 1]);
    },
    C2SJXSCSignUp: (player, _, respond) => respond({ Tag: signUp(player) }),
    C2SJXSCSignUpInterval(player, _, respond) {
      const { starts } = schedule.at(player);
      const ahead = stageOf(player) === SignUp ? 0 : DAY;
      respond({ Start: starts.SignUp + ahead, End: starts.Layer1 + ahead });
    },
    C2SJXSCSkinChange: (player, _, respond) => respond(disguise(player)),
    C2SJXSCJoinNextLayer: (player, _, respond) => respond({ Tag: goOn(player) }),
    C2SJXSCLeaveScene(player, _, respond) {
      const scene = sceneIn(player);
      if (scene && !isFighting(player)) leaveEarly(player, scene);
      else respond({ Tag: scene ? SCENE_TAG.fighting : TAG.failed });
    },
    C2SJXSCOpenBox: (player, { Id }, respond) => respond(openBox(player, Id)),
    C2SJXSCKeyNum: tellKeys,
    C2SJXSCMyScore: tellScore,
  },
});
