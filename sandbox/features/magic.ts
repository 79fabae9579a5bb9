/*
 * Activates god skills on request and turns the active ones into strength. Their ids live in the
 * role's RoleGodSkill, joined by `|`: activate appends to that text, and the strength hook looks
 * up the attributes of each id.
 */
import { SkillFn } from '#s/m/skill/ids';
import { activeIds, meetsNeeds } from '#s/m/skill/magic/needs';
import { attrs, feature, isOpen, type Player, setAttrs, TAG, tables } from '#sandbox/services';

function activate(player: Player, id: number): number {
  const row = tables.Cfg_RoleGodSkill[id];
  const active = activeIds(attrs(player));
  if (!isOpen(player, SkillFn.magic)) return TAG.closed;
  // The active ids are texts, hence String(id). An unknown skill and one already active get the
  // same refusal.
  if (!row || active.includes(String(id))) return TAG.failed;
  if (!meetsNeeds(row, attrs(player))) return TAG.lowLevel;
  setAttrs(player, { RoleGodSkill: [...active, id].join('|') });
  return TAG.done;
}

/** The god skills of the equipment parts. */
export default feature({
  client: 's/m/skill',
  strength: (player) => activeIds(attrs(player)).map((id) => tables.Cfg_RoleGodSkill[id]?.AttrId),
  answers: {
    C2SActiveGodSkill: (player, { Id }, respond) => respond({ Tag: activate(player, Id) }),
  },
});
