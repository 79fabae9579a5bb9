import { dateFormat } from '#m/uts/calendar';
import { TEAM_SIZE } from '#s/m/com/createTeam/ids';
import { CheckPointState, DREAM_TEAMS, InviteRange, placeFields, placeOf, typeBadge } from '#s/m/kuaFu/drmLnd/ids';
import { TaskType } from '#s/m/task/TaskType';
import { setBadges } from '#sandbox/features/badges';
import { afterFight } from '#sandbox/features/contests/shared';
import { offlineTimeOf } from '#sandbox/features/sect/roster';
import { isActive } from '#sandbox/features/team/clans';
import { entryRefusal, joinRefusal, listed } from '#sandbox/features/team/team';
import { attract, formTeam, isLeader, quit, seat, type Team, teams } from '#sandbox/features/team/teams';
import {
  amountsOf,
  appoint,
  attrs,
  CAST,
  dayOf,
  feature,
  grantOrMail,
  type Player,
  secondsOf,
  serverAge,
  slice,
  startOfDay,
  TAG,
  taskList,
} from '#sandbox/services';
import { ownId } from '#sandbox/services/people';
import { Cfg_IllusionTask, CHECKPOINTS, DREAM_KINDS, DREAM_TAG, HELP_TIMES } from '#table/dreamLand';
import { TEAM_TAG } from '#table/team';
import { ProtoId } from '#types/proto';
import {
  circleOf,
  FAIRY_TYPE,
  fight,
  firstClears,
  invitePlayer,
  isBusy,
  keysOf,
  memberRecords,
  moveOn,
  ownParty,
  partyRules,
  placeOfTeam,
  tellParty,
  userRecord,
} from './party';
import {
  type CheckPoint,
  chapterState,
  chaptersOf,
  checkPointsOf,
  clearedOf,
  isUnlocked,
  progress,
  stateOf,
  stepOf,
  sweepable,
  today,
} from './progress';

const ANSWER_SECONDS = 2;
const INVITED_AFTER_MS = 45_000;
const INVITE_AGAIN_SECONDS = 10;
/** The cast has cleared so many checkpoints of the easiest difficulty before the player. */
const CAST_CLEARED = 12;

const TYPES = DREAM_KINDS.flatMap(({ types }) => types);
const TASKS = Cfg_IllusionTask.map(({ Id = 0, IsType = 0, TargetCount = 0, Prize }) => ({
  Id,
  IsType,
  Prize,
  CounterType: 0,
  Param: TargetCount * CHECKPOINTS,
}));

const invitations = slice(() => ({ nextAt: new Map<number, number>(), isDue: false }));

function firstTeamOf(player: Player, row: CheckPoint) {
  const step = stepOf(row);
  const byCast = step <= CAST_CLEARED && DREAM_KINDS.some(({ types }) => types[0] === row.IsType);
  const members = CAST.slice((step + row.IsType) % 9).map(({ UserId }) => UserId);
  const at = startOfDay(dayOf(player) + 1 - serverAge(player).ServerOpenAge) + 3457 * step;
  const first = byCast ? { members: members.slice(0, TEAM_SIZE), at } : firstClears(player).get(row);
  return first && { Users: memberRecords(player, first.members), PassTime: dateFormat(first.at, 'Y-m-d H:i') };
}

function lightBadges(player: Player): void {
  const isWorthIt = (row: CheckPoint) => {
    const state = stateOf(player, row);
    return state === CheckPointState.open ? attrs(player).FightValue >= row.MinFv : state === CheckPointState.cleared;
  };
  const badgesOf = (type: number): [number, boolean][] => [
    [typeBadge.sweep(type), sweepable(player, type).length > 0],
    ...chaptersOf(type).map(({ ChapterId }): [number, boolean] => [
      typeBadge.chapter(type, ChapterId),
      checkPointsOf(type, ChapterId).some(isWorthIt),
    ]),
  ];
  setBadges(player, TYPES.filter((type) => isUnlocked(player, type)).flatMap(badgesOf));
}

function asLeader(player: Player, work: (team: Team) => unknown): number {
  const team = ownParty(player);
  if (!team || !isLeader(player, team)) return team ? TEAM_TAG.notLeader : DREAM_TAG.noTeam;
  work(team);
  return TAG.done;
}

function join(player: Player, teamId: number): void {
  const team = teams(player).all.find(({ TeamId, FuncId }) => TeamId === teamId && FuncId === DREAM_TEAMS);
  const Tag = joinRefusal(player, team);
  if (team && !Tag) {
    seat(player, team, ownId(player));
    attract(player, team);
  }
  player.send(ProtoId.S2CIllusionJoinTeam_ID, { Tag });
}

function invite(player: Player, team: Team, userId: number, range: InviteRange) {
  const { nextAt } = invitations(player);
  const isMirror = range === InviteRange.clan;
  if (team.members.length >= TEAM_SIZE) return { Tag: TEAM_TAG.full };
  if (isMirror && userId && !isActive(player, userId)) return { Index: 1 };
  if (secondsOf(player) < (nextAt.get(userId) ?? 0)) return { Timestamp: nextAt.get(userId) };
  const asked = circleOf(player, range).filter((id) => (!userId || id === userId) && !isBusy(player, id));
  const able = asked.filter((id) => !isMirror || isActive(player, id));
  if (!able.length) return { Tag: TAG.failed };
  nextAt.set(userId, secondsOf(player) + INVITE_AGAIN_SECONDS);
  const come = () => {
    if (ownParty(player) === team) for (const id of able) seat(player, team, id);
  };
  if (isMirror) come();
  else appoint(player, ANSWER_SECONDS, come);
  return {};
}

/** Once a day, somebody invites a player who lingers in a chapter without a team. */
function inviteLater(player: Player, rows: CheckPoint[]): void {
  if (today(player).wasInvited) return;
  today(player).wasInvited = true;
  player.after(INVITED_AFTER_MS, () => {
    const row = rows.find((each) => stateOf(player, each) === CheckPointState.open);
    if (row && !ownParty(player)) invitePlayer(player, [row.IsType, row.ChapterId, row.CheckPointId]);
  });
}

/** The dream land: chapters of checkpoints for teams of three, swept once a day when cleared. */
export default feature({
  client: 's/m/kuaFu/drmLnd',
  afterChange: lightBadges,
  onVeteran(player) {
    progress(player).cleared = { [FAIRY_TYPE]: 2 * CHECKPOINTS, 21: CHECKPOINTS + 2 };
  },
  visits: [
    { title: 'Dream land: an invitation comes', query: { veteran: 1, dream: 'invited' } },
    { title: 'Dream land: one checkpoint from the next difficulty', query: { veteran: 1, dream: 'last' } },
  ],
  onVisit(player, { dream }) {
    if (dream === 'last') progress(player).cleared[21] = chaptersOf(21).length * CHECKPOINTS - 1;
    invitations(player).isDue = dream === 'invited';
  },
  onEnter(player) {
    if (invitations(player).isDue) player.after(4000 * ANSWER_SECONDS, () => invitePlayer(player, [2, 1, 1]));
  },
  tasks: [
    taskList({
      type: TaskType.TaskType_Illusion,
      rows: (player) => TASKS.filter(({ IsType, Param }) => clearedOf(player, IsType) > Param - CHECKPOINTS),
      progress: (player, { IsType }) => clearedOf(player, IsType),
    }),
  ],
  teams: { [DREAM_TEAMS]: partyRules },
  answers: {
    C2SGetIllusionsByTabId(player, { TabId }, respond) {
      const types = DREAM_KINDS.find((kind) => kind.TabId === TabId)?.types ?? [];
      const States = types.map((IllusionType) => ({ IllusionType, State: Number(isUnlocked(player, IllusionType)) }));
      respond({ TabId, States });
    },
    C2SIllusionData(player, { IllusionType }, respond) {
      const Chapters = chaptersOf(IllusionType).map(({ ChapterId }) => ({
        IllusionType,
        ChapterId,
        ChapterState: chapterState(player, IllusionType, ChapterId),
      }));
      respond({ IllusionType, Chapters });
    },
    C2SIllusionChapterData(player, { IllusionType, ChapterId }, respond) {
      const rows = checkPointsOf(IllusionType, ChapterId);
      const CheckPoints = rows.map((row) => ({
        ...placeFields([IllusionType, ChapterId, row.CheckPointId]),
        CheckPointState: stateOf(player, row),
        FirstTeam: firstTeamOf(player, row),
      }));
      const HelpLeftTimes = HELP_TIMES - (today(player).helps[IllusionType] ?? 0);
      respond({ IllusionType, ChapterId, CheckPoints, HelpLeftTimes });
      inviteLater(player, rows);
    },
    C2SIllusionSweep(player, { IllusionType }, respond) {
      const rows = sweepable(player, IllusionType);
      const sums = new Map<number, number>();
      for (const { IId, N } of amountsOf(rows.map((row) => row.SweepPrize))) sums.set(IId, (sums.get(IId) ?? 0) + N);
      const Items = [...sums].map(([IId, N]) => ({ IId, N }));
      for (const row of rows) today(player).finished.add(row);
      grantOrMail(player, Items);
      respond({
        Tag: rows.length ? TAG.done : DREAM_TAG.nothingToSweep,
        IllusionType,
        Items,
      });
    },
    C2SIllusionMyTeam: tellParty,
    C2SIllusionTeamList(player, request, respond) {
      const Teams = listed(player, DREAM_TEAMS, keysOf(placeOf(request))).map(({ TeamId, FightLimit, members }) => ({
        TeamId,
        MinFv: FightLimit,
        Users: memberRecords(player, members),
      }));
      respond({ ...request, Teams });
    },
    C2SIllusionCreateTeam(player, request, respond) {
      const keys = keysOf(placeOf(request));
      const Tag = entryRefusal(player, DREAM_TEAMS, keys);
      if (!Tag) attract(player, formTeam(player, DREAM_TEAMS, keys, [ownId(player)]));
      tellParty(player);
      respond({ Tag });
    },
    C2SIllusionJoinTeam: (player, { TeamId }) => join(player, TeamId),
    C2SIllusionTeamInviteReply(player, { TeamId, Answer }) {
      if (Answer) join(player, TeamId);
    },
    C2SIllusionExitTeam(player, { UserId }, respond) {
      const team = ownParty(player);
      const remove = (led: Team) => (led.members = led.members.filter((id, at) => at === 0 || id !== UserId));
      if (team && !UserId) quit(player, team);
      respond({ Tag: UserId ? asLeader(player, remove) : TAG.done });
      tellParty(player);
    },
    C2SIllusionDelTeam(player, _, respond) {
      respond({ Tag: asLeader(player, (team) => quit(player, team)) });
      tellParty(player);
    },
    C2SGetIllusionCanInviteList(player, { InviteRange }, respond) {
      const others = circleOf(player, InviteRange).filter((id) => id !== ownId(player));
      const Users = others.map((id) => ({
        ...userRecord(player, id),
        LogoutTime: offlineTimeOf(player, id),
        Param: Number(isBusy(player, id)),
      }));
      respond({ InviteRange, Users });
    },
    C2SIllusionTeamInvite(player, { UserId, InviteRange }, respond) {
      const team = ownParty(player);
      respond(team ? invite(player, team, UserId, InviteRange) : { Tag: DREAM_TAG.noTeam });
    },
    C2SIllusionFight(player, _, respond) {
      const team = ownParty(player);
      const Tag = team && isLeader(player, team) ? fight(player, team) : TEAM_TAG.notLeader;
      if (Tag) respond({ Tag });
    },
    C2SIllusionTeamNextCheckPoint(player, _, respond) {
      respond({ Tag: asLeader(player, (team) => moveOn(player, team)) });
      tellParty(player);
    },
    C2SIllusionTeamReFight(player, _, respond) {
      const begin = (team: Team) => ownParty(player) === team && fight(player, team);
      const again = (team: Team) => appoint(player, ANSWER_SECONDS, () => afterFight(player, () => begin(team)));
      respond({ Tag: asLeader(player, again) });
    },
    C2SIllusionTeamSetFV(player, { MinFv }, respond) {
      const Tag = asLeader(player, (team) => (team.FightLimit = Math.max(0, MinFv)));
      respond({ Tag });
      tellParty(player);
    },
    C2SIllusionShout(player, { ChannelType }, respond) {
      const passOn = (team: Team) =>
        player.send(ProtoId.S2CReportIllusionShout_ID, {
          ...placeFields(placeOfTeam(team)),
          TeamId: team.TeamId,
          ChannelType,
        });
      respond({ Tag: asLeader(player, passOn) });
    },
  },
});
