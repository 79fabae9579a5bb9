import type { Vec2 } from '#engine';
import { String2Item } from '#m/uts/itemTexts';
import { InspirePay } from '#s/m/boss/ids';
import type { Scene } from '#sandbox/scene/Scene';
import {
  attrs,
  type Combatant,
  feature,
  isFighting,
  ownTeam,
  type Player,
  pay,
  sceneOf,
  secondsOf,
  sendToMap,
  setAttrs,
  slice,
  TAG,
  tables,
  whereIs,
} from '#sandbox/services';
import { ITEM } from '#table/items';
import { STAGE_MAP_IDS } from '#table/map';
import { ProtoId } from '#types/proto';

const CURE = { cost: { IId: ITEM.ingot, N: 10 }, everySeconds: 10 };

const aids = slice(() => ({
  /** Where the role came from. */
  outside: undefined as ReturnType<typeof whereIs> | undefined,
  nextCure: 0,
  toldHealth: '',
  /** By instance. */
  inspired: new Map<number, { Buff: number; InspireTimestamp: number }>(),
}));

/** Takes the role into a scene, from which `leaveScene` leads back to the same spot. */
export function enterScene(player: Player, mapId: number, cell?: Vec2): void {
  if (!tables.Cfg_Map_Data[whereIs(player).mapId]?.InstanceType) aids(player).outside = whereIs(player);
  sendToMap(player, mapId, cell);
}

export function leaveScene(player: Player): void {
  const { outside } = aids(player);
  sendToMap(player, outside?.mapId ?? STAGE_MAP_IDS[0], outside && { x: outside.x, y: outside.y });
}

/** Feeds the cure button, and makes the scene one in which the role may be inspired. Call it in `onChange`. */
export function tellHealth({ player, role, mapId }: Scene): void {
  const state = aids(player);
  const MaxHp = attrs(player).Hp;
  const health = { Hp: Math.ceil(MaxHp * role.health), MaxHp, NextTime: state.nextCure };
  if (attrs(player).InstanceId !== mapId) setAttrs(player, { InstanceId: mapId });
  if (state.toldHealth === JSON.stringify(health)) return;
  state.toldHealth = JSON.stringify(health);
  player.send(ProtoId.S2CTreatData_ID, { ...health, CostId: CURE.cost.IId, CostNum: CURE.cost.N });
}

function inspiration(player: Player) {
  const record = aids(player).inspired.get(attrs(player).InstanceId);
  return record && record.InspireTimestamp > secondsOf(player) ? record : { Buff: 0, InspireTimestamp: 0 };
}

/** For a scene's `team`. */
export function inspiredTeam(player: Player, team = ownTeam(player)): Combatant[] {
  return team.map((member) => ({ ...member, atk: member.atk * (1 + inspiration(player).Buff / 100) }));
}

function tellInspiration(player: Player): void {
  player.send(ProtoId.S2CBossInspire_ID, { InstanceId: attrs(player).InstanceId, ...inspiration(player) });
}

function inspire(player: Player, type: InspirePay): number {
  const { InspireStep, InspireMost, InspireSeconds, InspireIngot, InspireJade } = tables.Cfg_Boss_CfgCfg_Data;
  const { InstanceId } = attrs(player);
  const Buff = inspiration(player).Buff + InspireStep;
  if (!InstanceId) return TAG.closed;
  if (Buff > InspireMost) return TAG.atTop;
  if (sceneOf(player)?.isWon) return TAG.tooLate;
  const { id, num } = String2Item(type === InspirePay.jade ? InspireJade : InspireIngot);
  const Tag = pay(player, { IId: id, N: num });
  if (Tag) return Tag;
  aids(player).inspired.set(InstanceId, { Buff, InspireTimestamp: secondsOf(player) + InspireSeconds });
  tellInspiration(player);
  player.after(InspireSeconds * 1000, () => tellInspiration(player));
  return TAG.done;
}

function cure(player: Player): number {
  const scene = sceneOf(player);
  const isHurt = scene && scene.role.health > 0 && scene.role.health < 1;
  if (!isHurt || isFighting(player) || aids(player).nextCure > secondsOf(player)) return TAG.failed;
  const Tag = pay(player, CURE.cost);
  if (Tag) return Tag;
  aids(player).nextCure = secondsOf(player) + CURE.everySeconds;
  scene.heal(scene.role);
  return TAG.done;
}

/** Cure and inspiring, in any scene that calls `tellHealth`. */
export default feature({
  onLeave(player) {
    aids(player).toldHealth = '';
  },
  onMap(player, { MapId }) {
    if (attrs(player).InstanceId && attrs(player).InstanceId !== MapId) setAttrs(player, { InstanceId: 0 });
  },
  answers: {
    C2STreatPlayer: (player, _, respond) => respond({ Tag: cure(player) }),
    C2SBossInspire: tellInspiration,
    C2SBossInspireBuy: (player, { Type }, respond) => respond({ Tag: inspire(player, Type) }),
  },
});
