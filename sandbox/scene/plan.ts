import type { Vec2 } from '#engine';
import type { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Player } from '#sandbox/feature';
import type { Outcome } from '#sandbox/features/fight';
import type { Combatant } from '#sandbox/fight/Combatant';
import type { Person } from '#sandbox/world/cast';
import type { Scene } from './Scene';

/** A monster on a map. Its wounds last for as long as its feature keeps the record. */
export interface Foe {
  /** The unit's id on the map. */
  id: number;
  /** With `templateId`, and the full health. */
  fighter: Combatant & { templateId: number };
  cell: Vec2;
  /** The health that it has lost. */
  wounds?: number;
  /** What takes damage before the health does. */
  shield?: { left: number; full: number };
  /** The seconds after which it rises again; never when absent. */
  returnsAfter?: number;
  /** While it lies: when it will rise, in seconds. */
  backAt?: number;
  /** The kind of the role's fights with it, where that is not the scene's. */
  fights?: BATTLE_TYPE;
}

/** A unit that does not fight: something to collect, or somebody to talk to. */
export interface Thing {
  id: number;
  templateId: number;
  cell: Vec2;
  /** The seconds after which it is back when it was taken; never when absent. */
  returnsAfter?: number;
}

/** The role, or one of the computer-played people in a scene. */
export interface Member {
  id: number;
  /** Absent for the role. */
  who?: Person;
  /** The share of the health that is left; 0 while dead. */
  health: number;
  /** What it has dealt to monsters. */
  damage: number;
  kills: number;
  /** The feature's to raise. */
  score: number;
}

/** What goes on in some maps. It starts when the player enters one, at a login too, and stops when he leaves. */
export interface ScenePlan {
  maps: readonly number[];
  /** The kind of the role's fights; "short" for those that are shown by marks on the map. */
  fights: BATTLE_TYPE | 'short';
  /** In place of `fights`, where the kind depends on the monster. */
  kindOfFight?(foe: Foe): BATTLE_TYPE;
  /** The kind of its fights with people. With one, the role may challenge anybody, however far or busy. */
  duels?: BATTLE_TYPE;
  /** The most rounds of a fight with a monster. */
  rounds?: number;
  /** The share of their damage that the computer-played deal to monsters, and take: they strike far more often than the role. */
  othersDeal?: number;
  people?(player: Player, mapId: number): readonly Person[];
  foes?(player: Player, mapId: number): Foe[];
  things?(player: Player, mapId: number): Thing[];
  /** Whether somebody must leave a monster alone. */
  spares?(attacker: Member, foe: Foe, scene: Scene): boolean;
  /** Before anybody is shown. */
  onOpen?(scene: Scene): void;
  /** In place of the map's own messages, by their ids: for a scene with messages of its own. */
  says?: Readonly<Record<number, ((player: Player, message: never) => void) | undefined>>;
  /** Sends the report of a long fight of the role, in place of its own message. */
  reports?(scene: Scene, other: Member | Foe, outcome: Outcome): void;
  /** Everybody stands on the map; `onChange` follows. */
  onStart?(scene: Scene): void;
  /** The role has gone elsewhere, or did not come back in time after its line was cut. */
  onGivenUp?(scene: Scene): void;
  /** Whether the first attacks the second. When absent, people leave each other alone, though the role may start it. */
  attacks?(attacker: Member, target: Member, scene: Scene): boolean;
  /** Whether other monsters come once these have fallen. */
  expectsMore?(player: Player): boolean;
  /** The seconds that the dead wait. When absent, nobody keeps a wound or dies. */
  reviveAfter?: number;
  /** The role's team; its own when absent. */
  team?(player: Player): Combatant[];
  /** The role is about to attack, and nothing else hinders it: take its price here. False calls it off. */
  admits?(scene: Scene, target: Member | Foe): boolean;
  /** A fight of the role is settled: report its prize here. A short fight has no `Idx`. */
  onFought?(scene: Scene, other: Member | Foe, fight: { won: boolean; damage: number; Idx?: number }): void;
  onHit?(scene: Scene, attacker: Member, foe: Foe, damage: number): void;
  onSlain?(scene: Scene, killer: Member, foe: Foe): void;
  onDuel?(scene: Scene, winner: Member, loser: Member): void;
  /** The scene has begun, or somebody's health or score has changed: push the feature's own lists. */
  onChange?(scene: Scene): void;
}

export const healthOf = ({ fighter, wounds = 0 }: Foe) => Math.max(0, Math.round(fighter.hp - wounds));
