/** The dream land's teams and their fights. They are kept with all other teams, but have messages of their own. */

import { TEAM_SIZE } from '#s/m/com/createTeam/ids';
import { CheckPointState, DREAM_TEAMS, InviteRange, LEADER, type Place, placeFields } from '#s/m/kuaFu/drmLnd/ids';
import { Outcome } from '#s/m/result/kinds';
import { monster } from '#sandbox/features/dungeon/shared';
import { reachDreamLand, tellGear } from '#sandbox/features/fairy/gear';
import { creditPrizes } from '#sandbox/features/prize';
import { familyOf, membersOf, offlineTimeOf } from '#sandbox/features/sect/roster';
import { ownClan } from '#sandbox/features/team/clans';
import {
  alliesIn,
  formOthers,
  type Keys,
  leadLater,
  quit,
  type Team,
  type TeamRules,
  teamIn,
  teams,
} from '#sandbox/features/team/teams';
import { amountsOf, attrs, isFighting, type Player, reportPrize, slice, startFight, TAG } from '#sandbox/services';
import { ownId, recordOf, whoIs } from '#sandbox/services/people';
import { DREAM_TAG, HELP_TIMES } from '#table/dreamLand';
import { FIGHT_VALUE_A_MIGHT, MONSTER_IDS } from '#table/monsters';
import { ProtoId } from '#types/proto';
import { type CheckPoint, checkPointAt, kindOf, progress, stateOf, stepOf, today } from './progress';

/** Its progress opens parts of the merged fairy's equipment. */
export const FAIRY_TYPE = 1;
const HELP_PRIZE = '3:5000';
const LEADER_RESTS_MS = 20_000;

/** The checkpoints that the player's team was the first to clear. */
export const firstClears = slice(() => new Map<CheckPoint, { members: number[]; at: number }>());

export const ownParty = (player: Player) => teamIn(player, DREAM_TEAMS);
export const placeOfTeam = ({ Key1, Key2, Key3 }: Keys): Place => [Key1, Key2, Key3];
export const keysOf = ([Key1, Key2, Key3]: Place): Keys => ({ Key1, Key2, Key3, Key4: 0 });

export function userRecord(player: Player, userId: number) {
  const who = whoIs(player, userId);
  const look = { World: who.WorldName, ShowHead: who.Show_Head, ShowHeadFrame: who.Show_HeadFrame };
  return { UserId: userId, Nick: who.Nick, Fv: who.FightValue, ...look };
}

export const memberRecords = (player: Player, members: number[]) =>
  members.map((UserId, seat) => ({ TeamRole: LEADER + Math.min(1, seat), UserId, User: userRecord(player, UserId) }));

export function tellParty(player: Player): void {
  const team = ownParty(player);
  if (!team) {
    player.send(ProtoId.S2CIllusionMyTeam_ID, {});
    return;
  }
  const Users = memberRecords(player, team.members).map((member) => ({
    ...member,
    User: { ...member.User, ...recordOf(whoIs(player, member.UserId)) },
  }));
  const Team = { TeamId: team.TeamId, MinFv: team.FightLimit, Users };
  player.send(ProtoId.S2CIllusionMyTeam_ID, { ...placeFields(placeOfTeam(team)), Team });
}

/** User ids, the player's among them. Only clan members can be invited while they are offline. */
export function circleOf(player: Player, range: InviteRange): number[] {
  const online = (ids: number[]) => ids.filter((id) => id && !offlineTimeOf(player, id));
  if (range === InviteRange.clan) return ownClan(player)?.members ?? [];
  if (range === InviteRange.partner) return online([attrs(player).MarryPartner]);
  if (range === InviteRange.family) return online(familyOf(player)?.members.map(({ Id }) => Id) ?? []);
  return attrs(player).SectId ? online(membersOf(player).map(({ UserId }) => UserId)) : [];
}

export const isBusy = (player: Player, userId: number) =>
  teams(player).all.some(({ FuncId, members }) => FuncId === DREAM_TEAMS && members.includes(userId));

export function invitePlayer(player: Player, place: Place): void {
  const team = formOthers(player, DREAM_TEAMS, keysOf(place), TEAM_SIZE - 1);
  if (!team) return;
  const { World, Nick } = userRecord(player, team.members[0]);
  const invitation = { ...placeFields(place), TeamId: team.TeamId, World, InviteUserNick: Nick };
  player.send(ProtoId.S2CIllusionTeamBeInvited_ID, invitation);
}

/** The team stays where it is unless its checkpoint is cleared and the next one is open. */
export function moveOn(player: Player, team: Team): boolean {
  const [type, chapterId, id] = placeOfTeam(team);
  const next = checkPointAt([type, chapterId, id + 1]) ?? checkPointAt([type, chapterId + 1, 1]);
  if (!next || stateOf(player, next) === CheckPointState.locked) return false;
  Object.assign(team, keysOf([type, next.ChapterId, next.CheckPointId]));
  return true;
}

function clear(player: Player, row: CheckPoint, members: number[]): string {
  const state = stateOf(player, row);
  const { finished, helps } = today(player);
  finished.add(row);
  if (state === CheckPointState.cleared) return row.SweepPrize;
  if (state === CheckPointState.finished) {
    const used = helps[row.IsType] ?? 0;
    helps[row.IsType] = Math.min(HELP_TIMES, used + 1);
    return used < HELP_TIMES ? HELP_PRIZE : '';
  }
  progress(player).cleared[row.IsType] = stepOf(row);
  firstClears(player).set(row, { members, at: player.now() / 1000 });
  if (row.IsType === FAIRY_TYPE) {
    reachDreamLand(player, row.ChapterId, row.CheckPointId);
    tellGear(player);
  }
  return row.FirstPassPrize;
}

export function fight(player: Player, team: Team): number {
  const place = placeOfTeam(team);
  const row = checkPointAt(place);
  const kind = kindOf(team.Key1)?.fight;
  if (!row || !kind) return DREAM_TAG.locked;
  if (isFighting(player)) return DREAM_TAG.fighting;
  creditPrizes(player);
  player.send(ProtoId.S2CIllusionFight_ID, { ...placeFields(place), TeamId: team.TeamId });
  const might = row.MinFv / FIGHT_VALUE_A_MIGHT;
  const guard = monster(MONSTER_IDS[stepOf(row) % MONSTER_IDS.length], might);
  const members = [...team.members];
  startFight(player, {
    kind,
    allies: alliesIn(player, DREAM_TEAMS),
    enemies: [monster(row.BossId, 2 * might), guard, guard],
    onEnd({ won, report }) {
      const result = { Type: won ? Outcome.win : Outcome.loss, FBType: kind, Idx: report.Idx };
      reportPrize(player, result, amountsOf(won ? clear(player, row, members) : ''));
      if (members[0] === ownId(player) || ownParty(player) !== team) return;
      if (won && moveOn(player, team)) leadLater(player, team, LEADER_RESTS_MS);
      else quit(player, team);
      tellParty(player);
    },
  });
  return TAG.done;
}

export const partyRules: TeamRules = {
  lead: fight,
  tell: tellParty,
  refusal: (player, keys) =>
    stateOf(player, checkPointAt(placeOfTeam(keys))) === CheckPointState.locked ? DREAM_TAG.locked : TAG.done,
};
