import { DAY } from '#m/uts/timeUnits';
import { SkillCounter, SkillFn } from '#s/m/skill/ids';
import { damageWorth } from '#s/m/skill/rules';
import { skillsAt } from '#sandbox/fight/roleSkills';
import {
  type Amount,
  amountsOf,
  attrs,
  feature,
  isOpen,
  lackOf,
  levelOf,
  type Player,
  pay,
  secondsOf,
  slice,
  TAG,
  tables,
  userData,
} from '#sandbox/services';
import { BUFF } from '#table/skill';
import { type IntAttr, ProtoId, type RoleBuff } from '#types/proto';

/** `told` is the list as the client has it. */
const buffs = slice(() => ({ given: [] as RoleBuff[], told: '[]' }));

/** Without `seconds` it lasts. It takes the place of the same buff. */
export function giveBuff(player: Player, Id: number, Level: number, seconds = 0): void {
  const others = buffs(player).given.filter((buff) => buff.Id !== Id);
  buffs(player).given = [...others, { Id, Level, Time: seconds && secondsOf(player) + seconds }];
}

export function dropBuff(player: Player, id: number): void {
  buffs(player).given = buffs(player).given.filter(({ Id }) => Id !== id);
}

/** The factor on the daily jade of a privilege card. */
export function cardBonus(player: Player, card: number): number {
  const rows = running(player).map(({ Id, Level }) => tables.Cfg_Increase_Data[Id]?.[Level]);
  return 1 + rows.reduce((percent, row) => percent + (row?.Card === card ? row.Value : 0), 0) / 100;
}

function running(player: Player): RoleBuff[] {
  const { VipLevel } = attrs(player);
  const given = buffs(player).given.filter(({ Time }) => !Time || Time > secondsOf(player));
  return VipLevel ? [{ Id: BUFF.vip, Level: VipLevel, Time: 0 }, ...given] : given;
}

function tellBuffs(player: Player, always = false): void {
  const Buffs = running(player);
  const told = JSON.stringify(Buffs);
  if (always || told !== buffs(player).told) player.send(ProtoId.S2CRoleBuffs_ID, { Buffs });
  buffs(player).told = told;
}

const skillsOf = (player: Player) => (userData(player).ActiveSkills ?? []) as IntAttr[];

/** A skill is learnt by reaching its level. */
function learn(player: Player): void {
  const fresh = skillsAt(levelOf(player)).filter((id) => !skillsOf(player).some(({ k }) => k === id));
  if (fresh.length === 0) return;
  userData(player).ActiveSkills = [...skillsOf(player), ...fresh.map((k) => ({ k, v: 1 }))];
  player.send(ProtoId.S2CRoleSkills_ID, { Skills: skillsOf(player) });
}

/** One skill by a level; for id 0 the lowest again and again, until it cannot rise. All is paid at once. */
function raiseSkills(player: Player, skillId: number) {
  if (!isOpen(player, SkillFn.skills)) return { Tag: TAG.closed, SkillIds: [] };
  const candidates = skillsOf(player).filter(({ k }) => !skillId || k === skillId);
  const risen = new Set<number>();
  let cost: Amount[] = [];
  let tag: number = candidates.length ? TAG.done : TAG.failed;
  while (!tag && !(skillId && risen.size)) {
    const skill = candidates.reduce((lowest, each) => (each.v < lowest.v ? each : lowest));
    const row = tables.Cfg_RoleSkillLevel[skill.v];
    const total = amountsOf([cost, row?.Cost]);
    if (!row) tag = TAG.atTop;
    else tag = row.Level < levelOf(player) ? lackOf(player, total) : TAG.lowLevel;
    if (tag) break;
    cost = total;
    skill.v++;
    risen.add(skill.k);
  }
  if (risen.size) {
    pay(player, cost);
    player.send(ProtoId.S2CRoleSkills_ID, { Skills: skillsOf(player) });
  }
  return { Tag: risen.size ? TAG.done : tag, SkillIds: [...risen] };
}

/** The role's skills and buffs. */
export default feature({
  client: 's/m/skill',
  strength: (player) => [
    running(player).map(({ Id, Level }) => tables.Cfg_Increase_Data[Id]?.[Level]?.AttrId),
    // What a skill gives at its first level is part of the role's bare figures.
    skillsOf(player).map(({ k, v }) => {
      const row = tables.Cfg_RoleSkillAttr[k];
      const damage = damageWorth(tables, k, v) - damageWorth(tables, k, 1);
      return row && [{ [`Attr_${row.AttrType}`]: row.AttrPerLevel * (v - 1) }, { FightValue: damage }];
    }),
  ],
  skills: (player) => skillsOf(player).map(({ k, v }) => ({ id: k, level: v })),
  onVeteran: (player) => giveBuff(player, BUFF.nectar, 1, DAY),
  onLogin(player) {
    learn(player);
    tellBuffs(player, true);
  },
  afterChange(player) {
    learn(player);
    tellBuffs(player);
  },
  gauges: { [SkillCounter.levels]: (player) => skillsOf(player).reduce((sum, { v }) => sum + v, 0) },
  answers: {
    C2SRoleSkillUp: (player, { SkillId }, respond) => respond(raiseSkills(player, SkillId)),
  },
});
