/*
 * Raises talents one level at a time and turns them into attributes. The shared state is a map
 * from talent to level, in which an absent talent counts as level 0. A request passes the checks
 * of `raiseTalent`, pays last, and only then is the level stored and the whole list sent. The sum
 * of all levels feeds back as the gate for further talents, and also serves as a gauge.
 */
import { SkillCounter, SkillFn } from '#s/m/skill/ids';
import {
  amountsOf,
  feature,
  grant,
  isOpen,
  type Player,
  pay,
  rowsOf,
  slice,
  sumOf,
  TAG,
  tables,
} from '#sandbox/services';
import { SKILL_ITEM } from '#table/skillPages';
import { ProtoId } from '#types/proto';

/** Level by talent. */
const learnt = slice(() => new Map<number, number>());

const talentLevel = (player: Player) => [...learnt(player).values()].reduce((sum, level) => sum + level, 0);

function tell(player: Player): void {
  player.send(ProtoId.S2CRoleTalents_ID, { Talents: [...learnt(player)].map(([k, v]) => ({ k, v })) });
}

function raiseTalent(player: Player, id: number): number {
  const row = tables.Cfg_RoleTalent[id];
  const level = (learnt(player).get(id) ?? 0) + 1;
  if (!isOpen(player, SkillFn.talents)) return TAG.closed;
  if (!row) return TAG.failed;
  if (!tables.Cfg_Increase_Data[id]?.[level]) return TAG.atTop;
  // The gate is the total over all talents: a NeedLevel of 10 is met by two talents at level 5.
  const tag = talentLevel(player) < row.NeedLevel ? TAG.lowLevel : pay(player, amountsOf(row.Cost, level));
  if (tag) return tag;
  learnt(player).set(id, level);
  tell(player);
  return TAG.done;
}

/** The talents. */
export default feature({
  client: 's/m/skill',
  strength: (player) => [
    sumOf(Number(tables.Cfg_Config_Data.TalentAttrId), talentLevel(player)),
    [...learnt(player)].map(([id, level]) => tables.Cfg_Increase_Data[id]?.[level]?.AttrId),
  ],
  gauges: { [SkillCounter.talentLevel]: talentLevel },
  onVeteran(player) {
    for (const { Id, NeedLevel } of rowsOf(tables.Cfg_RoleTalent)) if (NeedLevel === 0) learnt(player).set(Id, 3);
    grant(player, `${SKILL_ITEM.insight}:999`);
  },
  onLogin: tell,
  answers: {
    C2STalentUp: (player, { Id }, respond) => respond({ Tag: raiseTalent(player, Id) }),
  },
});
