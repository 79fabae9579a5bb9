import { rowsOf } from '#m/cfg/table';
import { tables } from '#sandbox/services/tables';
import { type Move, moveOf } from './moves';

/** What a role of a level has learnt, in the order in which it opens. */
export const skillsAt = (level: number): number[] =>
  rowsOf(tables.Cfg_RoleSkillAttr).flatMap(({ OpenLevel, SkillId }) => (OpenLevel <= level ? SkillId : []));

/** Every skill that a role has learnt has its turn, the strongest first. The plain blow fills the rounds between. */
export function movesOfRole(skills: readonly number[]): Move[] {
  const special = skills.map(moveOf).filter(({ rest }) => rest > 0);
  return special
    .sort((a, b) => b.share - a.share)
    .map((move) => ({ ...move, rest: Math.max(move.rest, special.length) }));
}
