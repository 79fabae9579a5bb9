import { InviteKind, TEAM_SIZE } from '#s/m/com/createTeam/ids';
import { ties } from '#sandbox/features/chat/friends';
import { WAITS_SECONDS } from '#sandbox/features/scenes';
import { offlineTimeOf } from '#sandbox/features/sect/roster';
import {
  appoint,
  attrs,
  feature,
  NEIGHBOURS,
  type Person,
  type Player,
  person,
  secondsOf,
  TAG,
} from '#sandbox/services';
import { TEAM_TAG } from '#table/team';
import { ProtoId } from '#types/proto';
import { ownClan } from './clans';
import {
  attract,
  awaitLead,
  formOthers,
  formTeam,
  freePeople,
  isLeader,
  isMember,
  type Keys,
  memberRecord,
  quit,
  seat,
  type Team,
  teamIn,
  teamRecord,
  teamRules,
  teams,
  tellTeam,
} from './teams';

/** The teams that a list offers: their members, and their limit as a multiple of the player's fight value. */
const OFFERED = [
  [2, 0],
  [1, 0.5],
  [2, 3],
  [3, 0],
];
const KEYS = ['Key1', 'Key2', 'Key3', 'Key4'] as const;
const ANSWER_SECONDS = 2;
/** One in so many turns an invitation down. */
const REFUSING = 3;

const byId = (player: Player, id: number) => teams(player).all.find(({ TeamId }) => TeamId === id);

function ownById(player: Player, id: number): Team | undefined {
  const team = byId(player, id);
  return team && isMember(player, team) ? team : undefined;
}

export function listed(player: Player, functionId: number, keys: Keys): Team[] {
  const there = () =>
    teams(player).all.filter((team) => team.FuncId === functionId && KEYS.every((key) => team[key] === keys[key]));
  if (there().filter((team) => !isMember(player, team)).length < 2) {
    // People leave the teams of other targets, or there would soon be nobody left.
    teams(player).all = teams(player).all.filter(
      (team) => team.FuncId !== functionId || isMember(player, team) || there().includes(team),
    );
    for (const [size, share] of OFFERED)
      formOthers(player, functionId, keys, size, Math.round(attrs(player).FightValue * share));
  }
  return there();
}

export function entryRefusal(player: Player, functionId: number, keys: Keys): number {
  return teamIn(player, functionId)
    ? TEAM_TAG.inTeam
    : (teamRules(player, functionId)?.refusal?.(player, keys) ?? TAG.done);
}

export function joinRefusal(player: Player, team: Team | undefined): number {
  if (!team) return TEAM_TAG.gone;
  if (team.members.length >= TEAM_SIZE) return TEAM_TAG.full;
  return attrs(player).FightValue < team.FightLimit ? TEAM_TAG.weak : entryRefusal(player, team.FuncId, team);
}

/** Does what only the leader may, and answers the tag. */
function asLeader(player: Player, teamId: number, change: (team: Team) => void): number {
  const team = ownById(player, teamId);
  if (!team || !isLeader(player, team)) return TEAM_TAG.notLeader;
  change(team);
  tellTeam(player, team);
  return TAG.done;
}

function circleOf(player: Player, kind: InviteKind): readonly Person[] {
  const { SectId, FamilyId } = attrs(player);
  if (kind === InviteKind.friends) return [...ties(player).follows].map((id) => person(id));
  if (kind === InviteKind.sect) return NEIGHBOURS.filter((who) => who.SectId === SectId);
  if (kind === InviteKind.family) return NEIGHBOURS.filter((who) => who.FamilyId === FamilyId);
  if (kind === InviteKind.clan) return (ownClan(player)?.members ?? []).map((id) => person(id));
  return NEIGHBOURS;
}

const ownTeams = (player: Player) => teams(player).all.filter((team) => isMember(player, team));

/** Its timers have ended with the connection. */
function comeBack(player: Player, team: Team): void {
  const isLate = secondsOf(player) - teams(player).leftAt > WAITS_SECONDS;
  if (isLate || teamRules(player, team.FuncId)?.refusal?.(player, team)) quit(player, team);
  else {
    tellTeam(player, team);
    attract(player, team);
    awaitLead(player, team);
  }
}

/** Teams for any function id, with computer-played people who join, accept, refuse and lead. */
export default feature({
  client: 's/m/com/createTeam',
  onLeave(player) {
    teams(player).leftAt = secondsOf(player);
  },
  onEnter(player) {
    for (const team of ownTeams(player)) comeBack(player, team);
  },
  answers: {
    C2SGetTeams(player, { FuncId, Key1, Key2, Key3, Key4 }, respond) {
      const keys = { Key1, Key2, Key3, Key4 };
      const Teams = listed(player, FuncId, keys).map((team) => teamRecord(player, team));
      respond({ FuncId, Teams });
    },
    C2SCreateTeam(player, { FuncId, FightLimit, Key1, Key2, Key3, Key4 }, respond) {
      const keys = { Key1, Key2, Key3, Key4 };
      const Tag = entryRefusal(player, FuncId, keys);
      if (!Tag) {
        const team = formTeam(player, FuncId, keys, [attrs(player).UserId], FightLimit);
        tellTeam(player, team);
        attract(player, team);
      }
      respond({ Tag, FuncId });
    },
    C2SJoinTeam(player, { TeamId }, respond) {
      const team = byId(player, TeamId);
      const Tag = joinRefusal(player, team);
      if (team && !Tag) {
        seat(player, team, attrs(player).UserId);
        attract(player, team);
      }
      respond({ Tag, FuncId: team?.FuncId });
    },
    C2SLeaveTeam(player, { TeamId }, respond) {
      const team = ownById(player, TeamId);
      if (team && isLeader(player, team)) player.send(ProtoId.S2CDisbandTeam_ID, { FuncId: team.FuncId });
      if (team) quit(player, team);
      respond({ Tag: team ? TAG.done : TEAM_TAG.gone, FuncId: team?.FuncId });
    },
    C2SKickMember(player, { TeamId, UserId }, respond) {
      const Tag = asLeader(player, TeamId, (team) => {
        team.members = team.members.filter((id, seatIndex) => seatIndex === 0 || id !== UserId);
      });
      respond({ Tag });
    },
    C2SSetTeamFv(player, { TeamId, FightLimit }, respond) {
      const Tag = asLeader(player, TeamId, (team) => (team.FightLimit = Math.max(0, FightLimit)));
      respond({ Tag });
    },
    C2SGetTeamInviteList(player, { FuncId, Kind }, respond) {
      const Players = freePeople(player, FuncId, circleOf(player, Kind)).map((who) => ({
        ...memberRecord(who),
        LogoutTime: offlineTimeOf(player, who.UserId),
      }));
      respond({ Kind, Players });
    },
    C2SInviteTeam(player, { TeamId, UserId }, respond) {
      const team = ownById(player, TeamId);
      respond({ Tag: team ? TAG.done : TEAM_TAG.gone });
      appoint(player, ANSWER_SECONDS, () => {
        if (!team || !isMember(player, team)) return;
        if (UserId % REFUSING) seat(player, team, UserId);
      });
    },
    C2SRefuseTeam() {},
  },
});
