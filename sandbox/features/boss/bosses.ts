/** Bosses as the server makes them: their strength, their place, and what they leave. */
import type { Vec2 } from '#engine';
import { seededRandom } from '#look/maps/geometry/math';
import { String2ItemsPlus } from '#m/uts/itemTexts';
import { terrainOf } from '#sandbox/features/map';
import { Bout } from '#sandbox/fight/Bout';
import { type Amount, type Combatant, type Foe, luck, ownTeam, type Player, tables } from '#sandbox/services';
import { cellsApart, roomNear, roomyCells } from '#sandbox/world/places';

/** A fight with a scene's boss is this short, so that the scene goes on. */
export const BOSS_ROUNDS = 4;

const CHANCE = { mark: 1, share: 0.35 };
const BEFORE_THE_ENTRANCE = { x: 5, y: -2 };
const APART_CELLS = 11;
/** Where the client has a role stand that has come for a fight. */
const FIGHTING_PLACES = [
  { x: 2, y: 0 },
  { x: -2, y: 0 },
  { x: 0, y: 2 },
  { x: 0, y: -2 },
];

/** A monster whose wounds, owner and damage list last for as long as its feature keeps the record. */
export interface Boss extends Foe {
  /** By user id. */
  hurt: Map<number, number>;
  /** 0 for nobody. */
  ownerId: number;
  /** Slain, and not yet risen. */
  isSlain?: boolean;
  /** When the shield ends that some put up once, in seconds. */
  shieldedUntil?: number;
}

export function monster(templateId: number, strength: Pick<Combatant, 'hp' | 'atk' | 'def'>): Foe['fighter'] {
  const { Name = '', AnimId } = tables.Cfg_Monster_Data[templateId] ?? {};
  return { ...strength, name: Name, look: AnimId, templateId };
}

/** Measured on the player: it stands about so many of his fights, and each of its blows takes that share of his health. */
export function matchedTo(player: Player, templateId: number, fights: number, bite = 0.07): Foe['fighter'] {
  const team = ownTeam(player);
  const [{ hp, def }] = team;
  const dummy = monster(templateId, { hp: Number.MAX_SAFE_INTEGER, atk: 0, def });
  const { damage } = new Bout(team, [dummy], seededRandom(templateId)).decide(BOSS_ROUNDS);
  // A blow does 2 atk² / (atk + def).
  const blow = hp * bite;
  return { ...dummy, hp: Math.ceil(damage * fights), atk: (blow + Math.sqrt(blow ** 2 + 8 * blow * def)) / 4 };
}

/** Free places that can be fought at, well apart, the first in sight of the entrance. */
export function lairs(mapId: number, count: number): Vec2[] {
  const terrain = terrainOf(mapId);
  const { start } = terrain;
  const found = [roomNear(terrain, { x: start.x + BEFORE_THE_ENTRANCE.x, y: start.y + BEFORE_THE_ENTRANCE.y })];
  for (const cell of roomyCells(terrain).toSorted((a, b) => cellsApart(a, start) - cellsApart(b, start))) {
    if (found.length >= count) break;
    const isApart = [start, ...found].every((taken) => cellsApart(taken, cell) >= APART_CELLS);
    if (isApart && FIGHTING_PLACES.some(({ x, y }) => terrain.isFree({ x: cell.x + x, y: cell.y + y })))
      found.push(cell);
  }
  return found;
}

export const newBoss = (foe: Foe): Boss => ({ ...foe, hurt: new Map(), ownerId: 0 });

/** What a `ShowPrize` yields this time. An owner has `twice` the chance. */
export function rollPrize(player: Player, showPrize: string, twice = false): Amount[] {
  const random = luck(player, 'boss drops');
  return String2ItemsPlus(showPrize)
    .filter(({ type }) => type !== CHANCE.mark || random() < CHANCE.share * (twice ? 2 : 1))
    .map(({ id, num }) => ({ IId: id, N: num || 1 }));
}
