/** What boss home and secret realm share: floors of bosses that return, and the stamina that each kill takes. */
import { str2Array } from '#m/uts/itemTexts';
import { OUT_OF_STAMINA } from '#s/m/boss/ids';
import { leaveScene } from '#sandbox/features/sceneAids';
import { perStay, type Scene } from '#sandbox/scene/Scene';
import {
  attrs,
  healthOf,
  isFighting,
  type Player,
  pay,
  sceneOf,
  secondsOf,
  setAttrs,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { LAIR_TAG } from '#table/bossLairs';
import { ProtoId } from '#types/proto';
import { type Boss, lairs, matchedTo, newBoss } from './bosses';
import { dailyPower } from './dailyPower';

const DAILY_STAMINA = 50;
const GRACE_SECONDS = 15;
const RETRY_MS = 1000;
/** What a boss shows until the role has been on its floor. */
const UNMET_HEALTH = 100;

const floors = slice(() => new Map<number, Boss[]>());
const habits = slice(() => ({ usesPills: false }));
/** Whether a kick-out is counting. */
const stay = perStay(() => ({ isWarned: false }));

const rules = () => tables.Cfg_Boss_Home_Cfg_Data;
const hasStamina = (player: Player) => attrs(player).BossHome_BodyPower >= rules().KillDeductBP;

/** Made on the first visit. Their ids count from 1. */
export function bossesOn(player: Player, mapId: number, monsters: number[], fights: number, returnsAfter: number) {
  const known = floors(player).get(mapId);
  const cells = known ? [] : lairs(mapId, monsters.length);
  const bosses =
    known ??
    cells.map((cell, at) =>
      newBoss({ id: at + 1, fighter: matchedTo(player, monsters[at], fights), cell, returnsAfter }),
    );
  floors(player).set(mapId, bosses);
  return bosses;
}

export const bossAt = (player: Player, mapId: number, id: number) => floors(player).get(mapId)?.[id - 1];

export function healthRecord(player: Player, boss: Boss | undefined) {
  const MaxHP = boss?.fighter.hp ?? UNMET_HEALTH;
  if (boss?.backAt && boss.backAt > secondsOf(player)) {
    return { State: 0, CurrHp: 0, MaxHP, ReliveTimestamp: boss.backAt };
  }
  // Outside its scene a boss whose time has come still has its wounds.
  return { State: 1, CurrHp: (boss && healthOf(boss)) || MaxHP, MaxHP, ReliveTimestamp: 0 };
}

const stamina = dailyPower('BossHome_BodyPower', DAILY_STAMINA);
export const { refill } = stamina;

export function usePill(player: Player): number {
  const { BossHome_BodyPower, VipLevel } = attrs(player);
  const cap = str2Array(rules().VipLimitBP).findLast(({ a }) => a <= VipLevel)?.b || Infinity;
  const Tag = BossHome_BodyPower >= cap ? TAG.atTop : pay(player, { IId: rules().CostItemId, N: 1 });
  if (!Tag) stamina.addPill(player, rules().RestoreBP);
  return Tag;
}

export function setUsesPills(player: Player, usesPills: boolean): void {
  habits(player).usesPills = usesPills;
}

/** Why the role may not enter a floor that asks for so many rebirths. */
export function refusalAt(player: Player, rebirths: number): number {
  if (isFighting(player)) return TAG.fighting;
  if (attrs(player).Reborn < rebirths) return LAIR_TAG.lowRebirth;
  return hasStamina(player) ? TAG.done : LAIR_TAG.noStamina;
}

/** False while the role lacks the stamina for a kill. It is then warned, and put out unless it gets some in time. */
export function mayStay(scene: Scene, tellLeft: (Tag: number) => void): boolean {
  const { player } = scene;
  if (hasStamina(player) || (habits(player).usesPills && !usePill(player))) return true;
  if (stay(scene).isWarned) return false;
  const putOut = () => {
    if (sceneOf(player) !== scene || hasStamina(player)) stay(scene).isWarned = false;
    else if (isFighting(player)) player.after(RETRY_MS, putOut);
    else {
      leaveScene(player);
      tellLeft(OUT_OF_STAMINA);
    }
  };
  stay(scene).isWarned = true;
  player.send(ProtoId.S2CBossKickOut_ID, { KickOutTimestamp: secondsOf(player) + GRACE_SECONDS });
  player.after(GRACE_SECONDS * 1000, putOut);
  return false;
}

/** Takes the stamina for a kill in which the role had a share. False when it had none, or cannot pay. */
export function paysForKill({ player, role }: Scene, boss: Boss): boolean {
  if (!boss.hurt.has(role.id) || !hasStamina(player)) return false;
  setAttrs(player, { BossHome_BodyPower: attrs(player).BossHome_BodyPower - rules().KillDeductBP });
  return true;
}

/** Leaves a scene on one of these maps. */
export function leaveFrom(player: Player, maps: readonly number[]): number {
  if (!maps.includes(sceneOf(player)?.mapId ?? 0)) return TAG.failed;
  if (isFighting(player)) return TAG.fighting;
  leaveScene(player);
  return TAG.done;
}
