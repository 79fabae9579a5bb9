/*
 * Raises magic circles along two tracks, level and stage, and turns both into strength. Each
 * request works on the circle's record in the shared `ownedCircles` map, or on a blank one that
 * joins the map only after its first successful level-up. The level must therefore come before the
 * stage, and the answers read the map again after the attempt.
 */
import { numbersOf } from '#m/uts/itemTexts';
import { feature, grant, isOpen, type Player, raise, rowsOf, sumOf, TAG, tables } from '#sandbox/services';
import { BOND_STONE, bondSkillSet } from '#table/circle';
import { ProtoId } from '#types/proto';
import { ownedCircles } from './circles';

const bondRow = (id: number, stage: number) =>
  rowsOf(tables.Cfg_FaZhengRZ_Data[id]).find(({ RZLevel }) => RZLevel === stage);
const recordOf = (player: Player, Id: number) => ownedCircles(player).get(Id) ?? { Id, Level: 0, Stage: 0 };

/** The stage's attributes with those of its skill. The set states the fight value of both. */
function bondShare({ AttrId, Skill }: NonNullable<ReturnType<typeof bondRow>>) {
  // `Skill` reads as id and level, so "7:2" gives 7 and 2.
  const [skillId, level] = Skill.split(':').map(Number);
  const { FightValue } = sumOf(AttrId);
  // `FightValue` has to follow the spread to replace the sum's own, which would count the skill a
  // second time.
  return { ...sumOf([AttrId, bondSkillSet(skillId, level)]), FightValue };
}

function levelUp(player: Player, id: number): number {
  const row = tables.Cfg_FaZheng_Data[id];
  if (!row) return TAG.failed;
  if (!isOpen(player, row.Type)) return TAG.closed;
  const circle = recordOf(player, id);
  const tag = raise(player, circle, 'Level', {
    // The current level is the index of the next cost: with three costs, levels 0, 1 and 2 find
    // one and level 3 finds none.
    step: (level) => numbersOf(row.Costs).at(level),
    cost: (N) => ({ IId: row.ItemId, N }),
  });
  // Owning starts here. A refused first attempt leaves no record behind, so the circle still
  // counts as not owned.
  if (!tag) ownedCircles(player).set(id, circle);
  return tag;
}

function stageUp(player: Player, id: number): number {
  const circle = recordOf(player, id);
  return raise(player, circle, 'Stage', {
    step: (stage) => bondRow(id, stage + 1),
    cost: (row) => row.Cost,
    // The floor of 1 keeps out the blank record of an unowned circle, whose new stage would be
    // lost because this method never stores it.
    refusal: (row) => (circle.Level < Math.max(1, row.NeedLevel) ? TAG.lowLevel : TAG.done),
  });
}

/** Magic circles: their levels and their bonds. */
export default feature({
  client: 's/m/circle',
  strength: (player) =>
    [...ownedCircles(player).values()].map(({ Id, Level, Stage }) => {
      const row = tables.Cfg_FaZheng_Data[Id];
      const bond = bondRow(Id, Stage);
      return [sumOf(row?.AttrId, Level), sumOf(row?.ExtraAttrId, Level), bond && bondShare(bond)];
    }),
  onVeteran(player) {
    // One circle of each type, and the role's four.
    const some = rowsOf(tables.Cfg_FaZheng_Data).filter(({ Id }) => bondRow(Id, 1));
    grant(player, [`${BOND_STONE}:300`, some.map(({ ItemId }) => `${ItemId}:24`)]);
  },
  onLogin: (player) => player.send(ProtoId.S2CFaZhengData_ID, { List: [...ownedCircles(player).values()] }),
  answers: {
    C2SFaZhengLevelUp(player, { Id }, respond) {
      const Tag = levelUp(player, Id);
      respond({ Tag, Id, Level: recordOf(player, Id).Level });
    },
    C2SFaZhengStageUp(player, { Id }, respond) {
      const Tag = stageUp(player, Id);
      respond({ Tag, Id, Stage: recordOf(player, Id).Stage });
    },
  },
});
