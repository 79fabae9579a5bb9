import type { Vec2 } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { terrainOf } from '#sandbox/features/map';
import { type Foe, feature } from '#sandbox/services';
import { cellsApart, roomNear } from '#sandbox/world/places';
import { SKILL } from '#table/battle';
import { MAP_FILES, MAZE } from '#table/map';
import { BOSS_IDS, Cfg_Monster, MONSTER_IDS } from '#table/monsters';

const APART_CELLS = 8;
const FIRST_FROM_START = { x: 7, y: -3 };
const BOSS_EVERY = 4;
const RETURN_SECONDS = 20;

/** One in sight of the entrance, the others along the way through the maze, ever stronger. */
function populate(): Foe[] {
  const terrain = terrainOf(MAZE);
  const first = { x: terrain.start.x + FIRST_FROM_START.x, y: terrain.start.y + FIRST_FROM_START.y };
  const trace = MAP_FILES.get(terrain.map.ResId)?.trace.map(([x, y]) => ({ x, y })) ?? [];
  const stops = trace.filter((stop) => cellsApart(stop, terrain.start) >= APART_CELLS);
  const cells: Vec2[] = [];
  for (const cell of [first, ...stops].map((stop) => roomNear(terrain, stop))) {
    if (cells.every((taken) => cellsApart(taken, cell) >= APART_CELLS)) cells.push(cell);
  }
  return cells.flatMap((cell, index) => {
    const isBoss = index % BOSS_EVERY === BOSS_EVERY - 1;
    const id = isBoss ? BOSS_IDS[Math.floor(index / BOSS_EVERY)] : MONSTER_IDS[index % MONSTER_IDS.length];
    const template = Cfg_Monster.find(({ MonsterId }) => MonsterId === id);
    if (!template) return [];
    const strength = { hp: (120 + index * 30) * (isBoss ? 3 : 1), atk: isBoss ? 110 : 60, def: 40 };
    const fighter = {
      ...strength,
      name: template.Name,
      look: template.AnimId,
      templateId: id,
      skills: [{ id: SKILL.claw }],
    };
    return [{ id: index + 1, fighter, cell, returnsAfter: RETURN_SECONDS }];
  });
}

/** The monsters of the maze, which are fought by walking up to them. */
export default feature({
  scenes: [{ maps: [MAZE], fights: BATTLE_TYPE.STAGE_MONSTER, foes: populate }],
  visits: [{ title: 'The maze, with monsters to walk up to', query: { map: MAZE, level: 10 } }],
});
