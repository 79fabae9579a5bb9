import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { TEAM_SIZE } from '#s/m/com/createTeam/ids';
import { ProvincesFn } from '#s/m/kuaFu/zzjz/ids';
import { Outcome } from '#s/m/result/kinds';
import { TaskType } from '#s/m/task/TaskType';
import { heroes } from '#sandbox/features/hero/heroes';
import { creditPrizes } from '#sandbox/features/prize';
import {
  alliesIn,
  disband,
  freePeople,
  invitePlayer,
  isLeader,
  type Keys,
  memberRecord,
  seat,
  type Team,
  teamIn,
} from '#sandbox/features/team/teams';
import {
  amountsOf,
  attrs,
  daily,
  feature,
  isFighting,
  isOpen,
  type Player,
  person,
  renewed,
  reportPrize,
  rowsOf,
  slice,
  startFight,
  TAG,
  tables,
  taskList,
  timetable,
} from '#sandbox/services';
import { DREAM_TAG } from '#table/dreamLand';
import { FIGHT_VALUE_A_MIGHT, MONSTER_IDS } from '#table/monsters';
import { Cfg_PrefectWarTask, PROVINCES, PROVINCES_TAG } from '#table/provinces';
import { TEAM_TAG } from '#table/team';
import { ProtoId } from '#types/proto';
import { monster } from './shared';

const FN = ProvincesFn.war;
const HIRES_A_DAY = 6;
const OFFERED = 8;
const INVITED_AFTER_MS = 8000;

const CHESTS = Cfg_PrefectWarTask.map(({ Id = 0, Param = 0, TargetCount = 0, Prize }) => ({
  Id,
  Prize,
  tab: Param,
  CounterType: 0,
  Param: TargetCount,
}));

const week = timetable({
  title: 'Nine provinces',
  repeats: 7,
  phases: { war: '1 00:00', reset: '7 22:00' },
  onPhase(player) {
    disband(player, FN);
    if (isOpen(player, FN)) tell(player);
  },
});

const roundOf = (player: Player) => week.at(player).round;
const byRegion = <Value>(create: () => Value) => rowsOf(tables.Cfg_PrefectWarTab).map(create);

/** By region, the stars of the checkpoints that are cleared. */
const stars = renewed(roundOf, () => byRegion((): number[] => []));
const lasting = slice(() => ({ passes: byRegion(() => 0), isInvited: false }));
/** The hires that have fought. */
const today = daily(() => ({ hires: 0 }));
/** Who is hired in the team of that id, and has not fought yet. */
const hired = slice(() => ({ TeamId: 0, people: [] as number[] }));

/** A team that ends without a fight has cost no hire, as it must be formed anew to look at another star level. */
function waitingHires(player: Player): number {
  const team = teamIn(player, FN);
  if (team?.TeamId !== hired(player).TeamId) return 0;
  return team.members.filter((id) => hired(player).people.includes(id)).length;
}

const hiresLeft = (player: Player) => HIRES_A_DAY - today(player).hires - waitingHires(player);

const isUnlocked = (player: Player, tab: number) => tab === 0 || lasting(player).passes[tab - 1] > 0;
const stageOf = ({ Key1, Key2 }: Keys) => tables.Cfg_PrefectWarStage[Key1]?.find(({ Star }) => Star === Key2);
const prizeOf = (groupId: number) => amountsOf(tables.Cfg_RewardGroup[groupId]?.[0].ShowItems);

function tell(player: Player): void {
  const { phase, until } = week.at(player);
  const TabItems = stars(player).map((won, TabId) => ({
    TabId,
    UnlockState: Number(isUnlocked(player, TabId)),
    PassTimes: lasting(player).passes[TabId],
    CurCpId: won.length,
    Items: PROVINCES.map((_, at) => ({ CpId: at + 1, Star: won[at] })),
    ...(phase === 'reset' && { State: 1, StateResetTimestamp: until }),
  }));
  player.send(ProtoId.S2CGetPrefectWarData_ID, { Tag: isOpen(player, FN) ? TAG.done : TAG.closed, TabItems });
}

function refusal(player: Player, keys: Keys): number {
  if (!isOpen(player, FN)) return TAG.closed;
  if (week.at(player).phase === 'reset') return PROVINCES_TAG.resetting;
  const reached = (stars(player)[keys.Key4]?.length ?? -1) + 1;
  return stageOf(keys) && isUnlocked(player, keys.Key4) && keys.Key1 <= reached ? TAG.done : DREAM_TAG.locked;
}

/** The player's best hero; everybody else has one by their strength. */
function heroOf(player: Player, userId: number) {
  const own = userId === attrs(player).UserId;
  const [best] = own ? [...heroes(player).owned.values()].sort((a, b) => b.Lev - a.Lev) : [];
  const might = own ? 0 : person(userId).might;
  const ShowHeroId = best?.Id ?? 1 + (userId % rowsOf(tables.Cfg_Hero).length);
  return { ShowHeroId, ShowHeroLevel: best?.Lev ?? Math.ceil(60 * might), ShowHeroGrade: Math.floor(5 * might) };
}

/** False when the stars are no more than before. */
function earn(player: Player, { Key1, Key2, Key4 }: Keys): boolean {
  const won = stars(player)[Key4];
  const before = won[Key1 - 1] ?? 0;
  if (Key1 > won.length + 1 || Key2 <= before) return false;
  won[Key1 - 1] = Key2;
  if (!before && Key1 === PROVINCES.length) lasting(player).passes[Key4]++;
  return true;
}

function fight(player: Player, team: Team): number {
  const stage = stageOf(team);
  const tag = refusal(player, team) || (isFighting(player) ? DREAM_TAG.fighting : TAG.done);
  if (tag || !stage) return tag;
  creditPrizes(player);
  today(player).hires += waitingHires(player);
  hired(player).people = [];
  player.send(ProtoId.S2CPrefectWarFight_ID, {});
  const might = (stage.Fv * (tables.Cfg_PrefectWarTab[team.Key4]?.FvTimes ?? 1)) / FIGHT_VALUE_A_MIGHT;
  const soldier = monster(MONSTER_IDS[stage.CpId % MONSTER_IDS.length], might);
  startFight(player, {
    kind: BATTLE_TYPE.PrefectWar,
    allies: alliesIn(player, FN),
    enemies: [monster(stage.BossId, 2 * might), soldier, soldier],
    onEnd({ won, report }) {
      const prize = won ? prizeOf(earn(player, team) ? stage.FightPrize : stage.HelpPrize) : [];
      reportPrize(player, { Type: won ? Outcome.win : Outcome.loss, FBType: report.T, Idx: report.Idx }, prize);
      if (won || !isLeader(player, team)) disband(player, FN);
      tell(player);
    },
  });
  return TAG.done;
}

function hire(player: Player, userId: number): number {
  const team = teamIn(player, FN);
  if (!team || !isLeader(player, team)) return team ? TEAM_TAG.notLeader : DREAM_TAG.noTeam;
  if (team.members.length >= TEAM_SIZE) return TEAM_TAG.full;
  if (hiresLeft(player) <= 0) return PROVINCES_TAG.noHires;
  if (!freePeople(player, FN).some(({ UserId }) => UserId === userId)) return TAG.failed;
  const { TeamId, people } = hired(player);
  hired(player).people = TeamId === team.TeamId ? [...people, userId] : [userId];
  hired(player).TeamId = team.TeamId;
  seat(player, team, userId);
  return TAG.done;
}

/** The nine provinces: three regions of nine checkpoints, whose stars open chests and last a week. */
export default feature({
  client: 's/m/kuaFu/zzjz',
  timetables: [week],
  visits: [
    { title: 'Nine provinces: one checkpoint from the next region', query: { veteran: 1, provinces: 'last' } },
    { title: 'Nine provinces: an invitation comes', query: { veteran: 1, provinces: 'invited' } },
  ],
  onVisit(player, { provinces }) {
    if (provinces === 'last') stars(player)[0] = [1, 1, 1, 1, 1, 1, 1, 1];
    lasting(player).isInvited = provinces === 'invited';
  },
  onEnter(player) {
    const keys = { Key1: 1, Key2: 1, Key3: tables.Cfg_PrefectWarStage[1]?.[0].BossId };
    if (lasting(player).isInvited) player.after(INVITED_AFTER_MS, () => invitePlayer(player, FN, keys));
  },
  tasks: [
    taskList({
      type: TaskType.TaskType_PrefectWar,
      name: '征战九州',
      period: roundOf,
      rows: (player) => (isOpen(player, FN) ? CHESTS : []),
      progress: (player, { tab }) => stars(player)[tab].reduce((sum, won) => sum + won, 0),
    }),
  ],
  teams: { [FN]: { refusal, lead: fight, details: heroOf } },
  answers: {
    C2SGetPrefectWarData: tell,
    C2SGetPrefectWarHireList(player, request, respond) {
      const people = freePeople(player, FN).slice(0, OFFERED);
      const Players = people.map((who) => ({ ...memberRecord(who), ...heroOf(player, who.UserId) }));
      respond({
        ...request,
        Players,
        LeftTimes: hiresLeft(player),
      });
    },
    C2SPrefectWarHire: (player, { UserId }, respond) => respond({ Tag: hire(player, UserId) }),
    C2SPrefectWarFight(player, _, respond) {
      const team = teamIn(player, FN);
      const Tag = team && isLeader(player, team) ? fight(player, team) : TEAM_TAG.notLeader;
      if (Tag) respond({ Tag });
    },
  },
});
