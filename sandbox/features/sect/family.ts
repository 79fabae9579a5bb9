/** Families: founding, joining, posts, donations and what their levels give. */

import { DAY } from '#m/uts/timeUnits';
import { CCType } from '#s/m/newCht/kinds';
import { DEPUTIES, PERCENT_PER_ONLINE } from '#s/m/sect/fam/ids';
import { ApplyAnswer, FamilyPos, SectFn } from '#s/m/sect/ids';
import { say } from '#sandbox/features/chat/talk';
import {
  appoint,
  attrs,
  daily,
  feature,
  grant,
  isInGame,
  type Player,
  pay,
  person,
  postMail,
  prizes,
  rowsOf,
  secondsOf,
  setAttrs,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { ownId, whoIs } from '#sandbox/services/people';
import { FAMILY_ITEM, FAMILY_TAG, HALOS } from '#table/family';
import { SECT_TAG } from '#table/sect';
import { ProtoId } from '#types/proto';
import { cardOf, gradeAt, offeredHalo, postOf, tellFamily, worn } from './kin';
import {
  type Family,
  families,
  familyOf,
  moveToFamily,
  NEGLECTED_FAMILY,
  offlineTimeOf,
  ownSect,
  refusalOf,
  VETERAN_FAMILY,
} from './roster';

/**
 * Handles a player's family requests and sends back a tag that is zero on success. A request that
 * needs membership passes through asMember, which looks up the family and checks the post before
 * the deed runs; founding and joining pass through outsiderOnly instead. The player's own joining,
 * founding, leaving and dissolving end in enter, which drops pending applications and the worn
 * halo before the move. Delayed work, such as an application's answer or the end of an
 * impeachment, is appointed and checks the state again when it falls due. Checks come before
 * payment, and payment before the change.
 */
const ANSWER_SECONDS = 3;
const ABSENCE = 3 * DAY;
const IMPEACHMENT = DAY;
const RENAME_WAIT = DAY;
/** Strangers, who have no family in the roster. */
const APPLICANTS = [316_001, 316_002, 316_003, 316_004];

/**
 * The ids of families applied to, the applicants already dealt with, and a counter for the ids of
 * founded families. The counter only rises, so a dissolved family's id is not handed out again.
 */
const state = slice(() => ({
  applied: new Set<string>(),
  answered: new Set<number>(),
  founded: 0,
}));
/**
 * Donations made today, counted by item id.
 */
const donated = daily((): Record<number, number> => ({}));

const settings = () => tables.Cfg_Config_Family_Data;
/**
 * A level without a row in the table has room for nobody, so such a family counts as full.
 */
const isFull = ({ members, Level }: Family) => members.length >= (tables.Cfg_Family_Level_Data[Level]?.MaxNum ?? 0);
const headOf = ({ members }: Family) => members.find(({ Pos }) => Pos === FamilyPos.head);
/**
 * Below deputy the list is empty, which also makes answer refuse. The answered ids belong to the
 * player and not to a family, so an applicant once dealt with does not return after a change of
 * family.
 */
const applicants = (player: Player) =>
  postOf(player) >= FamilyPos.deputy ? APPLICANTS.filter((id) => !state(player).answered.has(id)) : [];

/**
 * Gives 0 or less when the limit row is missing, so callers must first check that LimitTimesId is
 * set. With MaxTimes 5 and 2 given today, 3 are left.
 */
function donationsLeft(player: Player, { ItemId, LimitTimesId }: { ItemId: number; LimitTimesId: number }): number {
  return (tables.Cfg_LimitTimes_Data[LimitTimesId]?.MaxTimes ?? 0) - (donated(player)[ItemId] ?? 0);
}

function tellDonations(player: Player): void {
  const limited = rowsOf(tables.Cfg_Family_Donate_Data).filter(({ LimitTimesId }) => LimitTimesId);
  player.send(ProtoId.S2CFamilyDonateTimes_ID, {
    Times: limited.map((row) => ({ ItemId: row.ItemId, RemainTimes: donationsLeft(player, row) })),
  });
}

const tellApplicants = (player: Player) =>
  player.send(ProtoId.S2CFamilyApplyList_ID, { List: applicants(player).map((id) => cardOf(player, id)) });

/** Each is had once, from whatever family. Who leaves his family gets by mail what it has reached. */
const levelPrizes = prizes({
  name: '家族等级',
  // A constant period never rolls over, so what has been claimed stays claimed.
  period: () => 0,
  isOpen: (player) => familyOf(player) !== undefined,
  reached: (player) =>
    rowsOf(tables.Cfg_Family_Level_Data)
      .filter(({ Level }) => Level <= (familyOf(player)?.Level ?? 0))
      .map(({ Level, Prize }) => ({ Id: Level, Prize })),
  goods: (_, { Prize }) => Prize,
});

const tellClaimed = (player: Player) =>
  player.send(ProtoId.S2CFamilyLevelPrizeInfo_ID, { Levels: [...levelPrizes.taken(player)] });

/**
 * Does nothing for a player without a family, so enter may call it after a departure too.
 */
function tellAll(player: Player): void {
  if (!familyOf(player) || !isInGame(player)) return;
  for (const tell of [tellClaimed, tellFamily, tellDonations, tellApplicants]) tell(player);
}

/**
 * Clearing the applications makes those still waiting for their answer lapse. The halo goes
 * because it was offered by the family being left. The return value is always success, so callers
 * can return it as their own.
 */
function enter(player: Player, family: Family | null, post?: FamilyPos): number {
  state(player).applied.clear();
  worn(player).halo = 0;
  moveToFamily(player, ownId(player), family, post);
  tellAll(player);
  return TAG.done;
}

/** Does the deed for a member of at least that post. */
function asMember(player: Player, post: FamilyPos, deed: (family: Family) => number): { Tag: number } {
  const family = familyOf(player);
  if (!family) return { Tag: FAMILY_TAG.noFamily };
  return { Tag: postOf(player) < post ? FAMILY_TAG.noRight : deed(family) };
}

/**
 * A zero tag is falsy, so refusals chain with || and the first one that applies is the answer.
 */
const outsiderOnly = (player: Player) =>
  refusalOf(player, SectFn.family) || (familyOf(player) ? FAMILY_TAG.inFamily : TAG.done);
const badSymbol = (id: number) => (tables.Cfg_Family_Symbol_Data[id] ? TAG.done : TAG.failed);

/**
 * Names must be unique among the families of every sect, not just the player's own. Renaming a
 * family to its present name is refused too, as the family itself is in the list.
 */
function badName(player: Player, name: string): number {
  if (!name || name.length > Number(settings().FamilyCreateNameL)) return FAMILY_TAG.badName;
  return families(player).some(({ Name }) => Name === name) ? SECT_TAG.nameTaken : TAG.done;
}

function found(player: Player, Name: string, SymbolId: number): number {
  if (attrs(player).VipLevel < Number(settings().FamilyCreateVIP)) return FAMILY_TAG.lowVip;
  // Payment stands last in the chain, so nothing is taken for a bad name or an unknown symbol.
  const refusal = badName(player, Name) || badSymbol(SymbolId) || pay(player, settings().FamilyCreateCoin);
  if (refusal) return refusal;
  // The family starts without members; enter adds the founder as its head.
  const family = {
    Id: `own${++state(player).founded}`,
    Name,
    SymbolId,
    World: attrs(player).WorldName,
    SectId: ownSect(player).Id,
    Level: 1,
    Exp: 0,
    CreatedTime: secondsOf(player),
    NextChangeNameTime: 0,
    AccuseEndTime: 0,
    members: [],
  };
  families(player).push(family);
  return enter(player, family, FamilyPos.head);
}

function apply(player: Player, familyId: string): number {
  // A family of another sect is treated as if it did not exist.
  const family = families(player).find(({ Id, SectId }) => Id === familyId && SectId === ownSect(player).Id);
  if (!family) return TAG.failed;
  if (isFull(family)) return FAMILY_TAG.full;
  state(player).applied.add(familyId);
  // Several applications may wait at once, and the first to fall due wins. Applying to A at second
  // 0 and to B at second 1 means joining A at second 3; enter clears the set, so B's turn at
  // second 4 finds nothing and stops.
  appoint(player, ANSWER_SECONDS, () => {
    if (!state(player).applied.has(familyId)) return;
    enter(player, family);
    // This runs from a timer and not while a request is answered, so the hooks are run here. The
    // arena's, for one, resends a team whose line-up has changed.
    player.runHooks('afterChange');
    // Whoever has gone elsewhere learns of it by the greeting.
    const host = headOf(family);
    if (host) say(player, person(host.Id), CCType.CCT_Fam, '欢迎新道友加入家族！', ownId(player));
  });
  return TAG.done;
}

function rename(player: Player, family: Family, name: string): number {
  // A new family has 0 here, so its first rename need not wait.
  if (family.NextChangeNameTime > secondsOf(player)) return FAMILY_TAG.renameWait;
  const refusal = badName(player, name) || pay(player, settings().FamilyNameCost);
  if (refusal) return refusal;
  family.Name = name;
  family.NextChangeNameTime = secondsOf(player) + RENAME_WAIT;
  // The player's attributes hold their own copy of the name, which has to follow.
  setAttrs(player, { FamilyName: name });
  return TAG.done;
}

/**
 * The unchanged symbol is refused first, so that nobody pays for nothing.
 */
function changeSymbol(player: Player, family: Family, symbolId: number): number {
  if (symbolId === family.SymbolId) return SECT_TAG.sameSymbol;
  const refusal = badSymbol(symbolId) || pay(player, settings().FamilySymbolCost);
  if (!refusal) family.SymbolId = symbolId;
  return refusal;
}

/**
 * The id must belong to a member, or the family ends up without a head. The old head becomes a
 * plain member, not a deputy. Wiping the votes and the end time also closes a running impeachment,
 * whoever the new head is.
 */
function makeHead(family: Family, userId: number): void {
  for (const member of family.members) {
    member.Accuse = 0;
    if (member.Id === userId) member.Pos = FamilyPos.head;
    else if (member.Pos === FamilyPos.head) member.Pos = FamilyPos.member;
  }
  family.AccuseEndTime = 0;
}

function changePost(player: Player, family: Family, userId: number, post: number): number {
  const member = family.members.find(({ Id }) => Id === userId);
  if (!member || !(post in FamilyPos)) return FAMILY_TAG.gone;
  // The target must rank below the player, so equals cannot touch each other and the head cannot
  // change his own post. A deputy may set only the post whose value is 0; the others take a head.
  if (member.Pos >= postOf(player) || (post && postOf(player) < FamilyPos.head)) return FAMILY_TAG.noRight;
  if (post === FamilyPos.deputy && family.members.filter(({ Pos }) => Pos === post).length >= DEPUTIES)
    return FAMILY_TAG.deputies;
  if (post === FamilyPos.expelled) moveToFamily(player, userId, null);
  else if (post === FamilyPos.head) makeHead(family, userId);
  else member.Pos = post;
  // Handing over the headship can cost the player the right to see applicants, so the list is sent
  // anew.
  tellApplicants(player);
  return TAG.done;
}

/**
 * The head must have been away for at least three days. Without a head, the player's own offline
 * time is judged instead. Only one impeachment runs at a time, and the player's is the only vote
 * set. The duration is a parameter so that a visit can shorten it.
 */
function impeach(player: Player, family: Family, lasts = IMPEACHMENT): number {
  const since = offlineTimeOf(player, headOf(family)?.Id ?? ownId(player));
  if (!since || secondsOf(player) - since < ABSENCE) return FAMILY_TAG.headPresent;
  if (family.AccuseEndTime) return TAG.failed;
  family.AccuseEndTime = secondsOf(player) + lasts;
  appoint(player, lasts, () => followImpeachment(player));
  for (const member of family.members) member.Accuse = Number(member.Id === ownId(player));
  return TAG.done;
}

/**
 * Called both by the timer and before requests. Whichever comes first after the end makes the
 * player head, and makeHead resets the end time to 0, so the other call does nothing.
 */
function followImpeachment(player: Player): void {
  const family = familyOf(player);
  if (!family?.AccuseEndTime || family.AccuseEndTime > secondsOf(player)) return;
  makeHead(family, ownId(player));
  postMail(player, { title: '弹劾成功', text: '族长久未归来，你已继任族长。', goods: '' });
  tellAll(player);
}

function answer(player: Player, family: Family, userId: number, accepts: boolean): number {
  if (!applicants(player).includes(userId)) return FAMILY_TAG.gone;
  // Checked before the applicant is marked as answered, so he stays on the list until there is
  // room. Declining works in a full family as well.
  if (accepts && isFull(family)) return FAMILY_TAG.full;
  state(player).answered.add(userId);
  if (accepts) moveToFamily(player, userId, family);
  tellApplicants(player);
  return TAG.done;
}

function donate(player: Player, family: Family, itemId: number): number {
  const row = rowsOf(tables.Cfg_Family_Donate_Data).find(({ ItemId }) => ItemId === itemId);
  if (!row) return TAG.failed;
  // A row without LimitTimesId may be donated without limit. For the others the count is checked
  // before the item is taken.
  const refusal =
    row.LimitTimesId && donationsLeft(player, row) <= 0 ? TAG.noTimes : pay(player, { IId: itemId, N: row.ItemNum });
  if (refusal) return refusal;
  donated(player)[itemId] = (donated(player)[itemId] ?? 0) + 1;
  const online = family.members.filter(({ Id }) => !offlineTimeOf(player, Id)).length;
  // The family's gain grows with the members online, while the donor's own Exp below rises by the
  // plain amount. If the row gave 50 and each of three members online added 2 percent, the family
  // would get 50 * 106 / 100 = 53.
  family.Exp += Math.round((row.Exp * (100 + online * PERCENT_PER_ONLINE)) / 100);
  for (const member of family.members) if (member.Id === ownId(player)) member.Exp += row.Exp;
  // A function, because the next level changes within the loop. If level 2 took 100 and level 3
  // took 150, a level 1 family with 270 would pay 100, then 150, and stand at level 3 with 20
  // over. Past the last row the need is Infinity, which ends the loop and lets Exp pile up.
  const needed = () => tables.Cfg_Family_Level_Data[family.Level + 1]?.Exp ?? Infinity;
  for (; family.Exp >= needed(); family.Level++) family.Exp -= needed();
  grant(player, row.Prize);
  tellDonations(player);
  return TAG.done;
}

/**
 * A level above the family's gets its own tag; other refusals come from the prizes.
 */
const claim = (player: Player, family: Family, level: number) =>
  level > family.Level ? FAMILY_TAG.lowFamily : levelPrizes.claim(player, level);

function leave(player: Player, family: Family): number {
  if (postOf(player) === FamilyPos.head) return FAMILY_TAG.headStays;
  // An end time left standing would make the player head if he came back after it had passed, and
  // would block a new impeachment.
  family.AccuseEndTime = 0;
  return enter(player, null);
}

/**
 * Goes straight to enter, since leave refuses a head.
 */
function dissolve(player: Player, family: Family): number {
  families(player).splice(families(player).indexOf(family), 1);
  return enter(player, null);
}

/**
 * When no halo is offered, the one already worn stays.
 */
function confirmHalo(player: Player, family: Family): number {
  const halo = offeredHalo(player, family);
  if (halo) worn(player).halo = halo;
  return halo ? TAG.done : FAMILY_TAG.lowFamily;
}

function tellList(player: Player, Page: number, NumPerPage: number): void {
  // filter makes a new array, so sorting leaves the roster's order alone. Higher level comes
  // first, then more members, then the older family.
  const all = families(player)
    .filter(({ SectId }) => SectId === ownSect(player).Id)
    .sort((a, b) => b.Level - a.Level || b.members.length - a.members.length || a.CreatedTime - b.CreatedTime);
  // Pages count from 1: page 2 with 10 per page takes entries 10 to 19. The request handler raises
  // lower page numbers to 1.
  const FamilyListInfo = all.slice((Page - 1) * NumPerPage, Page * NumPerPage).map((family) => ({
    ...family,
    MemberCount: family.members.length,
    IsApply: Number(state(player).applied.has(family.Id)),
    LeaderNick: whoIs(player, headOf(family)?.Id ?? 0).Nick,
  }));
  player.send(ProtoId.S2CFamilyList_ID, { FamilyListInfo, Total: all.length, NumPerPage, Page });
}

const byId = (player: Player, id: string) => families(player).find(({ Id }) => Id === id) ?? null;
const visit = (title: string, family: string) => ({ title: `Family: ${title}`, query: { veteran: 1, family } });
const { member: MEMBER, deputy: DEPUTY, head: HEAD } = FamilyPos;

export default feature({
  client: 's/m/sect/fam',
  claims: [levelPrizes],
  strength(player) {
    const family = familyOf(player);
    if (!family) return undefined;
    const halo = HALOS.find(({ SkillId }) => SkillId === worn(player).halo);
    // The family's grade in a buff picks the attributes from its increase table. A missing table
    // or grade leaves undefined in the list.
    const bonuses = rowsOf(tables.Cfg_Family_Buff_Data).map(
      ({ IncreaseId, UnlockLevel }) => tables.Cfg_Increase_Data[IncreaseId]?.[gradeAt(UnlockLevel, family)]?.AttrId,
    );
    return [
      tables.Cfg_Family_Level_Data[family.Level]?.AttrId,
      ...bonuses,
      halo && { [halo.attr]: halo.step * gradeAt(halo.UnlockLevel, family) },
    ];
  },
  visits: [
    visit('none yet', 'none'),
    visit('its head, with applicants', 'head'),
    visit('its head has been away for four days', 'neglected'),
    visit('an impeachment ends in half a minute', 'impeaching'),
  ],
  onVeteran(player) {
    enter(player, byId(player, VETERAN_FAMILY));
    grant(player, `${FAMILY_ITEM.timber}:50`);
  },
  onVisit(player, { family: wanted }) {
    if (!wanted) return;
    // Both "neglected" and "impeaching" lead to the neglected family, as its head has been away
    // long enough.
    const family = wanted === 'none' ? null : byId(player, wanted === 'head' ? VETERAN_FAMILY : NEGLECTED_FAMILY);
    // Enters only on a real change, since enter would drop applications and the halo. byId gives
    // null and familyOf undefined for no family, hence the conversion.
    if (familyOf(player) !== (family ?? undefined)) enter(player, family);
    if (family && wanted === 'head') makeHead(family, ownId(player));
    if (family && wanted === 'impeaching') impeach(player, family, 30);
  },
  beforeRequest: followImpeachment,
  onLogin: tellAll,
  onNewDay: tellAll,
  answers: {
    C2SFamilyInfo: tellFamily,
    C2SFamilyApplyList: tellApplicants,
    C2SFamilyDonateTimes: tellDonations,
    C2SFamilyLevelPrizeInfo: tellClaimed,
    C2SFamilyList: (player, { Page, NumPerPage }) => tellList(player, Math.max(1, Page), NumPerPage),
    C2SFamilyCreate: (player, { Name, SymbolId }, respond) =>
      respond({ Tag: outsiderOnly(player) || found(player, Name.trim(), SymbolId) }),
    C2SFamilyApplyJoin: (player, { FamilyId }, respond) =>
      respond({ Tag: outsiderOnly(player) || apply(player, FamilyId), FamilyId }),
    C2SFamilyChangeName: (player, { Name }, respond) =>
      respond(asMember(player, HEAD, (own) => rename(player, own, Name.trim()))),
    C2SFamilyChangeSymbol: (player, { SymbolId }, respond) =>
      respond(asMember(player, HEAD, (own) => changeSymbol(player, own, SymbolId))),
    C2SFamilyDel: (player, _, respond) => respond(asMember(player, HEAD, (own) => dissolve(player, own))),
    C2SFamilyLeave: (player, _, respond) => respond(asMember(player, MEMBER, (own) => leave(player, own))),
    C2SFamilyChangePos: (player, { UserId, Pos }, respond) =>
      respond(asMember(player, DEPUTY, (own) => changePost(player, own, UserId, Pos))),
    C2SFamilyAccuse: (player, _, respond) => respond(asMember(player, MEMBER, (own) => impeach(player, own))),
    C2SFamilyAgreeJoin: (player, { UserId, Answer }, respond) =>
      respond(asMember(player, DEPUTY, (own) => answer(player, own, UserId, Answer === ApplyAnswer.accept))),
    C2SFamilyDonate: (player, { ItemId }, respond) =>
      respond(asMember(player, MEMBER, (own) => donate(player, own, ItemId))),
    C2SFamilyConfirmHalo: (player, _, respond) => respond(asMember(player, MEMBER, (own) => confirmHalo(player, own))),
    C2SFamilyGetLevelPrize: (player, { Level }, respond) =>
      respond({
        ...asMember(player, MEMBER, (own) => claim(player, own, Level)),
        Level,
      }),
  },
});
