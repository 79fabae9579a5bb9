import { type FigureKind, rosterOf } from '#look/figures/roster';
import { MONSTER_TYPE, MOSTER_LEVEL } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';

const BAR_ABOVE_HEAD = 12;
/** It guards the sects, and is no lair's boss. */
const GUARDIAN = 2115;

/** A template has the id of its figure. */
function templates(kind: FigureKind, UnitType: MONSTER_TYPE, Quality: number) {
  return rosterOf(kind).map(({ id, name, height }) => ({
    MonsterId: id,
    Name: name,
    AnimId: id,
    UnitType,
    Hight: height + BAR_ABOVE_HEAD,
    ShowName: 1,
    Quality,
  }));
}

const monsters = templates('monster', MONSTER_TYPE.Monster, MOSTER_LEVEL.ORDINARY);
const bosses = templates('boss', MONSTER_TYPE.Monster, MOSTER_LEVEL.BOSS);
const townsfolk = templates('npc', MONSTER_TYPE.NPC, 0);

export const MONSTER_IDS = monsters.map(({ MonsterId }) => MonsterId);
export const BOSS_IDS = bosses.map(({ MonsterId }) => MonsterId).filter((id) => id !== GUARDIAN);

/** The recommended power of a monster of might 1: a role that has it wins, most of the time. */
export const FIGHT_VALUE_A_MIGHT = 800;

export const Cfg_Monster = [...monsters, ...bosses, ...townsfolk] satisfies Sample<'Cfg_Monster_Data'>;
