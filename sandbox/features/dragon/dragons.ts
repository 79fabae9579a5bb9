/** A player's dragon: its record, what it adds to the role, and how it fights. */
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { WHOLE } from '#m/uts/numbers';
import { SLOTS } from '#s/m/dragon/ids';
import { currentStep, levelFactor, litNodes, skillLevelAt, slotOdds, starSkills } from '#s/m/dragon/rules';
import { learntFrom, skinSkills } from '#sandbox/features/growth/skinSkills';
import {
  attrs,
  type Combatant,
  type Held,
  itemsOf,
  type Learnt,
  type Player,
  type Share,
  type Strength,
  slice,
  sumOf,
  tables,
} from '#sandbox/services';

/** The share of the role's attack with which the dragon strikes. */
const MIGHT = { first: 0.2, perGrade: 0.1, perLevel: 0.003 };

export const dragon = slice(() => ({
  record: { Grade: 1, Lev: 1, LevExp: 0, Star: 0, Node: 0 },
  /** A slot that has opened stays open. */
  opened: new Set<number>(),
  inlaid: new Map<number, Held>(),
}));

export const hasDragon = (player: Player) => attrs(player).SL_Open === 1;
export const soulsOf = (player: Player) => itemsOf(player).filter(({ IId }) => tables.Cfg_SL_Soul_Data[IId]);

export function dataOf(player: Player) {
  const { record, opened, inlaid } = dragon(player);
  return { ...record, Mosaic: SLOTS.map((Pos) => ({ Pos, Id: inlaid.get(Pos)?.Id, Active: Number(opened.has(Pos)) })) };
}

export function dragonShare(player: Player): Share {
  const { record, inlaid } = dragon(player);
  const step = hasDragon(player) && currentStep(tables, record);
  if (!step) return [];
  const { AttrId, LevAttrId } = tables.Cfg_SL_Data[step.grade] ?? {};
  return [
    sumOf([AttrId, sumOf(LevAttrId, step.level)], 1 + step.dat.GradePercent / WHOLE),
    litNodes(tables, record.Star, record.Node).map((node) => node.AttrId),
    [...inlaid.values()].map(({ IId, Lev = 0, Attr = [] }) => [
      sumOf(tables.Cfg_Item_Data[IId]?.AttrId, levelFactor(tables, Lev)),
      Object.fromEntries(Attr.map(({ k, v }) => [`Attr_${k}`, v])),
    ]),
  ];
}

export function fighterOf(player: Player, role: Strength): Combatant[] {
  const { record, inlaid } = dragon(player);
  const grade = tables.Cfg_SL_Data[record.Grade];
  if (!hasDragon(player) || !grade) return [];
  const { Show_SL_Skin } = attrs(player);
  const skin = tables.Cfg_Skin_Data[Show_SL_Skin || grade.AnimId];
  const soulSkills = [...inlaid].flatMap(([pos, { IId, Lev = 0 }]): Learnt[] => {
    const id = tables.Cfg_SL_Soul_Data[IId]?.SkillId;
    const odds = slotOdds(tables, pos, (skinId) => skinId === Show_SL_Skin) ?? 0;
    return id ? [{ id, level: skillLevelAt(tables, Lev), chance: odds / WHOLE }] : [];
  });
  const might = MIGHT.first + MIGHT.perGrade * record.Grade + MIGHT.perLevel * record.Lev;
  return [
    {
      name: skin?.Name ?? grade.Name,
      kind: UNIT_TYPE.Dragon,
      look: Number(skin?.AnimId),
      templateId: skin?.Id,
      hp: role.hp,
      def: role.def,
      atk: role.atk * might,
      skills: [
        ...soulSkills,
        ...learntFrom(grade.Skills),
        ...skinSkills(player, Show_SL_Skin),
        ...starSkills(tables, record.Star, record.Node).flatMap(({ id, level }) => (level ? { id, level } : [])),
      ],
      attrs: { Show_SL_Skin, SL_Grade: record.Grade },
    },
  ];
}
