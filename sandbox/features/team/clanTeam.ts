/*
 * Keeps clans that the player can search, join, found, lead and leave. The shared state is the
 * list from `clans`, whose members and applicants are user ids, and the first member is the
 * leader. Requests pass the refusal checks, where a falsy tag means consent, and then change the
 * clan in place. Joining and the arrival of applicants happen some seconds later through
 * `appoint`, so those steps test the state again when they run. `tell` sends the outcome to the
 * client.
 */
import { DAY } from '#m/uts/timeUnits';
import { ClanFn, ClanState, hasForbiddenSign } from '#s/m/claWar/ids';
import { RId } from '#s/m/redDot/RId';
import { ApplyAnswer } from '#s/m/sect/ids';
import { setBadges } from '#sandbox/features/badges';
import { offlineTimeOf } from '#sandbox/features/sect/roster';
import { appoint, attrs, CAST, feature, isOpen, type Player, pay, secondsOf, setAttrs, TAG } from '#sandbox/services';
import { ownId, whoIs } from '#sandbox/services/people';
import { CLAN_HALOS, CLAN_SETTINGS, CLAN_TAG } from '#table/clanTeam';
import { TEAM_TAG } from '#table/team';
import { ProtoId } from '#types/proto';
import { type Clan, clans, isActive, ownClan } from './clans';

const ANSWER_SECONDS = 4;
const APPLICANTS = 5;

const isFull = ({ members }: Clan) => members.length >= CLAN_SETTINGS.MembersLimit;
/**
 * Inactive members are left out, so this can be lower than the number of members; without a clan
 * it is 0.
 */
const peopleNum = (player: Player) => ownClan(player)?.members.filter((id) => isActive(player, id)).length ?? 0;

/**
 * The order of `members` carries the leadership, so whatever reorders that list may change the
 * leader.
 */
function ledClan(player: Player): Clan | undefined {
  const clan = ownClan(player);
  return clan?.members[0] === ownId(player) ? clan : undefined;
}

function stateOf(player: Player, clan: Clan): ClanState {
  // Tested first, so a full clan shows as full even to its own members.
  if (isFull(clan)) return ClanState.full;
  if (ownClan(player)) return ClanState.none;
  return clan.applicants.includes(ownId(player)) ? ClanState.applied : ClanState.open;
}

function summaries(player: Player, word = '') {
  const summary = (clan: Clan) => {
    const people = clan.members.map((id) => whoIs(player, id));
    // Takes the leader from the front and would throw on a clan without members. `leave` removes a
    // clan as it empties, and `found` fills a new one at once.
    const [{ UserId, WorldName, Show_Head, Show_HeadFrame, VipLevel }] = people;
    return {
      ...clan,
      World: WorldName,
      MemberCount: people.length,
      State: stateOf(player, clan),
      LeaderUid: UserId,
      LeaderHeadImg: Show_Head,
      HeadFrame: Show_HeadFrame,
      LeaderVip: VipLevel,
      Fv: people.reduce((sum, { FightValue }) => sum + FightValue, 0),
    };
  };
  // The default empty word is part of any name, so the full list and the search share this path.
  const found = clans(player).filter(({ Name }) => Name.includes(word));
  return found.map(summary).sort((a, b) => b.Fv - a.Fv);
}

function tell(player: Player): void {
  const clan = ownClan(player);
  const record = (Id: number) => {
    const { Nick, WorldName, Show_Head, Show_HeadFrame, FightValue } = whoIs(player, Id);
    const look = { World: WorldName, Head: Show_Head, HeadFrame: Show_HeadFrame };
    return { Id, Nick, ...look, FV: FightValue, LogoutTime: offlineTimeOf(player, Id) };
  };
  // Applicants go to the leader alone. For anyone else the list is empty, which also puts out the
  // badge.
  const Applicants = ledClan(player)?.applicants.map(record) ?? [];
  setBadges(player, [[RId.FT_Tab_Red, Applicants.length > 0]]);
  const people = { Members: clan?.members.map(record), Applicants, PeopleNum: peopleNum(player) };
  player.send(ProtoId.S2CGetFTInfo_ID, { ...clan, ...people });
}

function enter(player: Player, clan: Clan): void {
  // Withdraws the player's applications everywhere. A delayed answer from another clan then finds
  // no application and does nothing, so he cannot end up in two clans.
  for (const other of clans(player)) other.applicants = other.applicants.filter((id) => id !== ownId(player));
  // Added at the end, so he becomes the leader only where the list was empty, as in `found`.
  clan.members.push(ownId(player));
  setAttrs(player, { FTId: clan.Id });
}

function found(player: Player, Name: string, Declaration: string): void {
  // One above the highest Id in use: 1, 2 and 8 give 9. The 0 makes the first clan number 1 when
  // there are none.
  const Id = Math.max(0, ...clans(player).map((clan) => clan.Id)) + 1;
  const clan = { Id, Name, Declaration, members: [], applicants: [], NextChangeNameTime: 0 };
  clans(player).push(clan);
  enter(player, clan);
}

/** People without a team ask to join the one that the player leads. */
function attractApplicants(player: Player): void {
  const clan = ledClan(player);
  if (!clan || isFull(clan)) return;
  const taken = clans(player).flatMap(({ members }) => members);
  // Leaves out the members of all clans, not just of this one, and those who are inactive.
  const free = CAST.map(({ UserId }) => UserId).filter((id) => !taken.includes(id) && isActive(player, id));
  // Replaces the list, so earlier applicants who were not answered may drop out.
  clan.applicants = free.slice(0, APPLICANTS);
  tell(player);
}

function nameRefusal(player: Player, name: string): number {
  // Spreading counts code points, so a character outside the basic plane counts as one, where
  // `length` would say two.
  if (!name || [...name].length > CLAN_SETTINGS.FTCreateNameL || hasForbiddenSign(name)) return CLAN_TAG.badName;
  // The clan's own name is among those compared, so renaming it to its present name is refused
  // too.
  return clans(player).some(({ Name }) => Name === name) ? CLAN_TAG.nameTaken : TAG.done;
}

function entryRefusal(player: Player): number {
  if (!isOpen(player, ClanFn.clan)) return TAG.closed;
  return ownClan(player) ? CLAN_TAG.inClan : TAG.done;
}

function creationRefusal(player: Player, name: string, declaration: string): number {
  if (attrs(player).VipLevel < CLAN_SETTINGS.FTCreateVIP) return TAG.closed;
  if (!declaration.trim() || [...declaration].length > CLAN_SETTINGS.FTDeclarationL) return CLAN_TAG.badName;
  // `||` passes on the first refusal and goes to the next check only after a falsy tag.
  return entryRefusal(player) || nameRefusal(player, name);
}

function apply(player: Player, clan: Clan | undefined): number {
  if (!clan) return TAG.failed;
  if (isFull(clan)) return CLAN_TAG.full;
  if (!clan.applicants.includes(ownId(player))) clan.applicants.push(ownId(player));
  // Joins after the delay if the application still stands. Applying twice starts two delays, but
  // the first to finish clears the application and the second does nothing.
  appoint(player, ANSWER_SECONDS, () => clan.applicants.includes(ownId(player)) && enter(player, clan));
  return TAG.done;
}

function rename(player: Player, Name: string): number {
  const clan = ledClan(player);
  if (!clan) return TEAM_TAG.notLeader;
  // A new clan starts with a time of 0, so its first change of name is not held up.
  const tag = secondsOf(player) < clan.NextChangeNameTime ? CLAN_TAG.nameLocked : nameRefusal(player, Name);
  if (!tag) {
    clan.Name = Name;
    clan.NextChangeNameTime = secondsOf(player) + DAY;
  }
  return tag;
}

/**
 * A refusal removes the applicant as well, and is possible in a full clan; only acceptance needs
 * room.
 */
function answerApplicant(player: Player, userId: number, agrees: boolean): number {
  const clan = ledClan(player);
  if (!clan) return TEAM_TAG.notLeader;
  if (!clan.applicants.includes(userId)) return TAG.failed;
  if (agrees && isFull(clan)) return CLAN_TAG.full;
  clan.applicants = clan.applicants.filter((id) => id !== userId);
  if (agrees) clan.members.push(userId);
  return TAG.done;
}

function leave(player: Player): number {
  const clan = ownClan(player);
  if (!clan) return TAG.failed;
  // When the leader goes, the next in the list moves to the front and leads.
  clan.members = clan.members.filter((id) => id !== ownId(player));
  if (!clan.members.length) clans(player).splice(clans(player).indexOf(clan), 1);
  setAttrs(player, { FTId: 0 });
  return TAG.done;
}

/** Clan teams: eight of the cast, whose leaders accept the player, and applicants for one that he leads. */
export default feature({
  client: 's/m/claWar',
  strength(player) {
    const people = attrs(player).FTId ? peopleNum(player) : 0;
    // The halos add up: with steps at 2 and 4 people, three people get the first and four get
    // both.
    return CLAN_HALOS.filter(({ PeopleNum }) => people >= PeopleNum).map(({ gain }) => gain);
  },
  onNewDay: attractApplicants,
  visits: [
    { title: 'Clan team: a member', query: { veteran: 1, clan: 'member' } },
    { title: 'Clan team: the leader, with applications', query: { veteran: 1, clan: 'leader' } },
  ],
  onVisit(player, { clan }) {
    if (!clan || ownClan(player)) return;
    enter(player, clans(player)[2]);
    if (clan !== 'leader') return;
    // The player has just been added last, so reversing puts him first and makes him the leader.
    // `attractApplicants` needs that, as it does nothing for others.
    ownClan(player)?.members.reverse();
    attractApplicants(player);
  },
  answers: {
    C2SGetAllFTList: (player, _, respond) => respond({ FTListInfo: summaries(player) }),
    C2SGetFTSearch: (player, { Name }, respond) => respond({ FTListInfo: summaries(player, Name) }),
    C2SGetFTHaloInfo: (player, _, respond) => respond({ PeopleNum: peopleNum(player) }),
    C2SGetFTInfo: tell,
    C2SGetFTApply(player, { Id }, respond) {
      const clan = clans(player).find((each) => each.Id === Id);
      respond({ Tag: entryRefusal(player) || apply(player, clan) });
    },
    C2SCreateFT(player, { Name, Declaration }, respond) {
      // Payment comes last in the chain, so a refused name or declaration costs nothing.
      const Tag = creationRefusal(player, Name, Declaration) || pay(player, CLAN_SETTINGS.FTCreateCoin);
      if (!Tag) {
        found(player, Name, Declaration);
        // The clan is looked up again after the delay, so nobody applies if he has left it by
        // then.
        appoint(player, ANSWER_SECONDS, () => attractApplicants(player));
      }
      respond({ Tag });
    },
    C2SFTChangeName(player, { Name }, respond) {
      respond({ Tag: rename(player, Name) });
      // Sent on a refusal too, which sets the client back to the name that holds.
      tell(player);
    },
    C2SAgreeJoinFT(player, { UserId, Answer }, respond) {
      respond({ Tag: answerApplicant(player, UserId, Answer === ApplyAnswer.accept) });
      tell(player);
    },
    C2SExitFT(player, _, respond) {
      respond({ Tag: leave(player) });
      tell(player);
    },
  },
});
