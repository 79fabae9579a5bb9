/** The one scene of all boss kinds: rivals, ownership, damage lists, cure and inspiring. A kind adds its own rules. */
import type { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { inspiredTeam, tellHealth } from '#sandbox/features/sceneAids';
import type { ScenePlan } from '#sandbox/scene/plan';
import { isFoe, type Scene } from '#sandbox/scene/Scene';
import { attrs, healthOf, type Member, matchesFor, type Person, type Player, person, slice } from '#sandbox/services';
import type { BossDamage, BossOwnerData } from '#types/proto';
import { BOSS_ROUNDS, type Boss } from './bosses';
import { recordDeath } from './bossRecords';

export interface BossKind extends Omit<ScenePlan, 'foes' | 'fights' | 'onSlain' | 'onFought'> {
  fights: BATTLE_TYPE;
  /** Those on the map. Hand out the same records each time, and their wounds last. */
  bosses(player: Player, mapId: number): Boss[];
  /** How many made-up players are there, unless `people` names them. */
  rivals?: number;
  /** Whom these are taken from; the whole cast when absent. */
  rivalsFrom?: readonly Person[];
  /** "first": who strikes first, until he falls or is beaten. "damage": who has dealt most. */
  ownership?: 'first' | 'damage';
  /** The number by which the enemy record names this kind. */
  enemyKind?: number;
  /** Owner and damage list are still as they were at the last blow. */
  onSlain?(scene: Scene, killer: Member, boss: Boss): void;
  /** After `onSlain`, if the role's fight has killed it. */
  onFought?(scene: Scene, boss: Boss, fight: { won: boolean; damage: number; Idx?: number }): void;
}

const USUAL = { rivals: 4, reviveAfter: 20, rounds: BOSS_ROUNDS, othersDeal: 0.08 };
const RIVAL_STRENGTH = { most: 0.7, champion: 2.5 };

/** Those whom the role has beaten, and who will try once to pay it back. */
const grudges = slice(() => new Set<number>());

/** Most are weaker than the role, and one is far stronger. */
function rivalsOf(player: Player, count: number, from?: readonly Person[]) {
  const { FightValue } = attrs(player);
  const [champion] = matchesFor(FightValue * RIVAL_STRENGTH.champion, 1, from);
  const others = matchesFor(FightValue * RIVAL_STRENGTH.most, count, from).filter((who) => who !== champion);
  return [...others.slice(0, count - 1), champion].slice(0, count);
}

const bossesIn = (scene: Scene) => scene.foes as Boss[];

function shown(player: Player, userId: number) {
  const who = userId === attrs(player).UserId ? attrs(player) : person(userId);
  const { Nick, WorldName: World, Show_Head: ShowHead, Show_HeadFrame: ShowHeadFrame, FightValue: Fv } = who;
  return { UserId: userId, Nick, World, ShowHead, ShowHeadFrame, Fv };
}

/** Best first. */
export function damageList(player: Player, { hurt }: Boss): BossDamage[] {
  return [...hurt].sort(([, a], [, b]) => b - a).map(([userId, Damage]) => ({ ...shown(player, userId), Damage }));
}

export function ownerOf(scene: Scene, { ownerId }: Boss): BossOwnerData | undefined {
  const owner = scene.members.find(({ id }) => id === ownerId);
  if (!owner) return undefined;
  const { Fv: _, ...who } = shown(scene.player, ownerId);
  return { ...who, AreaId: 0, Hp: Math.ceil(100 * owner.health) };
}

/** List the answer under `scenes`. */
export function bossScene(kind: BossKind): ScenePlan {
  const {
    bosses,
    rivals = USUAL.rivals,
    rivalsFrom,
    ownership = 'first',
    enemyKind = 0,
    onSlain,
    onFought,
    ...plan
  } = kind;
  function tidy(scene: Scene, boss: Boss): void {
    if (healthOf(boss) && boss.isSlain) {
      boss.isSlain = false;
      boss.hurt = new Map();
      boss.ownerId = 0;
    }
    const holds = scene.members.some(({ id, health }) => id === boss.ownerId && health > 0);
    if (ownership === 'first' && !holds) boss.ownerId = 0;
  }

  return {
    ...USUAL,
    people: (player) => rivalsOf(player, rivals, rivalsFrom),
    attacks: (attacker, target, { player, role }) => target === role && grudges(player).has(attacker.id),
    team: inspiredTeam,
    ...plan,
    foes: bosses,
    onGivenUp(scene) {
      const { player, role } = scene;
      grudges(player).clear();
      for (const boss of bossesIn(scene)) if (ownership === 'first' && boss.ownerId === role.id) boss.ownerId = 0;
    },
    onHit(scene, attacker, foe, damage) {
      const boss = foe as Boss;
      boss.hurt.set(attacker.id, (boss.hurt.get(attacker.id) ?? 0) + damage);
      if (ownership === 'damage') boss.ownerId = damageList(scene.player, boss)[0].UserId;
      else if (attacker.health > 0) boss.ownerId ||= attacker.id;
      plan.onHit?.(scene, attacker, boss, damage);
    },
    onSlain(scene, killer, foe) {
      const boss = foe as Boss;
      boss.isSlain = true;
      onSlain?.(scene, killer, boss);
    },
    onFought: (scene, other, fight) => isFoe(other) && onFought?.(scene, other as Boss, fight),
    onDuel(scene, winner, loser) {
      const { player, role } = scene;
      const rival = winner === role ? loser : winner;
      for (const boss of bossesIn(scene))
        if (ownership === 'first' && boss.ownerId === loser.id) boss.ownerId = winner.id;
      if (!grudges(player).delete(rival.id) && winner === role) grudges(player).add(rival.id);
      if (loser === role && winner.who) recordDeath(player, winner.who, enemyKind);
      plan.onDuel?.(scene, winner, loser);
    },
    onChange(scene) {
      for (const boss of bossesIn(scene)) tidy(scene, boss);
      tellHealth(scene);
      plan.onChange?.(scene);
    },
  };
}
