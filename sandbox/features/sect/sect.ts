/** Joining the sect, its hall, prestige and skills. The people are in `sect/roster.ts`. */

import { FUNCTION } from '#s/m/main/functionIds';
import { NAME_LENGTH, NOTICE_LENGTH, PRESTIGE_ITEM, SectFn } from '#s/m/sect/ids';
import {
  daily,
  dayOf,
  feature,
  grant,
  isInGame,
  isOpen,
  NEIGHBOURS,
  type Player,
  pay,
  person,
  prizes,
  raise,
  rowsOf,
  setAttrs,
  slice,
  sumOf,
  TAG,
  tables,
} from '#sandbox/services';
import { faceOf, ownId, type Who } from '#sandbox/services/people';
import { SECT_ITEM, SECT_TAG } from '#table/sect';
import { ProtoId } from '#types/proto';
import { isMember, masterOf, membersOf, offlineTimeOf, ownSect, postsFor, refusalOf, sects, tellSect } from './roster';

/**
 * Kept per player. An id missing from levels is a skill not yet learnt, and claimed holds the sect
 * levels whose reward was taken.
 */
const state = slice(() => ({
  /** All prestige that was ever earned. */
  total: 0,
  claimed: [] as number[],
  levels: {} as Record<number, number>,
  grade: 0,
}));
const today = daily(() => ({ earned: 0 }));
/**
 * A box can be claimed once the prestige earned today reaches its Need, so these boxes look at the
 * daily count and not at the total.
 */
const boxes = prizes({
  name: '仙宗声望',
  period: dayOf,
  reached: (player) => rowsOf(tables.Cfg_SectPrestige_Data).filter(({ Need }) => Need <= today(player).earned),
  goods: (_, { Prize }) => Prize,
});

const skillRows = () => rowsOf(tables.Cfg_SectSkill_Data);
/**
 * Gives a tag and not a boolean: TAG.done is falsy, so callers chain the real action behind it
 * with ||. With a vacant seat masterOf gives 0 and the player is refused.
 */
const masterOnly = (player: Player) => (masterOf(ownSect(player)) === ownId(player) ? TAG.done : SECT_TAG.notMaster);

/**
 * Lists every skill of the table, with level 0 for those not learnt, so the attribute has an entry
 * for each row.
 */
function tellSkills(player: Player): void {
  const { levels, grade } = state(player);
  const SectSkills = JSON.stringify(skillRows().map(({ Id }) => ({ I: Id, L: levels[Id] ?? 0 })));
  setAttrs(player, { SectSkills, SectSkillMaster: grade });
}

function tellPrestige(player: Player): void {
  if (!isMember(player) || !isInGame(player)) return;
  player.send(ProtoId.S2CSectPrestige_ID, {
    Total: state(player).total,
    Today: today(player).earned,
    Claimed: [...boxes.taken(player)],
  });
}

/**
 * The order matters: tellSect sets the SectJob attribute that isMember reads, and tellPrestige
 * sends nothing to somebody who is not yet a member.
 */
function join(player: Player): void {
  tellSect(player);
  tellSkills(player);
  tellPrestige(player);
}

/** Whatever feature granted it, new prestige counts for the day and for the sect. */
function countPrestige(player: Player, gained: number): void {
  const sect = ownSect(player);
  // onEarned passes 0 when the gains hold no prestige, so most grants of other goods end here.
  if (gained <= 0 || !isMember(player)) return;
  state(player).total += gained;
  today(player).earned += gained;
  sect.Exp += gained;
  // A function, because the price changes with each level gained. Past the last row it is
  // Infinity, which ends the loop.
  const needed = () => tables.Cfg_SectLevel_Data[sect.Level + 1]?.Exp ?? Infinity;
  while (sect.Exp >= needed()) {
    // Subtract before raising the level, since needed() reads it. If levels 4 and 5 cost 1000 and
    // 500, a level 3 sect with 1700 Exp drops to 700, then to 200 at level 5.
    sect.Exp = sect.Exp - needed();
    sect.Level = sect.Level + 1;
  }
  tellSect(player);
  tellPrestige(player);
}

/** The first change of each kind is free. */
function payForChange(player: Player, counter: 'ReName' | 'ReSymbolId', price: string): number {
  const sect = ownSect(player);
  // The counter is both the number of changes made and the test for the free one: at 0 nothing is
  // paid, from 1 on the configured price is.
  const refusal = sect[counter] ? pay(player, String(tables.Cfg_Config_Sect_Data[price])) : TAG.done;
  // Counted only after success, so a refused payment does not use up a change.
  if (!refusal) sect[counter]++;
  return refusal;
}

/**
 * All checks come before the payment, so a refused name costs nothing. The spread counts code
 * points, so a character outside the basic plane counts once. The sect's present name is in the
 * list too and is refused as taken.
 */
function rename(player: Player, name: string): number {
  if (!name || [...name].length > NAME_LENGTH) return SECT_TAG.badName;
  if (sects(player).some(({ Name }) => Name === name)) return SECT_TAG.nameTaken;
  const refusal = payForChange(player, 'ReName', 'SectReName');
  if (!refusal) ownSect(player).Name = name;
  return refusal;
}

function setSymbol(player: Player, symbol: number): number {
  if (!tables.Cfg_Sect_Symbol_Data[symbol]) return TAG.failed;
  if (symbol === ownSect(player).SymbolId) return SECT_TAG.sameSymbol;
  const refusal = payForChange(player, 'ReSymbolId', 'SectReSymbol');
  if (!refusal) ownSect(player).SymbolId = symbol;
  return refusal;
}

/**
 * Each level up to the sect's own can be claimed once, in any order: at level 3, rewards 1, 2 and
 * 3 are open and 4 gives lowSect.
 */
function claimLevel(player: Player, level: number): number {
  const row = tables.Cfg_SectLevel_Data[level];
  const { claimed } = state(player);
  if (!row || level > ownSect(player).Level) return SECT_TAG.lowSect;
  if (claimed.includes(level)) return TAG.taken;
  claimed.push(level);
  grant(player, row.Reward);
  setAttrs(player, { LevelReward: JSON.stringify(claimed) });
  return TAG.done;
}

function claimBox(player: Player, id: number): number {
  const tag = boxes.claim(player, id);
  if (!tag) tellPrestige(player);
  // The general failure becomes the sect's own message about too little prestige; other tags pass
  // through unchanged.
  return tag === TAG.failed ? SECT_TAG.fewPrestige : tag;
}

function raiseSkill(player: Player, id: number): number {
  const row = tables.Cfg_SectSkill_Data[id];
  const { levels } = state(player);
  if (!row) return TAG.failed;
  if (row.Sect_level > ownSect(player).Level) return SECT_TAG.lowSect;
  // The first level is free and skips the cost table; only later levels go through raise.
  if (!levels[id]) {
    levels[id] = 1;
    return TAG.done;
  }
  // The cost row is that of the level to be reached: with Max_Level 10, going from 9 to 10 reads
  // row 10, and at 10 there is no further step.
  const step = (level: number) => (level < row.Max_Level ? tables.Cfg_SectSkillCost_Data[level + 1] : undefined);
  return raise(player, levels, id, { step, cost: ({ Cost }) => Cost });
}

function raiseMaster(player: Player): number {
  const own = state(player);
  // The grade costs no goods but needs enough skill levels in sum: skills at 3 and 4 give 7, which
  // meets a Sect_Min_level of 7 but not of 8.
  const sum = Object.values(own.levels).reduce((all, level) => all + level, 0);
  return raise(player, own, 'grade', {
    step: (grade) => tables.Cfg_SectMasterLevel_Data[grade + 1],
    cost: () => [],
    refusal: ({ Sect_Min_level }) => (sum < Sect_Min_level ? SECT_TAG.fewSkills : TAG.done),
  });
}

const memberOf = (player: Player, who: Who) => ({
  ...faceOf(who),
  Id: who.UserId,
  Job: who.SectJob,
  VipLv: who.VipLevel,
  HideVIP: who.PingBi_SelfVipLevel,
  Fv: who.FightValue,
  FamilyName: who.FamilyName,
  OfflineTime: offlineTimeOf(player, who.UserId),
  SectExp: who.UserId === ownId(player) ? state(player).total : Math.round(900 * person(who.UserId).might ** 2),
});

export default feature({
  client: 's/m/sect',
  claims: [boxes],
  strength(player) {
    const { levels, grade } = state(player);
    // Skills not learnt add nothing, and the grade adds its own entry only if the table has a row
    // for it.
    const skills = skillRows().flatMap(({ Id, SkillBeginId }) => (levels[Id] ? sumOf(SkillBeginId, levels[Id]) : []));
    return [...skills, tables.Cfg_SectMasterLevel_Data[grade]?.Skill_Inc_Id];
  },
  onVeteran(player) {
    grant(player, `${SECT_ITEM.manual}:300`);
    join(player);
  },
  visits: [
    { title: 'Sect: before the gate', query: { veteran: 1, sect: 'none' } },
    { title: 'Sect: as its master', query: { veteran: 1, sect: 'master' } },
    { title: 'Sect: without a master', query: { veteran: 1, sect: 'vacant' } },
  ],
  onVisit(player, { sect }) {
    const others = NEIGHBOURS.map(({ UserId }) => UserId);
    if (sect === 'master') ownSect(player).posts = postsFor([ownId(player), ...others]);
    // The 0 takes the master's place in the order and postsAfter then drops it, so the seat stays
    // empty while the others keep their posts.
    if (sect === 'vacant') ownSect(player).posts = postsFor([0, ...others]);
    // Clearing SectJob is what makes isMember false; join is skipped here because tellSect would
    // set it again.
    if (sect === 'none') setAttrs(player, { SectId: 0, SectJob: 0, SectName: '', Gang: '', GangName: '' });
    else if (sect) join(player);
  },
  onEarned: (player, gains) => countPrestige(player, gains.find(({ IId }) => IId === PRESTIGE_ITEM)?.N ?? 0),
  onEnter: (player) => isMember(player) && join(player),
  onNewDay: tellPrestige,
  // The record carries the master's name.
  onAttrs(player, changes) {
    // masterOnly is falsy for the master, hence the negation. tellSect sets no Nick, so its own
    // changes do not lead back here.
    if ('Nick' in changes && isInGame(player) && isMember(player) && !masterOnly(player)) tellSect(player);
  },
  answers: {
    C2SSectJoin(player, _, respond) {
      const Tag = isOpen(player, FUNCTION.sect) ? TAG.done : TAG.closed;
      if (!Tag) join(player);
      respond({ Tag });
      // Other features hear of it only after a successful join, when the attributes are set and
      // the reply has been given.
      for (const { onSectJoined } of Tag ? [] : player.world.features) onSectJoined?.(player);
    },
    C2SSectInfo: (player, _, respond) => (isMember(player) ? tellSect(player) : respond({ Tag: SECT_TAG.noSect })),
    C2SSectMembers(player, _, respond) {
      const Tag = refusalOf(player);
      respond({
        Tag,
        Members: Tag ? [] : membersOf(player).map((who) => memberOf(player, who)),
      });
    },
    C2SSectReName(player, request, respond) {
      const Tag = masterOnly(player) || rename(player, request.Name.trim());
      // Read after the attempt, so the reply carries the new name on success and the unchanged one
      // on refusal.
      const { Name, ReName } = ownSect(player);
      if (!Tag) tellSect(player);
      respond({ Tag, Name, ReName });
    },
    C2SSectReNotice(player, { Notice }, respond) {
      const Tag = masterOnly(player) || ([...Notice].length > NOTICE_LENGTH ? SECT_TAG.badNotice : TAG.done);
      if (!Tag) ownSect(player).Notice = Notice;
      respond({ Tag, Notice });
    },
    C2SSectSetSymbol(player, { SymbolId }, respond) {
      const Tag = masterOnly(player) || setSymbol(player, SymbolId);
      respond({ Tag, SymbolId, ReSymbolId: ownSect(player).ReSymbolId });
    },
    C2SSectLevelReward: (player, { Level }, respond) =>
      respond({ Tag: refusalOf(player) || claimLevel(player, Level) }),
    C2SSectPrestigePrize: (player, { Id }, respond) =>
      respond({
        Tag: refusalOf(player, SectFn.reputation) || claimBox(player, Id),
      }),
    C2SLevelSectSkill(player, { Id }, respond) {
      const Tag = refusalOf(player, SectFn.skills) || raiseSkill(player, Id);
      if (!Tag) tellSkills(player);
      respond({ Tag });
    },
    C2SLevelSectSkillMaster(player, _, respond) {
      const Tag = refusalOf(player, SectFn.skills) || raiseMaster(player);
      if (!Tag) tellSkills(player);
      respond({ Tag });
    },
  },
});
