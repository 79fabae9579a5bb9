/*
 * Keeps the list of a player's opened body parts and raises them one paid point at a time. The
 * same request first opens a part and later strengthens it, so a missing entry means "not opened
 * yet". Strength and the point gauge are both computed from the list, which is sent at login and
 * after each step that succeeds.
 */
import { POINTS_PER_STAGE, sharesOf } from '#s/m/skill/body/points';
import { SkillCounter, SkillFn } from '#s/m/skill/ids';
import { feature, grant, isOpen, levelOf, type Player, pay, slice, sumOf, TAG, tables } from '#sandbox/services';
import { SKILL_ITEM } from '#table/skillPages';
import { ProtoId, type RoleBodyPart } from '#types/proto';

const parts = slice((): RoleBodyPart[] => []);

const partOf = (player: Player, id: number) => parts(player).find(({ Id }) => Id === id);
const tell = (player: Player) => player.send(ProtoId.S2CRoleBody_ID, { Parts: parts(player) });

function refine(player: Player, Id: number): number {
  const row = tables.Cfg_RoleBody[Id];
  const part = partOf(player, Id);
  if (!isOpen(player, SkillFn.body)) return TAG.closed;
  if (!row) return TAG.failed;
  if (!part) {
    // A preceding part that is not opened counts as level 0. Opening a part takes no payment, only
    // the two levels.
    if (levelOf(player) < row.NeedLevel || (partOf(player, row.PreId)?.Level ?? 0) < row.PreLevel) return TAG.lowLevel;
    parts(player).push({ Id, Level: 1, Point: 0 });
    return TAG.done;
  }
  const tag = part.Level >= row.MaxLevel ? TAG.atTop : pay(player, row.Cost, { times: part.Level });
  if (tag) return tag;
  // The point that would fill the stage wraps to 0 and raises the level instead, so Point stays
  // below POINTS_PER_STAGE.
  part.Point = (part.Point + 1) % POINTS_PER_STAGE;
  if (part.Point === 0) part.Level++;
  return TAG.done;
}

/** Body refining. */
export default feature({
  client: 's/m/skill',
  strength: (player) => parts(player).map((part) => sumOf(tables.Cfg_RoleBody[part.Id]?.AttrId, sharesOf(part))),
  gauges: { [SkillCounter.bodyPoints]: (player) => parts(player).reduce((sum, part) => sum + sharesOf(part) - 1, 0) },
  onVeteran(player) {
    parts(player).push({ Id: 1, Level: 3, Point: 5 });
    grant(player, `${SKILL_ITEM.marrow}:999`);
  },
  onLogin: tell,
  answers: {
    C2SRoleBodyUp(player, { Id }, respond) {
      const Tag = refine(player, Id);
      if (!Tag) tell(player);
      respond({ Tag });
    },
  },
});
