import type { Vec2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import type { CmpBse } from '#m/ui/CmpBse';

/** A client-made monster that the role can meet. */
export interface FieldMonster {
  id: number;
  cell: Vec2;
}

/** What the ground asks of whatever lives on it: the other figures, the own figure's looks, the field fights. */
export interface MapLife {
  /** Once for each scene. Listeners and timers that have the scene as their owner end with it. */
  initialization(scene: CmpBse): void;
  /** One tick of the other figures and of all followers. */
  lateUpdate(): void;
  /** Registers the own figure, once. */
  addCharacter(figure: AiaPly): void;
  /** Dresses the own figure anew. */
  roleAttrChange(): void;
  resetAllPos(): void;
  resetAutoFightAimID(): void;
  /** Shows the dragon's prompt if it is due. */
  popUp(): void;

  /** Where the role walks next on a field map. */
  nextCell(x: number, y: number): Vec2;
  /** Only those that a meeting can remove: with their formation, unless field fights are hidden. */
  fieldMonsters(): readonly FieldMonster[];
  cleanYWMonsters(): void;
  /** Starts the field fight against the met monster. */
  initMe(): void;
  /** Whether the field fight has anybody left to beat. */
  hasEnemies(): boolean;
  endBattle(silent: boolean): void;
}

/** The units plug in here before the scene is made. Without them the role walks an empty map. */
export const mapLife: { current: MapLife | null } = { current: null };
