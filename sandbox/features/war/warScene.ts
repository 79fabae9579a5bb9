/** The battle for one city, which the city war and the sect war share: sides, scores, cool-down, enemies, the decision. */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { afterFight } from '#sandbox/features/contests/shared';
import { leaveScene } from '#sandbox/features/sceneAids';
import type { Foe, ScenePlan } from '#sandbox/scene/plan';
import { isFoe, type Scene } from '#sandbox/scene/Scene';
import {
  between,
  type Goods,
  isFighting,
  luck,
  type Member,
  type Player,
  pay,
  secondsOf,
  TAG,
} from '#sandbox/services';
import { ProtoId } from '#types/proto';

/** It outlasts the role's stays on the map. A side is a family's or a sect's id, as text. */
export interface Battle {
  scores: Map<string, number>;
  cap: number;
  /** Nobody fights before it. Seconds. */
  startsAt: number;
  /** Once it is decided; empty if nobody has scored. */
  winner?: string;
  own: { Kill: number; Score: number; PVPCD: number };
  /** What has been fought, by unit id. */
  foes: Map<number, Foe>;
}

export interface WarKind
  extends Pick<ScenePlan, 'maps' | 'people' | 'foes' | 'things' | 'spares' | 'team' | 'onStart' | 'onHit'> {
  /** Of the map that the player is on. */
  battleOf(player: Player): Battle | undefined;
  sideOf(player: Player, member: Member): string;
  /** Push the scores. */
  tell(player: Player): void;
  onDecided(player: Player): void;
  onSlain: NonNullable<ScenePlan['onSlain']>;
  /** The role sets upon a monster. */
  onAttack?(scene: Scene, foeId: number): void;
  onKilled?(player: Player, killer: Member): void;
  onDuel?(scene: Scene, winner: Member, loser: Member): void;
  isLeader?(player: Player, member: Member): boolean;
}

/** What a war has come to in its present round. */
export interface Campaign<City, Fought extends Battle = Battle> {
  /** By city. */
  battles: Map<number, Fought>;
  /** The cities that the role has entered, the present one last. */
  entered: City[];
}

/** A role is led out this long after the decision. */
const CLOSING_MS = 15_000;
const DUEL = { points: 20, coolSeconds: 10 };
/** The computer-played never rest, so their deeds count less. */
const OTHERS_EARN = 0.2;

export function newBattle(sides: readonly string[], cap: number, startsAt: number): Battle {
  const scores = new Map(sides.map((side) => [side, 0]));
  return { scores, cap, startsAt, own: { Kill: 0, Score: 0, PVPCD: 0 }, foes: new Map() };
}

/** The unit with the wounds that it has, whoever has left the map or lost his line since. */
export function asFought(battle: Battle | undefined, fresh: Foe): Foe {
  const foe = battle?.foes.get(fresh.id) ?? fresh;
  battle?.foes.set(foe.id, foe);
  return foe;
}

export function decide(battle: Battle): void {
  const [[side, score] = ['', 0]] = [...battle.scores].sort(([, a], [, b]) => b - a);
  battle.winner ??= score ? side : '';
}

/** At the end of its time. A battle that the role was not in is settled by chance. */
function settle(player: Player, battle: Battle, wasThere: boolean): void {
  if (battle.winner !== undefined) return;
  for (const side of wasThere ? [] : battle.scores.keys())
    battle.scores.set(side, between(luck(player, 'war'), 1, battle.cap));
  decide(battle);
}

/** Nothing before the city's layer. A battle whose layer is over is settled. */
export function battleFor<City extends { Id: number; Layer: number }, Fought extends Battle>(
  player: Player,
  { battles, entered }: Campaign<City, Fought>,
  city: City,
  layerNow: number,
  begin: () => Fought,
): Fought | undefined {
  if (city.Layer > layerNow) return undefined;
  const battle = battles.get(city.Id) ?? begin();
  battles.set(city.Id, battle);
  if (city.Layer < layerNow) settle(player, battle, entered.includes(city));
  return battle;
}

/** The ways out of such a map. `tell` sends its own reply to a request to leave. */
export function waysOut(
  sceneIn: (player: Player) => Scene | undefined,
  fighting: number,
  tell: (player: Player, Tag: number) => void,
) {
  const sendOut = (player: Player) => {
    leaveScene(player);
    tell(player, TAG.done);
  };
  return {
    sendOut,
    /** Unless the role has left by itself. A fight is played to its end first. */
    sendOutLater(player: Player, ms = CLOSING_MS): void {
      const scene = sceneIn(player);
      player.after(ms, () => afterFight(player, () => sceneIn(player) === scene && sendOut(player)));
    },
    leave(player: Player): void {
      if (sceneIn(player) && !isFighting(player)) sendOut(player);
      else tell(player, sceneIn(player) ? fighting : TAG.failed);
    },
  };
}

/** List `plan` under `scenes`. */
export function warScene(kind: WarKind) {
  const { battleOf, sideOf, tell, onDecided, onAttack, onKilled, onDuel, isLeader, ...parts } = kind;
  const areEnemies = (player: Player, a: Member, b: Member) => sideOf(player, a) !== sideOf(player, b);

  /** Nothing before its start, or after its end. */
  function running(player: Player): Battle | undefined {
    const battle = battleOf(player);
    return battle && battle.winner === undefined && battle.startsAt <= secondsOf(player) ? battle : undefined;
  }

  function credit(player: Player, side: string, points: number): void {
    const battle = running(player);
    if (!battle) return;
    battle.scores.set(side, Math.min(battle.cap, (battle.scores.get(side) ?? 0) + points));
    if (battle.scores.get(side) === battle.cap) decide(battle);
    tell(player);
    if (battle.winner) onDecided(player);
  }

  function earn({ player, role }: Scene, member: Member, points: number): void {
    const battle = running(player);
    if (battle && member === role) battle.own.Score += points;
    credit(player, sideOf(player, member), member === role ? points : Math.ceil(points * OTHERS_EARN));
  }

  function win(scene: Scene, member: Member, Score: number): void {
    if (member === scene.role && running(scene.player)) scene.player.send(ProtoId.S2CCityWFightEnd_ID, { Score });
    earn(scene, member, Score);
  }

  const plan: ScenePlan = {
    ...parts,
    foes: (player, mapId) => (parts.foes?.(player, mapId) ?? []).map((foe) => asFought(battleOf(player), foe)),
    fights: 'short',
    duels: BATTLE_TYPE.CityWar_PVP,
    reviveAfter: 10,
    othersDeal: 0.2,
    // They leave a newcomer alone until he has beaten one of them.
    attacks: (attacker, target, { player, role }) =>
      Boolean(running(player)) && areEnemies(player, attacker, target) && (target !== role || role.kills > 0),
    spares: (attacker, foe, scene) => !running(scene.player) || Boolean(parts.spares?.(attacker, foe, scene)),
    admits(scene, target) {
      const { player, role } = scene;
      const battle = running(player);
      if (!battle) return false;
      if (isFoe(target)) {
        onAttack?.(scene, target.id);
        return true;
      }
      if (!areEnemies(player, role, target) || battle.own.PVPCD > secondsOf(player)) return false;
      battle.own.PVPCD = secondsOf(player) + DUEL.coolSeconds;
      tell(player);
      return true;
    },
    onDuel(scene, winner, loser) {
      const battle = running(scene.player);
      if (battle && winner === scene.role) battle.own.Kill++;
      if (loser === scene.role) onKilled?.(scene.player, winner);
      onDuel?.(scene, winner, loser);
      win(scene, winner, DUEL.points);
    },
    onChange({ player, role, members }) {
      const Items = members.flatMap((member) => {
        if (!member.who || !member.health || !areEnemies(player, role, member)) return [];
        const { UserId: Id, WorldName: World, Nick, Show_Head: Head, Show_HeadFrame: HeadFrame } = member.who;
        return { Id, World, Nick, Head, HeadFrame, IsLeader: Number(isLeader?.(player, member) ?? false) };
      });
      player.send(ProtoId.S2CCityWNearby_ID, { State: 1, Items });
    },
  };

  function clearCoolDown(player: Player, cost: Goods): number {
    const battle = running(player);
    if (!battle || battle.own.PVPCD <= secondsOf(player)) return TAG.failed;
    const Tag = pay(player, cost);
    if (!Tag) battle.own.PVPCD = 0;
    return Tag;
  }

  return { plan, running, credit, earn, win, clearCoolDown };
}
