/** A player's dragon: its record, what it adds to the role, and how it fights. */
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { String2Items } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { SLOTS } from '#s/m/dragon/ids';
import { currentStep, levelFactor, litNodes, skillLevelAt, slotOdds, starSkills } from '#s/m/dragon/rules';
import { USUAL } from '#sandbox/fight/Combatant';
import { type Move, moveOf } from '#sandbox/fight/moves';
import {
  attrs,
  type Combatant,
  fightingWith,
  type Held,
  itemsOf,
  type Player,
  type Share,
  slice,
  strengthOf,
  sumOf,
  tables,
} from '#sandbox/services';
import { DRAGON_ARTS, STAR_SKILL_PERCENT, STAR_SKILLS } from '#table/dragon';

/** The share of the role's attack with which the dragon strikes. */
const MIGHT = { first: 0.2, perGrade: 0.1, perLevel: 0.003 };

/**
 * The record starts at grade 1 and level 1, with no star and no node. Souls are kept by slot
 * position, so a slot holds one at most.
 */
export const dragon = slice(() => ({
  record: { Grade: 1, Lev: 1, LevExp: 0, Star: 0, Node: 0 },
  /** A slot that has opened stays open. */
  opened: new Set<number>(),
  inlaid: new Map<number, Held>(),
}));

/**
 * The record exists for players without a dragon too, so ask this before reading anything from it.
 */
export const hasDragon = (player: Player) => attrs(player).SL_Open === 1;
export const soulsOf = (player: Player) => itemsOf(player).filter(({ IId }) => tables.Cfg_SL_Soul_Data[IId]);

/**
 * Gives one Mosaic entry for each slot in the order of SLOTS, empty ones included, whose Id is
 * then undefined. Active is 1 or 0.
 */
export function dataOf(player: Player) {
  const { record, opened, inlaid } = dragon(player);
  return { ...record, Mosaic: SLOTS.map((Pos) => ({ Pos, Id: inlaid.get(Pos)?.Id, Active: Number(opened.has(Pos)) })) };
}

/**
 * Adds up three sources: grade with level, the lit star nodes, and each inlaid soul with its own
 * rolled attributes.
 */
export function dragonShare(player: Player): Share {
  const { record, inlaid } = dragon(player);
  const step = hasDragon(player) && currentStep(tables, record);
  if (!step) return [];
  const { AttrId, LevAttrId } = tables.Cfg_SL_Data[step.grade] ?? {};
  // The attributes per level are multiplied by the level first, and the grade's percentage then
  // raises both together: a GradePercent of half WHOLE makes it 1.5 times.
  return [
    sumOf([AttrId, sumOf(LevAttrId, step.level)], 1 + step.dat.GradePercent / WHOLE),
    litNodes(tables, record.Star, record.Node).map((node) => node.AttrId),
    [...inlaid.values()].map(({ IId, Lev = 0, Attr = [] }) => [
      sumOf(tables.Cfg_Item_Data[IId]?.AttrId, levelFactor(tables, Lev)),
      Object.fromEntries(Attr.map(({ k, v }) => [`Attr_${k}`, v])),
    ]),
  ];
}

/**
 * An unknown art gives an empty list, so callers can flatten the results. Level 1 strikes with the
 * bare percent: with percent 150 and step 10, level 3 gives (150 + 20) / 100 = 1.7.
 */
export function artMove(id: number, level: number, chance?: number): Move[] {
  const art = DRAGON_ARTS.find((each) => each.id === id);
  if (!art) return [];
  return [
    { ...moveOf(art.base), id, share: (art.percent + art.step * (level - 1)) / 100, caption: art.caption, chance },
  ];
}

export function fighterOf(player: Player): Combatant[] {
  const { record, inlaid } = dragon(player);
  const grade = tables.Cfg_SL_Data[record.Grade];
  if (!hasDragon(player) || !grade) return [];
  const { Show_SL_Skin } = attrs(player);
  const skin = tables.Cfg_Skin_Data[Show_SL_Skin || grade.AnimId];
  const boost = { atk: 0, hit: 0, crit: 0, speed: 0 };
  // Skills are matched to STAR_SKILLS by position, so both lists must keep the same order.
  for (const [at, { level }] of starSkills(tables, record.Star, record.Node).entries())
    boost[STAR_SKILLS[at].raises] = (level * STAR_SKILL_PERCENT) / 100;
  const soulMoves = [...inlaid].flatMap(([pos, { IId, Lev = 0 }]) => {
    const odds = slotOdds(tables, pos, (id) => id === Show_SL_Skin) ?? 0;
    return artMove(tables.Cfg_SL_Soul_Data[IId]?.SkillId ?? 0, skillLevelAt(tables, Lev), odds / WHOLE);
  });
  // These carry no chance, unlike the soul moves, and are lined up behind them in reverse order.
  const gradeMoves = String2Items(grade.Skills).flatMap(({ id, num }) => artMove(id, num));
  const skinSkills = String2Items(tables.Cfg_SkinGradeSkill_Data[Show_SL_Skin]?.[1]?.[1]?.PassiveSkills);
  const role = fightingWith(strengthOf(player));
  // At grade 2 and level 10 this is 0.2 + 0.2 + 0.03 = 0.43 of the role's attack.
  const might = MIGHT.first + MIGHT.perGrade * record.Grade + MIGHT.perLevel * record.Lev;
  return [
    {
      name: skin?.Name ?? grade.Name,
      kind: UNIT_TYPE.Dragon,
      look: Number(skin?.AnimId),
      templateId: skin?.Id,
      hp: role.hp,
      def: role.def,
      atk: role.atk * might * (1 + boost.atk),
      hit: boost.hit,
      crit: USUAL.crit + boost.crit,
      speed: USUAL.speed * (1 + boost.speed),
      moves: [...soulMoves, ...gradeMoves.reverse()],
      skills: skinSkills.map(({ id }) => id),
      attrs: { Show_SL_Skin, SL_Grade: record.Grade },
    },
  ];
}
