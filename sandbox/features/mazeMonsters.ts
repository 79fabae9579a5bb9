import type { Vec2 } from '#engine';
import { ACTION_DIRECT } from '#m/cfg/actorKinds';
import { BATTLE_TYPE, MOSTER_LEVEL, UNIT_TYPE } from '#m/cfg/battleKinds';
import { feature, type Player, slice } from '#sandbox/feature';
import { startFight } from '#sandbox/features/fight';
import { onMapEntered, terrainOf, whereIs } from '#sandbox/features/map';
import { cellsApart, roomNear } from '#sandbox/world/places';
import { SKILL } from '#table/battle';
import { MAP_FILES, MAZE } from '#table/map';
import { BOSS_IDS, Cfg_Monster, MONSTER_IDS } from '#table/monsters';
import { ProtoId } from '#types/proto';

const REACH_CELLS = 6;
const APART_CELLS = 8;
const FIRST_FROM_START = { x: 7, y: -3 };
const BOSS_EVERY = 4;
const CORPSE_MS = 2000;
const RETURN_MS = 20_000;

interface Monster {
  Id: number;
  template: (typeof Cfg_Monster)[number];
  cell: Vec2;
  hp: number;
  isAlive: boolean;
}

const lairs = slice(() => ({ monsters: [] as Monster[] }));

/** One in sight of the entrance, the others along the way through the maze, ever stronger. */
function populate(): Monster[] {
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
    const hp = (120 + index * 30) * (isBoss ? 3 : 1);
    return template ? [{ Id: index + 1, template, cell, hp, isAlive: true }] : [];
  });
}

function show(player: Player, { Id, template, cell, hp }: Monster): void {
  const Fx = ACTION_DIRECT.LEFT_DOWN;
  player.send(ProtoId.S2CMonsterEnterMap_ID, {
    Id,
    IID: template.MonsterId,
    X: cell.x,
    Y: cell.y,
    Fx,
    Hp: hp,
    MHp: hp,
  });
}

/** It falls, fades and comes back, for as long as the player stays. */
function slay(player: Player, monster: Monster): void {
  const { Id } = monster;
  const later = (ms: number, work: () => void) =>
    player.after(ms, () => lairs(player).monsters.includes(monster) && work());
  monster.isAlive = false;
  later(0, () => player.send(ProtoId.S2CUpMonsterInfo_ID, { Id, LifeState: 1 }));
  later(CORPSE_MS, () => player.send(ProtoId.S2CMonsterLeaveMap_ID, { Id }));
  later(RETURN_MS, () => {
    monster.isAlive = true;
    show(player, monster);
  });
}

onMapEntered((player, { MapId }) => {
  lairs(player).monsters = MapId === MAZE ? populate() : [];
  for (const monster of lairs(player).monsters) show(player, monster);
});

/** The monsters of the maze, which are fought by walking up to them. */
export default feature({
  answers: {
    C2SStartFight(player, { Type, Id }) {
      const monster = lairs(player).monsters.find((each) => Type === UNIT_TYPE.Monster && each.Id === Id);
      if (!monster?.isAlive || cellsApart(monster.cell, whereIs(player)) > REACH_CELLS) return;
      const { Name: name, AnimId: look, MonsterId: templateId, Quality } = monster.template;
      const atk = Quality === MOSTER_LEVEL.BOSS ? 110 : 60;
      startFight(player, {
        kind: BATTLE_TYPE.STAGE_MONSTER,
        enemies: [{ name, look, templateId, hp: monster.hp, atk, def: 40, skills: [SKILL.claw] }],
        onEnd: ({ won }) => won && slay(player, monster),
      });
    },
  },
});
