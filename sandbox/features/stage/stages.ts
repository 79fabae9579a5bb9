/** What each stage holds, as the server knows it. */
import { numbersOf } from '#m/uts/itemTexts';
import { bossOf } from '#s/m/stage/stageLine';
import type { Combatant } from '#sandbox/fight/Combatant';
import type { Amount } from '#sandbox/services/amounts';
import { gearId, ITEM } from '#table/items';
import { Cfg_Monster } from '#table/monsters';
import { Cfg_Attr_Monster, Cfg_Drop, Cfg_LimitCondition, Cfg_Stage, STAGE_GEAR, STAGES_PER_MAP } from '#table/stage';

export const LAST_STAGE = Cfg_Stage.length * STAGES_PER_MAP;

/** Every fifth boss brings two followers, each with this share of its strength. */
const ESCORT = { every: 5, hp: 0.1, atk: 0.4 };
/** What a boss has of its power's health and attack, so that a role of the same power has an even fight. */
const EVEN = { hp: 0.8, atk: 0.95 };
const CHANCE = { betterGear: 0.25, pill: 0.3, stones: 0.5 };

/** Past the end it is the last stage. `position` counts from 1 on each map. */
export function stageAt(number: number) {
  const stage = Math.min(number, LAST_STAGE);
  const map = Math.floor((stage - 1) / STAGES_PER_MAP);
  const position = stage - map * STAGES_PER_MAP;
  return { stage, map, position, row: Cfg_Stage[map], isLastOfMap: position === STAGES_PER_MAP };
}

export function levelNeeded(stage: number): number {
  const { row, isLastOfMap } = stageAt(stage);
  return (isLastOfMap && Cfg_LimitCondition.find(({ Id }) => String(Id) === row.LastCondition)?.Param1) || 0;
}

export function enemiesOf(stage: number): Combatant[] {
  const { row, map, position } = stageAt(stage);
  const { Attr_1, Attr_2, Attr_3 } = Cfg_Attr_Monster[map];
  const growth = 1 + (position * row.Level_3) / 10_000;
  const unit = (id: number, hp: number, atk: number): Combatant => ({
    name: Cfg_Monster.find(({ MonsterId }) => MonsterId === id)?.Name ?? '',
    look: id,
    hp: Attr_1 * growth * hp * EVEN.hp,
    atk: Attr_2 * growth * atk * EVEN.atk,
    def: Attr_3 * growth,
  });
  const escort = position % ESCORT.every ? [] : numbersOf(row.MonsterGroup).slice(0, 2);
  const boss = bossOf(numbersOf(row.BossGroup), position, STAGES_PER_MAP);
  return [unit(boss, 1, 1), ...escort.map((id) => unit(id, ESCORT.hp, ESCORT.atk))];
}

/** The ten stages of a map drop the ten parts of a suit, and its last one the map's chest too. */
export function prizeOf(stage: number, random: () => number = Math.random): Amount[] {
  const { row, map, position, isLastOfMap } = stageAt(stage);
  const { tier, quality } = STAGE_GEAR[map];
  const chest = isLastOfMap ? Cfg_Drop.filter(({ DropId }) => DropId === row.DropId10) : [];
  return [
    { IId: ITEM.ingot, N: row.BossCoin4 },
    { IId: ITEM.silver, N: row.BossDropGold + (position - 1) * row.Level_6 },
    { IId: ITEM.experience, N: row.BossDropExp + (position - 1) * row.Level_7 },
    { IId: gearId(tier, position, quality + Number(random() < CHANCE.betterGear)), N: 1 },
    { IId: ITEM.greenPill, N: Number(random() < CHANCE.pill) },
    { IId: ITEM.forgeStone, N: random() < CHANCE.stones ? map + 2 : 0 },
    ...chest.map(({ DropItemId, DropNum }) => ({ IId: DropItemId, N: DropNum })),
  ].filter(({ N }) => N > 0);
}

/** The idle income of one tick for a role that has cleared this many stages. */
export function incomeOf(cleared: number): { AFKCoin: number; AFKExp: number; AFKLQ: number } {
  const { row, map } = stageAt(cleared + 1);
  // The last win of all raises it, too.
  const position = cleared + 1 - map * STAGES_PER_MAP;
  return {
    AFKCoin: row.DropGold + (position - 1) * row.Level_4,
    AFKExp: row.DropExp + (position - 1) * row.Level_5,
    AFKLQ: map + 1,
  };
}
