/** The teams of team scenes, for any function id. `features/team/team.ts` answers the player's requests about them. */

import { toAttrLists } from '#m/mgr/RoleMD';
import { TEAM_SIZE } from '#s/m/com/createTeam/ids';
import { afterResult } from '#sandbox/features/contests/shared';
import { seatable } from '#sandbox/fight/Bout';
import {
  attrs,
  CAST,
  type Combatant,
  drawApart,
  luck,
  matchesFor,
  ownTeam,
  type Person,
  type Player,
  person,
  setAttrs,
  slice,
  teamOf,
} from '#sandbox/services';
import { type Who, whoIs } from '#sandbox/services/people';
import { FAMILY_BONUS } from '#table/team';
import { ProtoId } from '#types/proto';
import { companionsInTeam, PLACES } from './companions';

export interface Keys {
  Key1: number;
  Key2: number;
  Key3: number;
  Key4: number;
}

export interface Team extends Keys {
  TeamId: number;
  FuncId: number;
  FightLimit: number;
  /** User ids, the leader first. */
  members: number[];
}

export interface TeamRules {
  /** A tag above 0 keeps the player from creating or joining. */
  refusal?(player: Player, keys: Keys): number;
  /** A computer-played leader starts the fight, a moment after the team is full. */
  lead?(player: Player, team: Team): void;
  /** Who forms teams; the whole cast when absent. */
  people?: readonly Person[];
  /** For teams that have messages of their own. */
  tell?(player: Player): void;
  /** More fields of a member's record. */
  details?(player: Player, userId: number): object;
  hidesAutoStart?: boolean;
  hidesFightButton?: boolean;
}

export const teamRules = (player: Player, functionId: number) => player.world.rules('teams')[functionId];

const JOIN_EVERY_MS = 10_000;
const LEAD_AFTER_MS = 5000;
const CANDIDATES = 16;

export const teams = slice(() => ({
  lastId: 0,
  all: [] as Team[],
  /** When the player was last here. */
  leftAt: 0,
}));

const peopleOf = (player: Player, functionId: number) => teamRules(player, functionId)?.people ?? CAST;

export const isMember = (player: Player, { members }: Team) => members.includes(attrs(player).UserId);
export const isLeader = (player: Player, { members }: Team) => members[0] === attrs(player).UserId;

/** The player's own team in that feature. */
export const teamIn = (player: Player, functionId: number) =>
  teams(player).all.find((team) => team.FuncId === functionId && isMember(player, team));

export function memberRecord(who: Who) {
  const { UserId, Nick, WorldName, FightValue, Show_Head, Show_HeadFrame, VipLevel, FamilyId } = who;
  const HideVIP = who.PingBi_SelfVipLevel;
  const look = { World: WorldName, ShowHead: Show_Head, ShowHeadFrame: Show_HeadFrame };
  return { UserId, Nick, FightValue, VipLevel, HideVIP, ...look, ...toAttrLists({ FamilyId }) };
}

export const teamRecord = (player: Player, team: Team) => ({
  ...team,
  Players: team.members.map((id) => ({
    ...memberRecord(whoIs(player, id)),
    ...teamRules(player, team.FuncId)?.details?.(player, id),
  })),
});

/** Those of about the player's strength who are in no team of the feature. */
export function freePeople(player: Player, functionId: number, among = peopleOf(player, functionId)): Person[] {
  const busy = teams(player).all.flatMap(({ FuncId, members }) => (FuncId === functionId ? members : []));
  const free = among.filter(({ UserId }) => !busy.includes(UserId));
  return matchesFor(attrs(player).FightValue, CANDIDATES, free);
}

export function formTeam(player: Player, FuncId: number, keys: Partial<Keys>, members: number[], FightLimit = 0): Team {
  const { Key1 = 0, Key2 = 0, Key3 = 0, Key4 = 0 } = keys;
  const team = { TeamId: ++teams(player).lastId, FuncId, Key1, Key2, Key3, Key4, FightLimit, members };
  teams(player).all.push(team);
  return team;
}

/** A team of computer-played people; none when too few are free. */
export function formOthers(player: Player, functionId: number, keys: Partial<Keys>, size: number, limit = 0) {
  const free = freePeople(player, functionId);
  if (free.length < size) return undefined;
  const members = drawApart(luck(player, 'teams'), free, size).map(({ UserId }) => UserId);
  return formTeam(player, functionId, keys, members, limit);
}

export function tellTeam(player: Player, team: Team): void {
  const rules = teamRules(player, team.FuncId);
  if (rules?.tell) {
    rules.tell(player);
    return;
  }
  const hidden = { HideAutoFgt: rules?.hidesAutoStart, HideFgtBtn: rules?.hidesFightButton };
  setAttrs(player, { InstanceTeamId: team.TeamId });
  player.send(ProtoId.S2CTeamInfo_ID, { FuncId: team.FuncId, Team: teamRecord(player, team), ...hidden });
}

const isOwn = (player: Player, team: Team) => teamIn(player, team.FuncId) === team;

/** A computer-played leader starts after a while, or when a fight that then keeps the player is over, and its result read. */
export function leadLater(player: Player, team: Team, ms: number): void {
  const isFollowed = () => isOwn(player, team) && !isLeader(player, team);
  player.after(ms, () =>
    afterResult(player, () => isFollowed() && teamRules(player, team.FuncId)?.lead?.(player, team)),
  );
}

/** He does a moment after the team is full. */
export function awaitLead(player: Player, team: Team): void {
  if (team.members.length >= TEAM_SIZE) leadLater(player, team, LEAD_AFTER_MS);
}

/** Seats somebody in a team that is, or thereby becomes, the player's. */
export function seat(player: Player, team: Team, userId: number): void {
  if (team.members.length >= TEAM_SIZE || team.members.includes(userId)) return;
  team.members.push(userId);
  tellTeam(player, team);
  awaitLead(player, team);
}

/** For as long as the team is the player's, people who are strong enough take its free seats one by one. */
export function attract(player: Player, team: Team): void {
  player.after(JOIN_EVERY_MS, () => {
    if (!isOwn(player, team)) return;
    const able = peopleOf(player, team.FuncId).filter(({ FightValue }) => FightValue >= team.FightLimit);
    const [next] = freePeople(player, team.FuncId, able);
    if (next) seat(player, team, next.UserId);
    attract(player, team);
  });
}

/** Takes the player out without telling the client. A team that he led ends. */
export function quit(player: Player, team: Team): void {
  const state = teams(player);
  if (isLeader(player, team)) state.all = state.all.filter((other) => other !== team);
  team.members = team.members.filter((id) => id !== attrs(player).UserId);
  setAttrs(player, { InstanceTeamId: state.all.find((other) => isMember(player, other))?.TeamId ?? 0 });
}

/** Ends the player's team of a feature, as when he leaves its scene. */
export function disband(player: Player, FuncId: number): void {
  const team = teamIn(player, FuncId);
  if (!team) return;
  quit(player, team);
  teams(player).all = teams(player).all.filter((other) => other !== team);
  player.send(ProtoId.S2CDisbandTeam_ID, { FuncId });
}

/** A computer-played leader invites the player. */
export function invitePlayer(player: Player, functionId: number, keys: Partial<Keys>): void {
  const team = formOthers(player, functionId, keys, TEAM_SIZE - 1);
  if (team) player.send(ProtoId.S2CInviteTeamInfo_ID, { ...team, Player: memberRecord(person(team.members[0])) });
}

/** The `allies` of a fight: the role, its partners, then its companions. The family bonus is in. */
export function alliesIn(player: Player, functionId: number): Combatant[] {
  const { UserId, FamilyId } = attrs(player);
  const others = (teamIn(player, functionId)?.members ?? []).filter((id) => id !== UserId).map(person);
  const kin = FamilyId ? 1 + others.filter((who) => who.FamilyId === FamilyId).length : 0;
  const percent = FAMILY_BONUS.findLast(({ members }) => kin >= members)?.percent ?? 0;
  const team = teamIn(player, functionId);
  const allies = sideBySide(player, others, !team || isLeader(player, team));
  return allies.map((ally) => ({ ...ally, atk: ally.atk * (1 + percent / 100) }));
}

/** The player and others, each with the partners that they bring. The captain has a place more for them. */
export function sideBySide(player: Player, others: readonly Person[], isCaptain = true): Combatant[] {
  const [role] = ownTeam(player);
  const teams = others.map(teamOf);
  return seatable([
    role,
    ...teams.map(([leader]) => leader),
    ...companionsInTeam(player, isCaptain),
    ...teams.flatMap((each) => each.slice(1, 1 + PLACES.member)),
  ]);
}
